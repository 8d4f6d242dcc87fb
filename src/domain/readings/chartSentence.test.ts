/*
 * Compares whole spoken sentences for a chart with a goal, one without readings and one with two
 * named series.
 */
import { chartSentence } from './chartSentence';

const point = (y: number, label?: string) => ({ y, label });

// The weight case gives its last point both y 72 and the label '72.5': the label must win.
test.each([
  [
    'Weight, Dec 2026: 2 days, latest 72.5 kg, goal 68 kg',
    ['Weight, Dec 2026', 'kg', [{ points: [point(73), point(72, '72.5')] }], '68', 'day'],
  ],
  ['Waist Size, 2026: no readings', ['Waist Size, 2026', 'cm', [{ points: [] }]]],
  [
    'Blood Pressure, Thu Dec 24 2026: Systolic 1 reading, latest 128 mmHg; Diastolic 1 reading, latest 82 mmHg',
    [
      'Blood Pressure, Thu Dec 24 2026',
      'mmHg',
      [
        { name: 'Systolic', points: [point(128)] },
        { name: 'Diastolic', points: [point(82)] },
      ],
    ],
  ],
] as [string, Parameters<typeof chartSentence>][])('%s', (sentence, question) =>
  expect(chartSentence(...question)).toBe(sentence),
);
