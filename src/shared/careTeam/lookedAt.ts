import { changesUnderWay } from '@/services/changesUnderWay';
import { sendLog } from '@/services/errorLog';
import { noteThreadSeen } from '@/services/requests/chat';

const looks = changesUnderWay();

/** Ends once the server knows what was read last, or after a while: counts loaded before would be those of before. */
export const lastLookTold = looks.arrived;

/** Tells the server that a thread has been looked at. */
export async function lookAt(reader: string, thread: string | number): Promise<void> {
  const told = noteThreadSeen(reader, thread);
  looks.add(told);
  const answer = await told;
  if (!answer.ok && answer.status === undefined) sendLog('Chat Bubble Api Error', { error: answer.reason });
}
