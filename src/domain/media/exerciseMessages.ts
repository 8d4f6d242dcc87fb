/*
 * Holds two fixed lists of praise and steps through a list in a circle. No position is kept here:
 * the caller passes an index and gets back the text with the index for the next call.
 */
import type { ExerciseMessage } from '../records/exercises';

/**
 * Ids count from 1 while messageInTurn counts from 0, so an id can't serve as an index.
 */
const numbered = (texts: readonly string[]): ExerciseMessage[] => texts.map((text, place) => ({ id: place + 1, text }));

/** Shown in turn between two exercises. */
export const exerciseCompleteMessages = numbered([
  'Well done! 👏',
  'One more behind you! 💪',
  'You are getting stronger! 🌟',
  'Great effort! 🙌',
  'Keep that rhythm! 🎵',
  'Your heart says thank you! ❤️',
  'Smooth and steady! 🌊',
  'That looked easy! 😎',
  'Strong work! 🔥',
  'Breathe, you earned it! 🌬️',
  'Every move counts! ✅',
  'You are on a roll! 🚀',
  'Nicely done! 🎯',
  'Proud of you! 🤗',
  'Your muscles will remember this! 💪🧠',
  'Step by step! 👣',
  'Beautiful form! ✨',
  'Still smiling? Good! 😊',
  'You kept going! 🏅',
  'Energy looks good on you! ⚡',
  'Almost a habit by now! 📅👍',
]);

/** Shown in turn at the end of a routine. */
export const exerciseRoutineCompleteMessages = numbered([
  'You finished the whole workout. Enjoy the feeling! 🎉',
  'That was a full routine. Your body thanks you! 💚',
  'Done for today! Drink some water and rest a little. 💧',
  'What a workout! You can be proud of yourself. 🏆',
  'All exercises done. You are a little fitter than this morning! 🌱',
  'You kept your promise to yourself. Well done! 🤝✨',
  'A complete workout! Small steps make big changes. 👣',
  'You did it! See you at the next one. 👋😊',
  'Finished! Your heart and your glucose will notice. ❤️',
  'Strong from the first move to the last. Congratulations! 🥇',
]);

/** The message whose turn it is, and whose turn comes next. */
export function messageInTurn(messages: readonly ExerciseMessage[], index: number) {
  const count = messages.length;
  // With 10 messages, index 9 leads back to 0. An empty list would make the remainder NaN, so its
  // index comes back unchanged. Index 12 of 10 has no text, but its next is 3.
  return { text: messages[index]?.text, next: count === 0 ? index : (index + 1) % count };
}
