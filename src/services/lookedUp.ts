import { isAnswerLost, SOON } from './ask';
import type { Answer } from './ask';

/** The answer to a change. Where it got lost, a short look at what the server has by now tells whether the change was made. */
export async function lookedUp<Body>(
  answer: Answer<Body>,
  look: (timeout: number) => Promise<Body | undefined>,
): Promise<Answer<Body>> {
  if (!isAnswerLost(answer)) return answer;
  const made = await look(SOON);
  return made === undefined ? answer : { ok: true, status: 200, body: made };
}

const GONE = 404;

/** The answer to a deletion. Where it got lost it is deleted again: what is gone by then went with the first time. */
export async function deleted(remove: (timeout?: number) => Promise<Answer<unknown>>): Promise<Answer<unknown>> {
  const answer = await remove();
  if (!isAnswerLost(answer)) return answer;
  const again = await remove(SOON);
  return again.status === GONE ? { ok: true, status: 200, body: null } : again;
}
