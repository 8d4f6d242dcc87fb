interface Steps {
  date: string | number | Date;
  stepsTaken: string | number;
}

const localDay = (date: Steps['date']) => new Date(date).toDateString();

/** Adds up the steps of each calendar day, under the first record of the day. One without a count adds nothing. */
export function groupByDateStepsData<Record extends Steps>(records: Record[] | null | undefined) {
  if (!records) return records;
  const days = new Map<string, Record & { stepsTaken: number }>();
  for (const record of records) {
    const steps = Number.parseInt(String(record.stepsTaken), 10);
    const day = days.get(localDay(record.date));
    if (day) day.stepsTaken = Number.isNaN(steps) ? day.stepsTaken : (day.stepsTaken || 0) + steps;
    else days.set(localDay(record.date), { ...record, stepsTaken: steps });
  }
  return [...days.values()];
}

interface Reading {
  date: string | number;
  reading: number;
  remark?: string;
}

/** Joins two lists of readings; those of one date are added up. */
export function combineAndAdd<Record extends Reading>(
  first: Record[],
  second: Record[],
  _key?: string,
  _value?: string,
) {
  const byDate = new Map<Reading['date'], Record>();
  for (const reading of [...first, ...second]) {
    const earlier = byDate.get(reading.date);
    byDate.set(
      reading.date,
      earlier ? { ...earlier, reading: earlier.reading + reading.reading, remark: 'Activity + Basal' } : { ...reading },
    );
  }
  return [...byDate.values()];
}
