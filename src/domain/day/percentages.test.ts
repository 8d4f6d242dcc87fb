import { isNearEnergyGoal, isNotBelow, scorePart, withSign } from './percentages';

test.each([
  ['150%', 1],
  ['100%', 1],
  ['45.9%', 0.45],
  ['0%', 0],
  ['-20%', 0],
  ['none', 0],
  ['', 0],
  [null, 0],
])('the score %j is %d', (text, part) => expect(scorePart(text)).toBe(part));

test.each([
  ['0%', '+0%', true],
  ['10%', '+10%', true],
  ['11%', '+11%', false],
  ['-0.5%', '-0.5%', true],
  ['-10.5%', '-10.5%', true],
  ['-11%', '-11%', false],
  ['n/a', 'n/a', false],
  [undefined, '', false],
])('the deviation %j reads "%s" and is near the goal: %s', (text, shown, near) => {
  expect(withSign(text)).toBe(shown);
  expect(isNearEnergyGoal(text)).toBe(near);
});

test.each([
  ['-0.5 hrs', false],
  ['- 1,000 steps', false],
  ['1 hr', true],
  ['+ 2 hrs', true],
  ['Not known', false],
  [null, false],
])('%j is not below zero: %s', (text, isNot) => expect(isNotBelow(text)).toBe(isNot));
