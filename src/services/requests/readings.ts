import { anything, ask } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendLog } from '../errorLog';

/** Stores a reading that was typed in. It may be sent twice: each time it is a reading of its own. */
export async function submitReading(email: string, deviceReading: object) {
  const id = Math.floor(Math.random() * 1000);
  const answer = await ask(EndpointTable.DEVICECAPTURE, anything, {
    method: 'POST',
    body: { id, email, deviceReading },
  });
  if (!answer.ok && answer.status === undefined) sendLog(' Device Capture api err', { error: answer.reason });
  return answer;
}
