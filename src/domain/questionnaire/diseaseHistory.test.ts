/*
 * Plays the health-history step of a questionnaire from tap to tap, without any screen, and checks
 * the order of questions, the movement of the ring and the record that is sent. Each case starts
 * from noHistoryYet, ticks or chooses answers and lets tapHistory confirm them. The state is never
 * changed in place: every call returns a new history, which has to be handed to the next one. Most
 * cases get to the moment they need through withConditions and answerUntil.
 */
import {
  answerLines,
  choose,
  CONFIRM_PRESSURE,
  historyQuestions,
  noHistoryYet,
  openQuestion,
  reopenHistory,
  shownQuestions,
  SWAPPED_PRESSURE,
  step3Record,
  tapHistory,
  tickRow,
  typeCondition,
  UNKNOWN,
} from './diseaseHistory';
import type { DiseaseHistory, HistoryKey } from './diseaseHistory';
import { NO_ANSWER } from './talk';

/**
 * Has to match the option's name to the letter, backtick included: tickRow keeps only names found
 * among the rows, so another spelling would leave the list empty.
 */
const NOTHING = 'None of the above or Don`t know';
const partner = { coordinator: null, programCode: '' };

/**
 * Taps the rows one after another, each on the result of the one before. The order counts, since a
 * later tap can untick earlier rows, and a name given twice ends up unticked.
 */
const tick = (history: DiseaseHistory, key: HistoryKey, ...names: string[]) =>
  names.reduce((before, name) => tickRow(before, key, name), history);

/**
 * Conditions must be confirmed, not just ticked, before historyQuestions leads any further; the
 * same tap sets ringParts.
 */
const withConditions = (...names: string[]) => tapHistory(tick(noHistoryYet, 'conditions', ...names)).history;

/** Answers whatever is open until the given question comes up, or until everything is told. */
function answerUntil(history: DiseaseHistory, stop?: HistoryKey): { history: DiseaseHistory; progress: number } {
  let progress = 0;
  // The open question is worked out anew after each tap, as a taken answer moves it on. The
  // answers put in beforehand must be ones that tapHistory accepts: with a pressure of 80/120 the
  // same question would stay open and the loop wouldn't end.
  for (let key = openQuestion(history); key && key !== stop; key = openQuestion(history)) {
    // An answer already chosen is kept, such as 6.5 on the ruler or what a test put in earlier.
    // The rest get 'None' for complications and 'Yes' for all others, even a duration, because
    // choose doesn't check the text against the tiles.
    const ready = history.chosen[key]?.length
      ? history
      : choose(history, key, [key.startsWith('comp') ? 'None' : 'Yes']);
    const tapped = tapHistory(ready);
    progress += tapped.progress;
    history = tapped.history;
  }
  return { history, progress };
}

test.each([
  [['Pre-diabetic'], ['hba1c']],
  [['Pre-hypertensive'], ['pressure']],
  [['Recovering from Covid-19'], ['covid']],
  [[NOTHING], []],
  [
    ['Diabetic (T1)', 'Hypertensive', 'CVD/Heart patient'],
    [
      'duration:Diabetic (T1)',
      'complications:Diabetic (T1)',
      'duration:Hypertensive',
      'complications:Hypertensive',
      'duration:CVD/Heart patient',
      'complications:CVD/Heart patient',
      'hba1c',
      'pressure',
    ],
  ],
])('%j leads to the questions %j', (conditions, between) => {
  expect(historyQuestions(withConditions(...conditions))).toEqual([
    'conditions',
    ...between,
    'medication',
    'selfTesting',
  ]);
});

