import { entriesIn, keepInOrder, type Timed } from './timeline';

it('finds what lies in a window, in whatever order it came', () => {
  const came = [5, 9, 1, 5, 3, 12, 7, 3, 20].map((time, place) => ({ time, place }));
  const kept: (Timed & { time: number })[] = [];
  came.forEach((entry, place) => {
    keepInOrder(kept, entry);
    const before = came.slice(0, place + 1).toSorted((one, other) => one.time - other.time);
    for (let start = 0; start <= 21; start++) {
      for (let end = start; end <= 21; end++) {
        expect(entriesIn(kept, [start, end])).toEqual(before.filter(({ time }) => time >= start && time <= end));
      }
    }
  });
});
