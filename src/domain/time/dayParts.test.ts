/*
 * Checks how a day's graph and table split into quarters, where the graph opens and which reading
 * is nearest. The scrolling tests work out places on the graph themselves and ask whether they
 * fall inside the visible strip, which is 70 narrower than the screen.
 */
import {
  dayGraphWidth,
  nearestPlace,
  openingOffset,
  partInView,
  partOfHour,
  partOfReading,
  presentOffset,
} from './dayParts';

test.each([
  ['05:59', 0],
  ['06:00', 1],
  ['11:59', 1],
  ['12:00', 2],
  ['17:59', 2],
  ['18:00', 3],
])('a reading of %s stands in quarter %i of the table', (clock, part) =>
  expect(partOfReading(`2026-12-23T${clock}:00`)).toBe(part),
);

test('a time that can not be read stands in no quarter', () => expect(partOfReading('soon')).toBeNaN());

// Unlike in the table, a full hour on the border still belongs to the quarter before: 6 opens
// quarter 0, though a reading of 06:00 stands in quarter 1.
test.each([
  [0, 0],
  [6, 0],
  [7, 1],
  [12, 1],
  [13, 2],
  [18, 2],
  [19, 3],
  [23, 3],
])('at %i the curve opens in quarter %i', (hour, part) => expect(partOfHour(hour)).toBe(part));

test.each([
  [304, 900, 0],
  [305, 900, 1],
  [577, 900, 1],
  [578, 900, 2],
  [799, 900, 2],
  [800, 900, 3],
  // On a narrow screen the curve ends sooner.
  [770, 770, 3],
  [0, 0, 0],
])('scrolled by %i of %i, quarter %i is in view', (offset, end, part) => expect(partInView(offset, end)).toBe(part));

test.each([320, 375, 430])('the present time is in view on a screen %i wide', (width) => {
  const hidden = Array.from({ length: 24 * 4 }, (_, quarter) => new Date(2026, 11, 23, 0, quarter * 15)).filter(
    (now) => {
      const across = ((now.getHours() * 60 + now.getMinutes()) / 1440) * Math.max(width, 375) * 3.2;
      // A graph can't scroll past its end, so the offset is capped: at width 375 the graph is 1200
      // wide, the strip 305 and the furthest offset 895.
      const offset = Math.min(presentOffset(now, width), Math.max(width, 375) * 3.2 - (width - 70));
      return across < offset || across > offset + width - 70;
    },
  );
  expect(hidden).toEqual([]);
});

test.each([
  ['the evening, with a weighing of the morning', 21, [405], 405],
  ['the morning, with a reading of yesterday night', 8, [1410], 1410],
  ['the evening, with readings of both', 21, [405, 1200], 1200],
  ['the evening, without any', 21, [], 21 * 60],
])('a day opened in %s shows something', (_, hour, minutes, shown) => {
  for (const width of [320, 375, 430]) {
    // At width 375 minute 405 lies at 337.5; seen from the evening's offset of 900 it is hidden,
    // so the graph opens at 205 instead.
    const across = (shown / 1440) * dayGraphWidth(width);
    const offset = openingOffset(new Date(2026, 11, 23, hour), width, minutes);
    expect(across).toBeGreaterThan(offset);
    expect(across).toBeLessThan(offset + width - 70);
  }
});

test('the reading nearest to a minute', () => {
  const readings = [{ x: 400 }, { x: 420 }, { x: 460 }];
  expect([0, 411, 441, 1400].map((minute) => nearestPlace(readings, minute))).toEqual([0, 1, 2, 2]);
  expect(nearestPlace([], 400)).toBe(-1);
});
