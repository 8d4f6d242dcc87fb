const QUESTIONS = 14;

/** How far an unfinished diabetes risk assessment has come, in whole per cent. */
export function riskProgress(previous: { status?: number; questions?: readonly unknown[] | null }): number {
  if (previous.status !== 0) return 0;
  return Math.floor(((previous.questions?.length ?? 0) * 100) / QUESTIONS);
}
