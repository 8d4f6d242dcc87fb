import { historyRows } from './weighingHistory';

const at = (time: string, reading: number | null) => ({ time: `2024-05-${time}:00+05:30`, reading });
/** Each row by what it opens: "18:00 with 08:00". */
const told = (list: Parameters<typeof historyRows>[0]) =>
  historyRows(list).map(({ kind, opens }) => {
    if (!opens) return `${kind}: nothing`;
    const name = (weighing = opens.before) => (weighing ? weighing.reading : '-');
    return `${kind}: ${name(opens.weighing)} with ${name()}`;
  });

test.each([
  ['nothing', [], []],
  ['one weighing', [at('02T08:00', 70)], ['day: nothing', 'weighing: 70 with -']],
  [
    'two days, in any order',
    [at('01T20:00', 71), at('02T18:00', 69), at('02T08:00', 70)],
    ['day: 69 with 71', 'weighing: 69 with 70', 'weighing: 70 with 71', 'day: nothing', 'weighing: 71 with -'],
  ],
  [
    'either side of midnight',
    [at('02T00:30', 70), at('01T23:30', 71)],
    ['day: 70 with 71', 'weighing: 70 with 71', 'day: nothing', 'weighing: 71 with -'],
  ],
  [
    'a body fat alone, which is no weighing',
    [at('03T09:00', null), at('03T08:00', 69), at('02T08:00', null), at('01T08:00', 71)],
    [
      'day: 69 with 71',
      'weighing: nothing',
      'weighing: 69 with 71',
      'day: nothing',
      'weighing: nothing',
      'day: nothing',
      'weighing: 71 with -',
    ],
  ],
])('%s', (_, list, rows) => expect(told(list)).toEqual(rows));
