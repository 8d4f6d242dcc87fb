/*
 * Defines the questions of the fitness tests and the advice for each result. Small builders add a
 * film or a list of scored choices to a basic question. Questions and messages share the same
 * group keys, from `endurance` to `body`, so that a test's result can be matched with its text.
 * The wording, the aliases and the order of choices are all data that other code can depend on.
 */
import type { AssessmentOption, AssessmentQuestion } from '@/services/records';
import { objectId } from '../objectId';

/**
 * `facts` is spread last so that it can replace the defaults. A question expects typed input
 * unless `choices` turns `question_option_type` into 'selection' and brings an `optionList`;
 * `film` adds only a thumbnail and a link.
 */
const question = (alias: string, text: string, facts: Partial<AssessmentQuestion> = {}): AssessmentQuestion => ({
  alias,
  type: 'fitness',
  question: text,
  question_option_type: 'input',
  ...facts,
});

/** A film as a file, with its still. */
const film = (name: string) => ({ thumbnail: `/content/films/${name}.jpg`, link: `/content/films/${name}.mp4` });

/** Choices from the most supple to the stiffest; here their aliases are numbers. */
const choices = (alias: string, ...wordings: readonly string[]) => ({
  question_option_type: 'selection',
  optionList: wordings.map((options, place): AssessmentOption => ({
    id: objectId(`${alias} ${place}`),
    options,
    alias: place + 1,
    optionScore: wordings.length - 1 - place,
  })),
});

/**
 * In both flexibility questions the order of the wordings decides alias, score and id. Of four
 * choices the first gets alias 1 and score 3, the last alias 4 and score 0; of three, the scores
 * run from 2 to 0. A wording put in the middle therefore renumbers those after it. The alias
 * passed to `choices` repeats the question's own, since the option ids are made from it. Under
 * `body` the waist comes before the height, and values given by position, as for the demo people,
 * rely on that.
 */
export const fitnessQuestions = {
  endurance: [question('jog', 'Well done, [[Name]]! How long did you take for 1 km?')],
  upperBody: [question('push_up', 'How many knee push-ups did you do without a break?', film('knee-push-up'))],
  lowerBody: [question('repetions_sec', 'How many times did you stand up in 30 seconds?', film('chair-stand'))],
  core: [question('repetions_minute', 'How many sit-ups did you do in 1 minute?', { videoId: 'sit-up' })],
  flexibility: [
    question('degree_of_stretch', 'How far did your hands reach without bending your knees?', {
      ...film('seated-bend'),
      ...choices('degree_of_stretch', 'Beyond my toes', 'To my toes', 'To my ankles', 'To my shins or knees'),
    }),
    question('twist_stretch', 'How far could you turn while both feet stayed on the floor?', {
      ...film('chair-twist'),
      ...choices('twist_stretch', 'I saw the wall behind me', 'I saw the wall beside me', 'Only a little'),
    }),
  ],
  body: [
    question('waist_circumference', 'Measure around your belly, level with your navel. What does the tape say?'),
    question('height', 'How tall are you without shoes?'),
  ],
};

/**
 * `fitnessMessages` is typed over these levels and the keys of `fitnessQuestions`, so a new level
 * or group doesn't compile until it has its texts. A level rates the result, not the number that
 * was measured: under `body`, 'Low' speaks of too much around the middle and 'Good' of a waist
 * below half the height, such as 78 cm at 161 cm, a ratio of about 0.48.
 */
export type FitnessLevel = 'Low' | 'Average' | 'Good';

/** What each level means, and what helps. */
export const fitnessMessages: Record<keyof typeof fitnessQuestions, Record<FitnessLevel, string>> = {
  endurance: {
    Low: 'You have covered the whole kilometre, and that is what counts. Walk ten minutes after each meal at a pace at which you can still talk. In a month the same way will feel shorter.',
    Average: 'Your heart and lungs carry you well through the day. To get faster, walk briskly for two minutes and easily for one, and do that five times, three days a week.',
    Good: 'Your heart and lungs are well trained. Keep to what you do, and add a hill or some stairs when you want more.',
  },
  upperBody: {
    Low: 'Your arms and chest are at the beginning, and every push-up counts. Start at a wall, ten times a day, and come back to your knees when that feels easy.',
    Average: 'Your arms and chest have a good base. Two or three rounds of push-ups, three days a week, will bring you on. Rest for a minute between them.',
    Good: 'Your arms and chest are strong. Lower yourself more slowly, or lift your knees, if you want something harder.',
  },
  lowerBody: {
    Low: 'Strong legs make stairs and long days easier, and they grow at any age. Stand up from a chair five times, three times a day. You may help with your hands at first.',
    Average: 'Your legs carry you well. Stand up slowly ten times, rest, and do it twice more, three days a week.',
    Good: 'Your legs are strong, and your muscles take up a lot of sugar. Keep them busy with stairs, squats and walks.',
  },
  core: {
    Low: 'Your middle holds your back, so it is worth a few minutes. Begin with small lifts of head and shoulders, eight at a time, and breathe out as you come up.',
    Average: 'Your middle gives your back good support. Three rounds of twelve sit-ups, three days a week, will make it stronger.',
    Good: 'Your middle is strong, and your back will thank you. Add a plank of half a minute for a change.',
  },
  flexibility: {
    Low: 'Your muscles are a little short, as with most people who sit a lot. Stretch for five minutes each evening when you are warm. Go only as far as it feels good.',
    Average: 'You move well. Hold each stretch for half a minute, on both sides, and you will soon reach further.',
    Good: 'You are supple, which keeps joints and back happy. A few stretches after each walk will keep it so.',
  },
  body: {
    Low: 'There is more around your middle than is good for heart and glucose. You can change that: half a plate of vegetables and a walk after dinner are a good start. Your coach helps you with the rest.',
    Average: 'You are on the way. A few centimetres less around the waist do a lot for your glucose; walks after meals and enough sleep help most.',
    Good: 'Your waist is less than half your height, and that is a good place to be. Keep eating and moving as you do.',
  },
};
