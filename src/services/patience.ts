/** Sends what is given up after so many milliseconds; 0 waits without limit. */
export async function withPatience<Answer>(
  milliseconds: number,
  ask: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const patience = new AbortController();
  const timer = milliseconds > 0 ? setTimeout(() => patience.abort(), milliseconds) : undefined;
  try {
    return await ask(patience.signal);
  } finally {
    clearTimeout(timer);
  }
}