// Taps are given in the order they are made, results in the order of the rows. The question
// needn't be reached yet: tickRow works on any key.
test.each<[string, HistoryKey, string[], string[]]>([
  [
    'one kind of diabetes',
    'conditions',
    ['Pre-diabetic', 'Hypertensive', 'Diabetic (T2)'],
    ['Diabetic (T2)', 'Hypertensive'],
  ],
  [
    'one kind of pressure',
    'conditions',
    ['CVD/Heart patient', 'Hypertensive', 'Pre-hypertensive'],
    ['Pre-hypertensive', 'CVD/Heart patient'],
  ],
  ['nothing beside nothing', 'conditions', ['Diabetic (T1)', 'Recovering from Covid-19', NOTHING], [NOTHING]],
  ['something in place of nothing', 'conditions', [NOTHING, 'Diabetic (T1)'], ['Diabetic (T1)']],
  [
    'several complications',
    'complications:Diabetic (T1)',
    ['Nephropathy', 'Neuropathy'],
    ['Neuropathy', 'Nephropathy'],
  ],
  ['another one alone', 'complications:Diabetic (T1)', ['Neuropathy', 'Other Conditions'], ['Other Conditions']],
  ['none alone', 'complications:Hypertensive', ['Renal event', 'None'], ['None']],
  ['a second tap unticks', 'complications:Hypertensive', ['Renal event', 'Renal event'], []],
])('lists allow %s', (_, key, taps, ticked) => {
  expect(tick(noHistoryYet, key, ...taps).chosen[key]).toEqual(ticked);
});

// A condition with questions of its own weighs 3, NOTHING 0 and others 1, plus 2 for the last two
// questions: 3 + 2 = 5 for one, 6 + 2 = 8 for two. A sum of 9 gets only 1 more, hence 10. The
// first tap still counts in parts of 100, so it gives 1, or 0 with NOTHING.
test.each([
  [['Diabetic (T2)'], 1, 5],
  [['Hypertensive', 'CVD/Heart patient'], 1, 8],
  [['Diabetic (T2)', 'Hypertensive', 'CVD/Heart patient'], 1, 10],
  [[NOTHING], 0, 2],
])('%j: the ring moves by %d, then in parts of %d', (conditions, first, parts) => {
  const tapped = tapHistory(tick(noHistoryYet, 'conditions', ...conditions));
  expect(tapped).toMatchObject({ progress: first, history: { ringParts: parts } });
  const { history, progress } = answerUntil(tapped.history);
  // Every question after the conditions adds 100 / parts, and the last tap 100 on top. Diabetic
  // (T2) has five left: 5 * 20 + 100 = 200. Two heart conditions have seven in parts of 8, so
  // 187.5.
  expect(progress).toBeCloseTo(100 + ((historyQuestions(history).length - 1) * 100) / parts);
  expect(tapHistory(history)).toMatchObject({ finished: true });
});

test('an answer is needed, and the end of an edit leaves the ring', () => {
  expect(tapHistory(noHistoryYet)).toMatchObject({ message: NO_ANSWER, progress: 0 });
  const { history } = answerUntil(withConditions('Diabetic (T2)'), 'medication');
  expect(tapHistory(history)).toMatchObject({ message: NO_ANSWER });
  // Reopening sets ringRests, so this tap confirms the new duration with no progress, and the talk
  // goes back to where it was left.
  const edited = tapHistory(
    choose(reopenHistory(history, 'duration:Diabetic (T2)').history, 'duration:Diabetic (T2)', ['>15 years']),
  );
  expect(edited).toMatchObject({ progress: 0, history: { confirmed: { 'duration:Diabetic (T2)': ['>15 years'] } } });
  expect(openQuestion(edited.history)).toBe('medication');
});

test('after an edit the open ruler is the next to be confirmed', () => {
  const { history } = answerUntil(withConditions('Diabetic (T2)'), 'hba1c');
  // Taking the answer clears editing. If it stayed, the next tap would confirm the duration again
  // and not the ruler.
  const { history: edited } = tapHistory(reopenHistory(history, 'duration:Diabetic (T2)').history);
  expect(tapHistory(choose(edited, 'hba1c', ['7.2'])).history.confirmed.hba1c).toEqual(['7.2']);
});

