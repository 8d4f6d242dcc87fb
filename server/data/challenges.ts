/*
 * Supplies the demo challenges, the coaches who go with them and a crowd of other walkers.
 * Challenge dates are counted from the day that is passed in, so some are always running and
 * others still ahead. The walkers' steps come from a formula instead of chance, which keeps them
 * the same for the same dates.
 */
import type { ChallengeDetailRecord } from '@/services/records';
import { daysLater } from '../days';

export interface Challenge extends Pick<ChallengeDetailRecord, 'rules' | 'details' | 'faqs'> {
  id: string;
  /**
   * In the demo data only the 'STEP' challenges have a daily `target`.
   */
  type: 'STEP' | 'STEP_WEIGHT_EVENT' | 'FAQ';
  name: string;
  motto: string;
  image: string;
  /** For its card on the dashboard, where the usual picture leaves its words no room. */
  cardImage?: string;
  /** "2026-03-05", wherever somebody is. */
  firstDay: string;
  /**
   * This day still belongs to the challenge, hence the `- 1` in `days`. One that starts in 9 days
   * and lasts 30 ends 38 days from today.
   */
  lastDay: string;
  /** Steps a day. */
  target?: number;
  /**
   * Ids of participants, not their names.
   */
  offeredTo: string[];
}

/**
 * A line of text without a button: the label is empty and there is nothing to open.
 */
const plain = (text: string) => ({ text, buttonText: '', link_type: null, link: null });
/**
 * Both step challenges share this one array, so a change to it shows in both. A button either
 * names something to open through `link_type` alone or has the type 'link' and a path.
 */
const stepRules = [
  { text: 'Walk, run or dance: every step counts.', buttonText: 'Daily targets', link_type: 'dailyStepPoupup', link: null },
  plain('Steps come from your phone’s health platform, or from what you enter for the day.'),
  { text: 'Talk to your doctor before you begin if you have a heart condition.', buttonText: 'Read more', link_type: 'link', link: '/site/steps' },
];
const questions = [
  { question: 'What if I miss a day?', answer: 'Go on the next day. A missed day only costs you its place in the streak.' },
  { question: 'Do I need a watch?', answer: 'No. Your phone counts your steps while you carry it.' },
];

/** The first and the last day of a challenge; one that runs began before today. */
const days = (today: string, startsIn: number, lasts: number) => ({
  firstDay: daysLater(today, startsIn),
  lastDay: daysLater(today, startsIn + lasts - 1),
});

/**
 * Takes the day as a parameter because every date hangs on it. Negative offsets mean that a
 * challenge has begun: -9 with 21 days started nine days ago and ends in 11.
 */
export const demoChallenges = (today: string): Challenge[] => [
  {
    id: 'steps-together', type: 'STEP', name: 'Steps together', motto: '8,000 steps a day for a month', image: '/content/pictures/steps.jpg', cardImage: '/content/pictures/stepsCard.jpg',
    ...days(today, 9, 30), target: 8000, offeredTo: ['participant-asha'], rules: stepRules, details: [plain('The ten who walk most get a month of free sessions.')], faqs: questions,
  },
  {
    id: 'monsoon-walk', type: 'STEP', name: 'Monsoon walk', motto: '6,000 steps a day, rain or shine', image: '/content/pictures/walk.jpg', cardImage: '/content/pictures/walkCard.jpg',
    ...days(today, -9, 21), target: 6000, offeredTo: ['participant-asha'], rules: stepRules, details: [plain('An umbrella waits for everybody who never misses a day.')], faqs: questions,
  },
  {
    id: 'lighter-together', type: 'STEP_WEIGHT_EVENT', name: 'Lighter together', motto: 'Eight weeks, one weighing a week', image: '/content/pictures/weight.jpg', cardImage: '/content/pictures/weightCard.jpg',
    ...days(today, 6, 56), offeredTo: ['participant-kavya'], rules: [plain('You are weighed once a week, on the day that you choose.')], details: [plain('Both weight and steps count.')], faqs: questions,
  },
  {
    id: 'colourful-plate', type: 'FAQ', name: 'The colourful plate', motto: 'Five colours a day', image: '/content/pictures/millets.jpg',
    ...days(today, -2, 14), offeredTo: ['participant-isha'], rules: [plain('Eat vegetables and fruit of five colours a day, and show your nutritionist a photo.')], details: [plain('Your nutritionist picks the plate of the week.')], faqs: questions,
  },
];

export const challengeCoaches = {
  healthCoach: [{ coachName: 'Meera Krishnan', coachEmail: 'meera@tavo.example' }, { coachName: 'Anita Joseph', coachEmail: 'anita@tavo.example' }],
  nutritionist: [{ coachName: 'Arjun Nair', coachEmail: 'arjun@tavo.example' }],
  friendsAndFamily: [],
};

/**
 * The place of a name in these two lists feeds the formula for the steps, so a name put in front
 * changes the numbers of those behind it.
 */
const firstNames = ['Anand', 'Bina', 'Chitra', 'Deepak', 'Esther', 'Farhan', 'Gauri', 'Harish', 'Irfan', 'Jaya'];
/**
 * Six last names with ten first names each make the sixty walkers. The remainder keeps steps
 * between 4800 and 9999: row 5, column 9, day 0 gives 4885 + 5517 = 10402, which leaves 2 after
 * division by 5200, so 4802 steps.
 */
const lastNames = ['Bose', 'Iyer', 'Kurien', 'Mehta', 'Pillai', 'Sharma'];

/** Sixty others who walk, with their steps of some days; the same on every start. */
export const walkers = (dates: readonly string[]) =>
  lastNames.flatMap((last, row) =>
    firstNames.map((first, column) => ({
      name: `${first} ${last}`,
      userImage: null,
      steps: dates.map((date, day) => ({ date, stepsTaken: 4800 + ((row * 977 + column * 613 + day * 331) % 5200) })),
    })),
  );
