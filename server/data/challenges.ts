import { addDays } from 'date-fns/addDays';
import type { ChallengeDetailRecord } from '@/services/records';

export interface Challenge extends Pick<ChallengeDetailRecord, 'rules' | 'details' | 'faqs'> {
  id: string;
  type: 'STEP' | 'STEP_WEIGHT_EVENT' | 'FAQ';
  name: string;
  motto: string;
  image: string;
  /** For its card on the dashboard, where the usual picture leaves its words no room. */
  cardImage?: string;
  /** Days from today; a running one began before. */
  startsIn: number;
  lasts: number;
  /** Steps a day. */
  target?: number;
  offeredTo: string[];
}

const plain = (text: string) => ({ text, buttonText: '', link_type: null, link: null });
const stepRules = [
  { text: 'Walk, run or dance: every step counts.', buttonText: 'Daily targets', link_type: 'dailyStepPoupup', link: null },
  plain('Steps come from your phone’s health platform. Typed steps don’t count.'),
  { text: 'Talk to your doctor before you begin if you have a heart condition.', buttonText: 'Read more', link_type: 'link', link: '/site/steps' },
];
const questions = [
  { question: 'What if I miss a day?', answer: 'Go on the next day. A missed day only costs you its place in the streak.' },
  { question: 'Do I need a watch?', answer: 'No. Your phone counts your steps while you carry it.' },
];

export const challengeCatalogue: Challenge[] = [
  {
    id: 'steps-together', type: 'STEP', name: 'Steps together', motto: '8,000 steps a day for a month', image: '/content/pictures/steps.svg', cardImage: '/content/pictures/stepsCard.svg',
    startsIn: 9, lasts: 30, target: 8000, offeredTo: ['participant-asha'], rules: stepRules, details: [plain('The ten who walk most get a month of free sessions.')], faqs: questions,
  },
  {
    id: 'monsoon-walk', type: 'STEP', name: 'Monsoon walk', motto: '6,000 steps a day, rain or shine', image: '/content/pictures/walk.svg', cardImage: '/content/pictures/walkCard.svg',
    startsIn: -9, lasts: 21, target: 6000, offeredTo: ['participant-asha'], rules: stepRules, details: [plain('An umbrella waits for everybody who never misses a day.')], faqs: questions,
  },
  {
    id: 'lighter-together', type: 'STEP_WEIGHT_EVENT', name: 'Lighter together', motto: 'Eight weeks, one weighing a week', image: '/content/pictures/weight.svg', cardImage: '/content/pictures/weightCard.svg',
    startsIn: 6, lasts: 56, offeredTo: ['participant-kavya'], rules: [plain('You are weighed once a week, on the day that you choose.')], details: [plain('Both weight and steps count.')], faqs: questions,
  },
  {
    id: 'colourful-plate', type: 'FAQ', name: 'The colourful plate', motto: 'Five colours a day', image: '/content/pictures/millets.svg',
    startsIn: -2, lasts: 14, offeredTo: ['participant-isha'], rules: [plain('Eat vegetables and fruit of five colours a day, and show your nutritionist a photo.')], details: [plain('Your nutritionist picks the plate of the week.')], faqs: questions,
  },
];

export const challengeCoaches = {
  healthCoach: [{ coachName: 'Meera Krishnan', coachEmail: 'meera@tavo.example' }, { coachName: 'Anita Joseph', coachEmail: 'anita@tavo.example' }],
  nutritionist: [{ coachName: 'Arjun Nair', coachEmail: 'arjun@tavo.example' }],
  friendsAndFamily: [],
};

const firstNames = ['Anand', 'Bina', 'Chitra', 'Deepak', 'Esther', 'Farhan', 'Gauri', 'Harish', 'Irfan', 'Jaya'];
const lastNames = ['Bose', 'Iyer', 'Kurien', 'Mehta', 'Pillai', 'Sharma'];

/** Sixty others who walk, with the steps of each day until yesterday; the same on every start. */
export function walkers(start: Date, now: Date) {
  return lastNames.flatMap((last, row) =>
    firstNames.map((first, column) => {
      const steps: { date: string; stepsTaken: number }[] = [];
      for (let day = 0; addDays(start, day + 1) <= now; day++) {
        steps.push({ date: addDays(start, day).toISOString(), stepsTaken: 4800 + ((row * 977 + column * 613 + day * 331) % 5200) });
      }
      return { name: `${first} ${last}`, userImage: null, steps };
    }),
  );
}
