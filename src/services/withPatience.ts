/** Sends what is given up after so many milliseconds, also where sending can't be broken off; 0 waits without limit. */
export async function withPatience<Answer>(
  milliseconds: number,
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const patience = new AbortController();
  const { signal } = patience;
  const timer = milliseconds > 0 ? setTimeout(() => patience.abort(), milliseconds) : undefined;
  const givenUp = new Promise<never>((_, reject) =>
    signal.addEventListener('abort', () => reject(new Error('No answer in time'))),
  );
  try {
    return await Promise.race([send(signal), givenUp]);
  } finally {
    clearTimeout(timer);
  }
}
