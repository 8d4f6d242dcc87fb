import { isAnswerLost, SOON } from '@/services/ask';
import type { Answer } from '@/services/ask';

const TRIES = 3;

/** Asks again at once while nothing readable comes. A server that is silent has been waited for long enough. */
export async function askAgain<Body>(ask: () => Promise<Answer<Body>>): Promise<Answer<Body>> {
  const begun = Date.now();
  let answer = await ask();
  for (let tries = 1; tries < TRIES && isAnswerLost(answer) && Date.now() - begun < SOON; tries++) answer = await ask();
  return answer;
}
