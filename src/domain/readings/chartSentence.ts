interface SpokenSeries {
  /** Needed where a chart shows several. */
  name?: string;
  /** From the earliest to the latest. */
  points: readonly { y: number; label?: string | number }[];
}

/**
 * A chart as a sentence: "Weight, Thu Dec 24 2026: 2 readings, latest 72 kg, goal 68 kg". A point of a
 * longer chart stands for all readings of a day or a month.
 */
export function chartSentence(
  title: string,
  unit: string,
  series: readonly SpokenSeries[],
  goal?: string,
  point: 'reading' | 'day' | 'month' = 'reading',
): string {
  const measured = series.filter(({ points }) => points.length > 0);
  const parts = measured.map(({ name, points }) => {
    const latest = points.at(-1);
    const count = `${points.length} ${point}${points.length === 1 ? '' : 's'}`;
    return `${name === undefined ? '' : `${name} `}${count}, latest ${latest?.label ?? latest?.y} ${unit}`;
  });
  const known = parts.length > 0 ? parts.join('; ') : 'no readings';
  return `${title}: ${known}${goal === undefined ? '' : `, goal ${goal} ${unit}`}`;
}
