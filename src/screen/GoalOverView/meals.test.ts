/*
 * Checks that repeated food entries are dropped and sorted, and that meals eaten close together
 * share a mark.
 */
import type { GlucoseChartPoint } from '@/domain/readings/charts';
import { listed, mealMarks } from './meals';

test('what the server lists twice is shown once, the earliest first', () => {
  const at = (id: string, clock: string) => ({ id, insertedFor: `2026-12-23T${clock}:00Z` });
  expect(listed([at('b', '09:00'), at('a', '08:00'), at('b', '09:00'), at('b', '10:00')])).toEqual([
    at('a', '08:00'),
    at('b', '09:00'),
    at('b', '10:00'),
  ]);
});

test('marks of meals never cover each other', () => {
  const point = (x: number, ...names: string[]): GlucoseChartPoint => ({
    x,
    y: 100,
    foodItems: names.map((description) => ({ description })),
  });
  // The mark at 780 takes in 785 and 809, which lie less than 30 minutes after it; 795 has no
  // food, and 810, exactly 30 later, opens a new mark.
  const marks = mealMarks([point(780, 'Dal'), point(785, 'Rice'), point(795), point(809, 'Guava'), point(810, 'Tea')]);
  expect(marks.map(({ x, foodItems }) => [x, foodItems.length])).toEqual([
    [780, 3],
    [810, 1],
  ]);
});
