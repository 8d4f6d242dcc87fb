/*
 * Builds the questions of the stress and nutrition scales from compact rows, with the messages for
 * each overall result. A row names category, alias and text, and may bring its own wordings; a
 * builder for each scale turns it into a full question. The place of a wording is its score, so
 * the order of the words carries the scoring. Both scales count upwards to the answers that need
 * most care.
 */
import type { AssessmentOption, AssessmentQuestion } from '@/services/records';
import { objectId } from '../objectId';

/** From the answer that is best to the one that needs most care: 0 to 3 points. */
type Wordings = readonly [string, string, string, string];

/**
 * The answers of a stress question that brings none of its own. They suit only questions about
 * something bad, since 'Never' has to be the best answer.
 */
const often: Wordings = ['Never', 'Sometimes', 'Often', 'Almost always'];

/**
 * The place gives both the points and the alias: the third wording of `work1`, 'Often', becomes
 * `work1_2` with 2 points. Swapping two wordings changes what stored aliases stand for.
 */
const optionsOf = (alias: string, wordings: Wordings) =>
  wordings.map((options, points): AssessmentOption => ({
    id: objectId(`${alias} ${points}`),
    options,
    alias: `${alias}_${points}`,
    optionScore: points,
  }));

/**
 * The parts go by position, so a note can only follow wordings. The stress builder doesn't read
 * the note.
 */
type Row = [category: string, alias: string, question: string, wordings?: Wordings, note?: string];

/**
 * Underscores in the category become hyphens in the picture's name: 'work_category' leads to
 * `work-category.png`.
 */
const stressQuestion = ([category, alias, question, wordings = often]: Row): AssessmentQuestion => ({
  alias,
  type: 'mental',
  question,
  questionCategory: category,
  question_option_type: 'selection',
  link: `/content/assessments/${category.replaceAll('_', '-')}.png`,
  optionList: optionsOf(alias, wordings),
});

/**
 * Questions about something good, such as having somebody to talk to, bring their own wordings so
 * that the best answer still comes first. The rows are cast to `Row`, so the compiler doesn't
 * check that such a list has four entries. With 14 questions of at most 3 points, the sum can
 * reach 42.
 */
export const stressQuestions = [
  ['work_category', 'work1', 'How often does your work keep you from resting?'],
  ['work_category', 'work2', 'How often do you feel that you can’t get done what is expected of you?'],
  ['work_category', 'work3', 'How often do you take worries about work or studies to bed?'],
  ['family_relation', 'family1', 'How often do arguments at home weigh on you?'],
  ['family_relation', 'family2', 'Is there somebody whom you can tell what troubles you?', ['Always', 'Mostly', 'Seldom', 'Nobody']],
  ['family_relation', 'family3', 'How often does caring for others leave no time for yourself?'],
  ['illness', 'illness1', 'How often do you worry about your health?'],
  ['illness', 'illness2', 'How often do pain or tiredness spoil your day?'],
  ['lifestyle', 'lifestyle1', 'How do you sleep?', ['Well', 'Mostly well', 'Often badly', 'Badly every night']],
  ['lifestyle', 'lifestyle2', 'How often do you do something that you enjoy?', ['Every day', 'Every week', 'Seldom', 'Never']],
  ['stress_pandemic', 'technology1', 'How often do messages and calls make you restless?'],
  ['stress_pandemic', 'technology2', 'How often do you look at your phone in the last hour before you sleep?'],
  ['finance', 'finance1', 'How often do you worry about money?'],
  ['finance', 'finance2', 'Could you pay for something unforeseen, such as a repair?', ['Easily', 'Yes', 'Only with help', 'No']],
].map((row) => stressQuestion(row as Row));

/**
 * For good habits: vegetables 'Every day' give 0 points.
 */
const daily: Wordings = ['Every day', 'On most days', 'Once or twice a week', 'Never'];
/**
 * The same words in reverse, for what is better avoided: white rice 'Every day' gives 3 points.
 * Picking the wrong one of the two turns a question's score round.
 */
