import { isAnswerLost } from './ask';
import type { Answer } from './ask';

/** The answer to a change. Where it got lost, a look at what the server has by now tells whether the change was made. */
export async function lookedUp<Body>(
  answer: Answer<Body>,
  look: () => Promise<Body | undefined>,
): Promise<Answer<Body>> {
  if (!isAnswerLost(answer)) return answer;
  const made = await look();
  return made === undefined ? answer : { ok: true, status: 200, body: made };
}
