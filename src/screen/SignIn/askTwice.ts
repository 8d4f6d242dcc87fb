/**
 * Asks a question, and once more while the first answer is still open after the
 * given time. The first acceptance wins; a refusal counts when no question is open.
 */
export function askTwice<Answer>(
  ask: () => Promise<Answer | undefined>,
  patience: number,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let open = 0;
    const askOnce = async () => {
      open += 1;
      const answer = await ask();
      open -= 1;
      if (answer === undefined && open > 0) return;
      clearTimeout(second);
      resolve(answer);
    };
    const second = setTimeout(() => void askOnce(), patience);
    void askOnce();
  });
}
