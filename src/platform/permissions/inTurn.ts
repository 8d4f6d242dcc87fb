let last: Promise<unknown> = Promise.resolve();

/**
 * Asks the person once the question before has its answer. Every question for a permission goes through here: Android
 * shows none while another is open, and then forgets who has asked that one.
 */
export function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const answer = last.then(ask);
  last = answer.catch(() => undefined);
  return answer;
}
