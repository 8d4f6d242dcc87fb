interface SpokenSeries {
  /** Needed where a chart shows several. */
  name?: string;
  /** From the earliest to the latest. */
  points: readonly { y: number; label?: string | number }[];
}

/** A chart as a sentence: "Weight, Dec 2026: 10 readings, latest 72 kg, goal 68 kg". */
export function chartSentence(title: string, unit: string, series: readonly SpokenSeries[], goal?: string): string {
  const measured = series.filter(({ points }) => points.length > 0);
  const parts = measured.map(({ name, points }) => {
    const latest = points.at(-1);
    const count = `${points.length} ${points.length === 1 ? 'reading' : 'readings'}`;
    return `${name === undefined ? '' : `${name} `}${count}, latest ${latest?.label ?? latest?.y} ${unit}`;
  });
  const known = parts.length > 0 ? parts.join('; ') : 'no readings';
  return `${title}: ${known}${goal === undefined ? '' : `, goal ${goal} ${unit}`}`;
}
