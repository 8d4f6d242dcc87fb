import type { Answer } from '@/services/ask';

const TRIES = 3;

/** Asks again at once while nothing readable comes. */
export async function askAgain<Body>(ask: () => Promise<Answer<Body>>): Promise<Answer<Body>> {
  let answer = await ask();
  for (let tries = 1; tries < TRIES && !answer.ok && (answer.status ?? 200) === 200; tries++) answer = await ask();
  return answer;
}
