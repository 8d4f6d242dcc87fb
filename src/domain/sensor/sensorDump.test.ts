/*
 * Builds sensor memories digit by digit and checks what is read back out of them. `dumpOf` fills
 * in what a case leaves out, so a test names just the fields it depends on, and the fixed `now`
 * makes the expected times exact. Default readings count up by place, from 1000 in the trend and
 * from 2000 in the history, so a result shows which record it came from.
 */
import { judgeBlockCount, judgeSensorDump, porcessSensorData } from './sensorDump';

const byte = (value: number) => value.toString(16).padStart(2, '0');
/**
 * Low byte first, as `wordAt` reads it: 1004 is 0x03EC and becomes "ec03".
 */
const word = (value: number) => byte(value % 256) + byte(Math.floor(value / 256));
/**
 * Four digits of value and eight of filler make the 12 of `RECORD`. A place without a value gets
 * 0, which the reader takes for an empty record.
 */
const ring = (values: number[], records: number) =>
  Array.from({ length: records }, (_, place) => `${word(values[place] ?? 0)}00000000`).join('');

interface Memory {
  minutes: number;
  trend?: number[];
  trendIndex?: number;
  history?: number[];
  historyIndex?: number;
}

const countTo = (count: number, from: number) => Array.from({ length: count }, (_, place) => from + place);

function dumpOf({
  minutes,
  trend = countTo(16, 1000),
  trendIndex = 0,
  history = countTo(32, 2000),
  historyIndex = 0,
}: Memory) {
  // Order and widths must match the reader's offsets: the indexes land on digits 4 and 6, the
  // rings on 8 and 200 (8 + 16 × 12), the age on 584 (200 + 32 × 12).
  return `0000${byte(trendIndex)}${byte(historyIndex)}${ring(trend, 16)}${ring(history, 32)}${word(minutes)}`.padEnd(
    640,
    '0',
  );
}

const now = Date.parse('2024-05-01T10:37:42+05:30');

test('the record before the index is the newest, and the ring goes on behind its end', () => {
  const { values, glucoseReading } = porcessSensorData(dumpOf({ minutes: 5000, trendIndex: 5 }), now);
  expect(glucoseReading).toBe(1004);
  expect(values?.trend.map(({ reading }) => reading)).toEqual([
    1004,
    1003,
    1002,
    1001,
    1000,
    ...countTo(11, 1005).reverse(),
  ]);
});

test('an empty record doesn’t move the others', () => {
  const trend = countTo(16, 1000);
  trend[2] = 0;
  expect(porcessSensorData(dumpOf({ minutes: 5000, trend, trendIndex: 5 }), now).glucoseReading).toBe(1004);
});

// With both indexes at 0, places 14 and 30 hold the second newest values. Times must come from a
// record's age, not from its position in the filtered list.
test('behind an empty record each value keeps the time of its place', () => {
  const [trend, history] = [countTo(16, 1000), countTo(32, 2000)];
  trend[14] = 0;
  history[30] = 0;
  const { values } = porcessSensorData(dumpOf({ minutes: 5000, trend, history }), now);
  const whole = porcessSensorData(dumpOf({ minutes: 5000 }), now).values;
  expect(values?.trend).toEqual(whole?.trend.filter(({ reading }) => reading !== 1014));
  expect(values?.history).toEqual(whole?.history.filter(({ reading }) => reading !== 2030));
});

test('quarters of an hour are counted from the start of the sensor, and the newest are left to settle', () => {
  const { sensorStartTime, values } = porcessSensorData(
    dumpOf({ minutes: 100, history: countTo(6, 2000), historyIndex: 6 }),
    now,
  );
  expect(sensorStartTime).toBe('2024-05-01T03:27:00.000Z');
  expect(values).toMatchObject({ currentIndex: 0, historyIndex: 6, sensorStartTime: '2024-05-01T08:57:00+05:30' });
  // Settled quarters are floor((100 − 19) / 15) = 5, so the newest value lies 75 minutes after
  // 03:27. `indianTime` goes by the clock instead: 10:37:42 less a quarter is 10:22:42, which
  // rounds to 10:30.
  expect(values?.history[0]).toEqual({
    reading: 2005,
    time: '2024-05-01T04:42:00.000Z',
    indianTime: '2024-05-01T10:30:00+05:30',
    indianTimeNewLogicBasedsensorStartTime: '2024-05-01T10:12:00+05:30',
  });
  expect(values?.history.at(-1)).toMatchObject({ reading: 2000, time: '2024-05-01T03:27:00.000Z' });
});

test('a value read again gets the same time, although the sensor and the phone count their minutes apart', () => {
  const history = countTo(6, 2000);
  const first = porcessSensorData(dumpOf({ minutes: 100, history, historyIndex: 6 }), now);
  const start = Date.parse(first.sensorStartTime ?? '');
  // Half a minute later the reckoned start is 03:28; being within 30 minutes of the known one, it
  // gives way to it.
  const again = porcessSensorData(dumpOf({ minutes: 100, history, historyIndex: 6 }), now + 30_000, start);
  expect(again.values?.history).toEqual(first.values?.history);
  const other = porcessSensorData(dumpOf({ minutes: 100 }), now + 20 * 24 * 3_600_000, start);
  expect(other.sensorStartTime).toBe('2024-05-21T03:27:00.000Z');
});

test.each([
  [0, undefined],
  [59, 'initiated'],
  [60, 'success'],
  [20_639, 'success'],
  [20_640, 'expired'],
])('a sensor worn for %i minutes is %s', (minutes, type) => {
  expect(judgeSensorDump(dumpOf({ minutes }), now)?.type).toBe(type);
});

// The 583 digits end just before the age; the last dump has an age but no trend value.
test.each(['', '00', 'f'.repeat(583), dumpOf({ minutes: 5000, trend: [] })])(
  'an unreadable dump says nothing',
  (dump) => {
    expect(judgeSensorDump(dump, now)).toBeUndefined();
  },
);

// 40 blocks are a complete read; '' counts as 0, and 'none' becomes NaN, which fails both
// comparisons.
test.each([
  [0, undefined],
  ['12', 12],
  [39, 39],
  [40, undefined],
  ['', undefined],
  ['none', undefined],
])('a read of %p blocks broke off: %p', (count, blocks) => {
  expect(judgeBlockCount(count)?.data).toBe(blocks);
});