test('diabetes taken away and chosen again asks for the test anew, at the earlier value', () => {
  const { history } = answerUntil(choose(withConditions('Pre-diabetic', 'Hypertensive'), 'hba1c', ['7.2']));
  // Reopening puts the confirmed conditions back into the list, so a tap on Pre-diabetic unticks
  // it and leaves Hypertensive. Nothing is open then, as the other answers stay confirmed.
  const without = tapHistory(tick(reopenHistory(history, 'conditions').history, 'conditions', 'Pre-diabetic')).history;
  expect(openQuestion(without)).toBeUndefined();
  expect(step3Record(without, partner).hba1cLevel).toBe('');
  // Only the confirmed test result was dropped; the ruler kept its 7.2, which now waits for a tap.
  const again = tapHistory(tick(reopenHistory(without, 'conditions').history, 'conditions', 'Pre-diabetic')).history;
  expect(openQuestion(again)).toBe('hba1c');
  expect(again.chosen.hba1c).toEqual(['7.2']);
});

test('Covid-19 added later needs its own answer, and takes it away with it', () => {
  const { history } = answerUntil(withConditions('Pre-diabetic'));
  const covid = tapHistory(
    tick(reopenHistory(history, 'conditions').history, 'conditions', 'Recovering from Covid-19'),
  );
  expect(tapHistory(covid.history)).toMatchObject({ message: NO_ANSWER, progress: 0 });
  // Its control stands below the talk, where the last question must be its own.
  expect(shownQuestions(covid.history)).toEqual(['conditions', 'hba1c', 'covid']);
  // Medication and self-testing were confirmed before, so they show again as soon as covid is
  // answered.
  const { history: recovered } = tapHistory(choose(covid.history, 'covid', ['Yes']));
  expect(shownQuestions(recovered)).toEqual(historyQuestions(recovered));
  expect(step3Record(recovered, partner)).toMatchObject({ covid: true, covidSelected: 1, tenDayRecovery: true });
  const well = tapHistory(
    tick(reopenHistory(recovered, 'conditions').history, 'conditions', 'Recovering from Covid-19'),
  );
  expect(step3Record(well.history, partner)).toMatchObject({ covid: false, covidSelected: 0, tenDayRecovery: false });
});

test('wheels that wait for the ring keep earlier answers closed', () => {
  const { history } = answerUntil(withConditions('Pre-hypertensive'), 'pressure');
  // The wheels' reading is taken from chosen, so it can be read before it is confirmed.
  expect(answerLines(history, 'pressure')).toEqual(['120/80 mm Hg']);
  expect(reopenHistory(history, 'conditions')).toEqual({ history, message: CONFIRM_PRESSURE });
  // The values are compared as numbers, and equal ones are refused as well. The history comes back
  // as it was, so the wheels keep what they show.
  const swapped = choose(history, 'pressure', ['80', '120']);
  expect(tapHistory(swapped)).toEqual({ history: swapped, progress: 0, message: SWAPPED_PRESSURE });
});

test('what is sent: conditions, complications and readings', () => {
  const key = 'complications:Diabetic (T2)';
  const start = choose(withConditions('Pre-hypertensive', 'Diabetic (T2)'), 'hba1c', [UNKNOWN]);
  // A diastolic of 0 passes the check against 135, but the record falls back to 80 for it. Other
  // Conditions with nothing typed is sent as null.
  const other = tick(choose(start, 'pressure', ['135', '0']), key, 'Other Conditions');
  const sent = (history: DiseaseHistory) => step3Record(answerUntil(history).history, partner);
  expect(sent(other)).toMatchObject({
    hba1cLevel: '',
    bpSystolicValue: 135,
    bpDiastolicValue: 80,
    diseaseDetails: [
      {
        name: 'Diabetic (T2)',
        duration: 'Yes',
        complications: { appSuggestion: ['Other Conditions'], others: ['other complications', null] },
        complicationCount: 1,
      },
      {
        name: 'Pre-hypertensive',
        duration: '',
        complications: { appSuggestion: [], others: [] },
        complicationCount: 0,
      },
    ],
  });

  // The typed text is kept apart from the ticks, so it outlasts unticking the row and ticking it
  // again.
  const typed = tick(typeCondition(other, key, 'Gout'), key, 'Other Conditions', 'Other Conditions');
  expect(answerLines(answerUntil(typed).history, key)).toEqual(['Others: Gout']);
  expect(sent(typed).diseaseDetails[0]?.complications?.others).toEqual(['other complications', 'Gout']);
});