const seldom: Wordings = ['Never', 'Once or twice a week', 'On most days', 'Every day'];

/**
 * A row without wordings becomes a typed question: its `optionList` is null, so no option gives it
 * points. The category keeps its capital in the record and loses it only in the picture's path.
 */
const nutritionQuestion = ([category, alias, question, wordings, questionNote]: Row): AssessmentQuestion => ({
  alias,
  type: 'nutrition',
  question,
  questionNote: questionNote ?? null,
  questionCategory: category,
  question_option_type: wordings ? 'selection' : 'input',
  link: `/content/assessments/${category.toLowerCase()}.png`,
  optionList: wordings ? optionsOf(alias, wordings) : null,
});

/**
 * `fat3` and `fat4` are the only typed questions, and `fat4` has to follow `fat3` because its "it"
 * means the oil. The other 15 give up to 45 points together.
 */
export const nutritionQuestions = [
  ['Carbohydrate', 'carb1', 'How often do you eat white rice, white bread or maida?', seldom],
  ['Carbohydrate', 'carb2', 'How often do you have sweets, sugar or sweet drinks?', seldom, 'Sugar in tea and coffee counts too.'],
  ['Carbohydrate', 'carb3', 'How much of your plate is rice or roti at lunch?', ['A quarter', 'A third', 'Half', 'More than half']],
  ['Carbohydrate', 'carb4', 'How often do you eat millets, brown rice or whole wheat?', daily],
  ['fibre', 'fibre1', 'How often do you eat vegetables?', daily, 'Potatoes don’t count.'],
  ['fibre', 'fibre2', 'How often do you eat a whole fruit?', daily, 'Juice has lost most of its fibre.'],
  ['fibre', 'fibre3', 'How often do you begin a meal with a salad?', daily],
  ['fibre', 'fibre4', 'How often do you eat nuts or seeds?', daily, 'A small handful is enough.'],
  ['protein', 'protein1', 'How often do you eat dal, beans, eggs, fish, meat or paneer?', daily],
  ['protein', 'protein2', 'Is there protein in your breakfast?', ['Always', 'Mostly', 'Seldom', 'Never'], 'Such as eggs, sprouts, curd or a dosa with dal.'],
  ['protein', 'protein3', 'How often do you have milk, curd or buttermilk?', daily],
  ['fat', 'fat1', 'How often do you eat something deep-fried?', seldom],
  ['fat', 'fat2', 'How often do you eat biscuits, chips or bakery food?', seldom],
  ['fat', 'fat3', 'How many litres of oil does your household use in a month?'],
  ['fat', 'fat4', 'How many people share it?'],
  ['water', 'water1', 'How much water do you drink in a day?', ['2 litres or more', '1.5 litres', '1 litre', 'Less than 1 litre'], 'Less may be right for you if your doctor says so.'],
  ['water', 'water2', 'How often do you drink water before you feel thirsty?', ['Always', 'Often', 'Sometimes', 'Never']],
].map((row) => nutritionQuestion(row as Row));

/**
 * The keys are the names of the levels, from the calmest to the most urgent, and have to be
 * matched exactly, spaces included.
 */
export const stressMessages = {
  Low: 'You handle what comes your way well. Keep what does you good: sleep, movement and people whom you like.',
  Moderate: 'There is some pressure on you. Ten minutes of slow breathing or a walk each day help more than one long break.',
  High: 'You carry a lot at present. Choose one thing that you can put down this week, and talk to your coach about the rest.',
  'Needs immediate attention':
    'This is more than anybody should carry alone. Please talk to your doctor or to somebody close to you today. If you feel that you can’t go on, call your local emergency number now.',
};

export const nutritionMessages = {
  'Nutritious diet': 'You eat well. Keep to your vegetables, your protein and your water, and enjoy your food.',
  'Average diet': 'Much of what you eat does you good. Begin with the card that needs most: one change that you keep is worth ten that you don’t.',
  'Imbalanced diet':
    'Small steps will make a difference soon. Half a plate of vegetables at lunch is a good first one; your nutritionist helps you with the next.',
};
