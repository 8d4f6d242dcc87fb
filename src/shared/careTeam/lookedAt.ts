import { sendLog } from '@/services/errorLog';
import { noteThreadSeen } from '@/services/requests/chat';

const PATIENCE = 5000;

let underWay: Promise<unknown> = Promise.resolve();

/** Tells the server that a thread has been looked at. False when it couldn't be told. */
export async function lookAt(reader: string, thread: string | number): Promise<boolean> {
  const told = noteThreadSeen(reader, thread);
  underWay = told;
  const answer = await told;
  if (!answer.ok && answer.status === undefined) sendLog('Chat Bubble Api Error', { error: answer.reason });
  return answer.status !== undefined;
}

/** Ends once the server knows what was read last, or after a while: counts loaded before would be those of before. */
export const lastLookTold = () => Promise.race([underWay, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
