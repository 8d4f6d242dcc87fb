import { rounded } from '../basics/units';

const general = [
  "{name}, {action} {diff} {unit} to reach your weight goal of {goal} {unit}. We're cheering for you! 👏🏻",
  '💪🏻 Come on, {name}! {Action} {diff} {unit} to meet your weight goal of {goal} {unit}. Ask your health experts for help if needed!',
  '{name}, you can do it! Your goal weight is {goal} {unit}. Keep working to {action} {diff} {unit}. 🏃🏻',
  'You’ve got this! 😇 Your goal weight is {goal} {unit}. {Action} {diff} {unit} to achieve it.',
  "Let's keep the focus, {name}! 🧐 Your goal weight is {goal} {unit}. {Action} {diff} {unit} to reach it!",
  'Keep pushing to {action} {diff} {unit}! Your goal weight is {goal} {unit}. Talk to your Doctor for help. 😊',
  '✨ Stay focused! Your goal weight is {goal} {unit}. {Action} {diff} {unit} to reach it.',
  '{name}, stay motivated to {action} {diff} {unit}! 🚀 Your goal weight is {goal} {unit}.',
];

const loseOnly = [
  'Stay determined to lose {diff} {unit}! 😤 Your goal weight is {goal} {unit}. We believe in you!',
  'Focus on losing {diff} {unit}! Your goal weight is {goal} {unit}. We know you can do it! 🫶🏻',
];

const reached = [
  'Congratulations, {name}! 🥳 You’ve reached your goal weight of {goal} {unit}! Continue your efforts to maintain this weight.',
  'Well done! 🌟 You’re right on target at {goal} {unit} - your goal weight. Ask your health experts for guidance on maintaining this weight.',
  'Amazing job! 🎉 You’ve hit your goal weight of {goal} {unit}. Celebrate your achievement but keep working hard to maintain your weight.',
  "🤩 You've done it, {name}! Your weight is now {goal} {unit}, matching your goal. Keep it steady and reach out to your health experts for help if needed.",
  'Fantastic! 😍 You’re at your goal weight of {goal} {unit}. Keep up the excellent work and maintain this weight.',
  'Great job! 🕺🏻 You’ve reached your goal weight of {goal} {unit}. Keep it up and stay consistent to maintain your weight.',
  'Wohoo! 💃🏻 You achieved your goal weight of {goal} {unit}. Keep working hard to sustain your progress.',
  "We're proud of you, {name}! 🙌🏻 Your hard work got you to {goal} {unit}, your target weight. Maintain this weight with consistent efforts.",
  "{name}, you did it! You've reached your goal weight of {goal} {unit}. Don't lose the fire. 🔥 Continue working hard to sustain this progress.",
  'We applaud your hard work, {name}! 👏🏻 You’ve hit your goal weight of {goal} {unit}. Continue your excellent efforts to stay here!',
];

const CLOSE_ENOUGH = 0.99;

/** Cheers a person on, or up, when a new weight is compared with the goal. Empty without both weights. */
export function showWeightGoalPopup(firstName: string, goalWeight: number, lastWeight: number, unit = 'kg'): string {
  // The machine's 50.99 less 50 is a little more than 0.99.
  const difference = rounded(Math.abs(goalWeight - lastWeight), 6);
  if (Number.isNaN(difference)) return '';
  const action = goalWeight < lastWeight ? 'lose' : 'gain';
  const fitting = difference <= CLOSE_ENOUGH ? reached : action === 'lose' ? [...general, ...loseOnly] : general;
  // Newcomers may not have told their name yet.
  const pool = firstName.trim() ? fitting : fitting.filter((text) => !text.includes('{name}'));
  const values: Record<string, string | number> = {
    name: firstName,
    action,
    Action: action === 'lose' ? 'Lose' : 'Gain',
    diff: rounded(difference, 2),
    goal: goalWeight,
    unit: unit === 'kg' ? 'kgs' : 'lbs',
  };
  const text = pool[Math.floor(Math.random() * pool.length)] ?? '';
  return text.replace(/\{(\w+)\}/g, (_, name: string) => String(values[name]));
}
