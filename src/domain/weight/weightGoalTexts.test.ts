import { showWeightGoalPopup } from './weightGoalTexts';

/** Every text that a person with these weights may read. */
function textsFor(goal: number, last: number, unit?: string, name = 'Asha') {
  const random = jest.spyOn(Math, 'random');
  const texts = Array.from({ length: 20 }, (_, place) => {
    random.mockReturnValueOnce(place / 20);
    return showWeightGoalPopup(name, goal, last, unit);
  });
  random.mockRestore();
  return [...new Set(texts)];
}

test.each([
  [70, 70.99, undefined, 10, /goal|target/, '70 kgs'],
  [50, 50.99, undefined, 10, /goal|target/, '50 kgs'],
  [70, 70, 'lbs', 10, /goal|target/, '70 lbs'],
  [70, 71, undefined, 10, /los(e|ing)/i, '1 kgs'],
  [72.5, 70, undefined, 8, /gain/i, '2.5 kgs'],
  [150, 152.456, 'lbs', 10, /los(e|ing)/i, '2.46 lbs'],
])('goal %s, weight %s (%s): %s texts, each with what is left to do', (goal, last, unit, count, words, amount) => {
  const texts = textsFor(goal, last, unit);
  expect(texts).toHaveLength(count);
  for (const text of texts) {
    expect(text).toMatch(words);
    expect(text).toContain(amount);
    expect(text).not.toMatch(/[{}]|undefined/);
  }
});

test.each([70, 71, 68])('somebody without a name is not called by it at %s', (weight) => {
  const texts = textsFor(70, weight, undefined, '');
  expect(texts.length).toBeGreaterThan(2);
  for (const text of texts) expect(text).not.toMatch(/^,|, ?[,!]/);
});

test('without a weight there is nothing to say', () => expect(showWeightGoalPopup('Asha', 70, NaN)).toBe(''));
