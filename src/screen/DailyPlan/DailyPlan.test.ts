/*
 * Checks the week that pickableWeek offers and the card that cardInView picks for a scroll offset.
 */
import { format } from 'date-fns/format';
import { pickableWeek } from './DailyPlan';
import { cardInView } from './Timeline';

// 2024-05-05 is a Sunday, when the range already moves on to the next Monday.
test.each([
  ['2024-05-01', '2024-04-29', '2024-05-05'],
  ['2024-05-04', '2024-04-29', '2024-05-05'],
  ['2024-05-05', '2024-05-06', '2024-05-12'],
])('on %s the days from %s to %s can be picked', (today, first, last) => {
  const { earliest, latest } = pickableWeek(new Date(`${today}T12:00`));
  expect([format(earliest, 'yyyy-MM-dd HH:mm'), format(latest, 'yyyy-MM-dd HH:mm')]).toEqual([
    `${first} 00:00`,
    `${last} 23:59`,
  ]);
});

// Cards are 375 wide, so the card changes at 187.5 and 562.5.
test.each([
  [0, 0],
  [187, 0],
  [188, 1],
  [562, 1],
  [563, 2],
  [-40, 0],
  [5000, 3],
])('scrolled by %i points, card %i of four is in view', (offset, card) =>
  expect(cardInView(offset, 375, 4)).toBe(card),
);
