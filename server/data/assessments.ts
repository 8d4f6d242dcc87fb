/**
 * Holds short single-choice question lists for a diabetes risk check and a health camp, and the
 * names of five fitness tests. One helper builds the questions and wraps each option's text in an
 * object with a `name`, keeping the options in the order they are written.
 */
const question = (alias: string, text: string, options: string[]) => ({
  alias,
  question: text,
  answerType: 'single',
  options: options.map((name) => ({ name })),
});

/** The diabetes risk assessment. */
export const riskQuestions = [
  question('age', 'How old are you?', ['Below 35', '35 to 49', '50 or older']),
  question('waist', 'How much is your waist?', ['Below 80 cm', '80 to 89 cm', '90 cm or more']),
  question('activity', 'How active are you?', ['Exercise and strenuous work', 'Exercise or strenuous work', 'Neither']),
  question('family', 'Do your parents have diabetes?', ['None', 'One of them', 'Both']),
];

/** The questions of a health camp. */
export const campQuestions = [
  question('sleep', 'How did you sleep last week?', ['Well', 'Fairly', 'Badly']),
  question('energy', 'How often did you feel tired?', ['Seldom', 'Sometimes', 'Often']),
];

export const fitnessTests = ['Endurance', 'Upper-Body', 'Lower-Body', 'Core-Strength', 'Flexibility'];
