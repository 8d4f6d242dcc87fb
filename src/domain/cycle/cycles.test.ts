/**
 * West of Greenwich a date that is read as universal time is the evening before.
 *
 * @jest-environment ./tests/zoneEnvironment.ts
 * @zone America/New_York
 */
import { calculateToggle, canEndOn, canMark, firstRows, periodToEnd } from './cycleMarking';
import {
  checkIfDateIsINCurrentCycle,
  dayClasses,
  formatPeriodTrackerData,
  getDaysDiffDays,
  isPastPeriodDay,
  isPeriodDay,
  plausibleCycle,
} from './cycles';
import {
  calculateProgressText,
  countNonEmptyValues,
  cycleLengthOf,
  getFertileWindow,
  ringTexts,
  showSymptomsAnswers,
} from './cycleTexts';
import type { PeriodCycle, PeriodDayLog, PeriodTrackerRecord } from '../records/cycles';
import { checkIfAllSeveritySelected, daySymptoms, populateGeneralData, updatePastDateWiseData } from './symptoms';

/**
 * The end falls on the 9th of the start's month: slice(0, 8) keeps "2024-01-" of "2024-01-05" and
 * "09" is added, so a start after the 9th would need its own end in facts. The facts are spread
 * last and win, even where they set a field to undefined.
 */
const cycle = (start: string, facts: PeriodCycle = {}): PeriodCycle => ({
  periodStartDate: start,
  periodEndDate: `${start.slice(0, 8)}09`,
  cycleLength: 30,
  isActualPeriodStartDate: true,
  isActualPeriodEndDate: true,
  isActualCycleLength: true,
  ...facts,
});
/**
 * Spread into a cycle nobody marked. Without a true start flag, formatPeriodTrackerData doesn't
 * count it as open, so it can run only by coming first where no cycle is open.
 */
const expected = { isActualPeriodStartDate: false, isActualPeriodEndDate: false, isActualCycleLength: false };
/**
 * The future list defaults to empty and not to undefined, since formatPeriodTrackerData drops
 * every cycle when one of the two lists is missing.
 */
const set = (past: PeriodCycle[], current: PeriodCycle | null, future: PeriodCycle[] = []): PeriodTrackerRecord => ({
  pastPeriodCycles: past,
  currentPeriodCycle: current,
  futurePeriodCycles: future,
});
/**
 * Reduces a grouping to month and day, "2024-02-04" to "02-04", in the order past, running,
 * future. A missing running cycle becomes undefined, whether it was null or undefined.
 */
const starts = ({ pastPeriodCycles, currentPeriodCycle, futurePeriodCycles }: PeriodTrackerRecord) => [
  pastPeriodCycles?.map((one) => one.periodStartDate?.slice(5)),
  currentPeriodCycle?.periodStartDate?.slice(5),
  futurePeriodCycles?.map((one) => one.periodStartDate?.slice(5)),
];

/**
 * The four starts lie 30 days apart, matching the cycle length, so each cycle ends where the next
 * begins. January is complete; February alone is marked and still without an actual length, which
 * makes it the running one.
 */
const january = cycle('2024-01-05');
const february = cycle('2024-02-04', { isActualCycleLength: false });
const march = cycle('2024-03-05', expected);
const april = cycle('2024-04-04', expected);

// Where two cycles are open, the last in the list wins and not the latest date: February then
// January gives January, and February moves to the future. A cycle with the same start as the
// running one is neither before nor after it, so a duplicate falls out of both lists.
test.each([
  [
    'the open cycle, though the server is one further',
    set([january, february], march, [april]),
    [['01-05'], '02-04', ['03-05', '04-04']],
  ],
  ['the first, where none was marked', set([], march, [april]), [[], '03-05', ['04-04']]],
  [
    'the later of two in the order received',
    set([february], { ...january, isActualCycleLength: false }),
    [[], '01-05', ['02-04']],
  ],
  ['once what starts twice', set([february], february, [march]), [[], '02-04', ['03-05']]],
  ['nothing without past and present', set([], null, [april]), [[], undefined, []]],
  ['nothing without lists', { currentPeriodCycle: march }, [[], undefined, []]],
])('groups all around %s', (_, cycles, grouped) => {
  expect(starts(formatPeriodTrackerData(cycles))).toEqual(grouped);
});

// March runs from the 5th to the 9th with length 30. Both ends belong to the period, but neither
// to its midst. The 3rd of April is 29 days on and still inside the cycle; the 4th is 30 days on
// and is the next start.
test.each([
  ['2024-03-04', false, false, false],
  ['2024-03-05', true, false, false],
  ['2024-03-06', true, true, true],
  ['2024-03-09', true, false, true],
  ['2024-04-03', false, false, true],
  ['2024-04-04', false, false, false],
])('%s lies in the period, in its midst, in the cycle: %s, %s, %s', (day, period, midst, inside) => {
  expect([isPeriodDay(day, march), isPastPeriodDay(day, [march]), checkIfDateIsINCurrentCycle(march, day)]).toEqual([
    period,
    midst,
    inside,
  ]);
});

test('days are counted by the calendar, also when the clocks change', () => {
  // The clocks in New York go forward on the 10th of March, so local midnights would lie 167 hours
  // apart and round down to 6 days. Texts without a time are parsed as universal time, which gives
  // 7 whole days.
  expect(getDaysDiffDays('2024-03-04', '2024-03-11')).toBe(7);
  expect(getDaysDiffDays('2024-03-04', '2024-03-03')).toBe(-1);
});

const window = {
  ovulationDate: '2024-02-18',
  fertileWindowStartDate: '2024-02-13',
  fertileWindowEndDate: '2024-02-19',
};
const marked = set([january], { ...february, ...window }, [march]);

// The classes come in the key order of the record in dayClasses, so the order in these lists
// matters. The 18th lies within the fertile window, yet ovulation displaces "fertile". The 5th of
// March is "predicted" because its cycle stands in the future list.
test.each([
  ['2024-01-05', ['period']],
  ['2024-02-09', ['period']],
  ['2024-02-10', []],
  ['2024-02-13', ['fertile', 'intimate']],
  ['2024-02-18', ['ovulation', 'selected']],
  ['2024-02-19', ['fertile', 'today']],
  ['2024-03-05', ['predicted']],
])('%s is %j', (day, classes) => {
  // The second log has intimacy false, so the 10th must stay without a class: a log alone isn't
  // enough.
  const logs: PeriodDayLog[] = [
    { selectedDate: '2024-02-13', intimacy: true },
    { selectedDate: '2024-02-10', intimacy: false },
  ];
  const facts = { markedDates: marked, dateWiseHealthRange: logs, today: '2024-02-19', selectedDate: '2024-02-18' };
  expect(dayClasses(day, facts)).toEqual(classes);
});

const open = { isActualPeriodEndDate: false };
/**
 * Differs from open: undefined overrides the true that cycle() sets, so the end is neither
 * confirmed nor denied.
 */
const unknown = { isActualPeriodEndDate: undefined };
const around = (current: PeriodCycle | null, past: PeriodCycle[] = []) => set(past, current);
const endless = { ...january, ...open };

/** Rows that are offered, with their switches; what is hidden has none. */
test.each<[string, string, PeriodCycle | null, PeriodTrackerRecord, object]>([
  ['1 a past start', '2024-01-05', january, around(february, [january]), { start: true }],
  ['2 a past end', '2024-01-09', january, around(february, [january]), { end: true }],
  ['3 a past cycle without an end', '2024-01-20', endless, around(february, [endless]), { end: false }],
  ['4 another past day', '2024-01-20', january, around(february, [january]), { start: false }],
  ['5 no cycle', '2024-01-20', null, around(null), { start: false }],
  ['6 an expected cycle after an ended period', '2024-03-06', march, around(february), { start: false }],
  ['7 an expected cycle after an open period', '2024-03-06', march, around({ ...february, ...open }), { end: false }],
  ['8 the start', '2024-02-04', february, around(february), { start: true }],
  ['9 the end', '2024-02-09', february, around(february), { end: true }],
  ['10 between them', '2024-02-06', february, around(february), {}],
  ['11 the start of an open period', '2024-02-04', { ...february, ...open }, around(february), { start: true }],
  ['12 a later day of an open period', '2024-02-06', { ...february, ...open }, around(february), { end: false }],
  ['13 a day after an open period', '2024-02-20', { ...february, ...open }, around(february), { end: false }],
  ['14 a day after an ended period', '2024-02-20', february, around(february), { start: false }],
  [
    'and nothing new where the end is unknown',
    '2024-02-06',
    { ...february, ...unknown },
    around(february),
    { start: false, end: false },
  ],
])('offers the right row on %s', (_, day, current, all, offered) => {
  // Only a row that is shown adds its key, as spreading false adds nothing. An empty object
  // therefore means that neither row is offered, while false means a row that is offered but
  // switched off.
  const { startShown, startOn, endShown, endOn } = calculateToggle(firstRows, day, around(current), all);
  expect({ ...(startShown && { start: startOn }), ...(endShown && { end: endOn }) }).toEqual(offered);
});

// The fixed day is the 20th of February: that day itself can be marked, the day after can't. Two
// rows share the 7th of January and differ only in whether the period has an end, so the title
// carries the row's index.
test.each([
  ['2024-02-21', february, false],
  ['2024-02-20', february, true],
  ['2024-01-07', january, false],
  ['2024-01-07', endless, true],
])('%s can be marked: %#', (day, current, can) => {
  expect(canMark(day, '2024-02-20', around(current), around(february, [january]))).toBe(can);
});

// February starts on the 4th, so the 18th is 14 days on and still allowed, while the 19th is 15
// days on and refused.
test.each<[string, string, PeriodCycle, boolean]>([
  ['a longer period than usual', '2024-02-18', february, true],
  ['two weeks on', '2024-02-19', february, false],
  ['once the next period is due', '2024-03-06', march, false],
  ['in a past cycle', '2024-01-12', january, true],
])('the period that began last can end on the day: %s', (_, day, current, can) => {
  const period = periodToEnd(around(current), around({ ...february, ...open }, [january]));
  // March is only expected and has this flag false, so in its row the period found can't be the
  // cycle that was passed as current.
  expect(period?.isActualPeriodStartDate).toBe(true);
  expect(period && canEndOn(day, period)).toBe(can);
});

// The first day counts as Day 1, so the 17th, 13 days after the 4th, is Day 14. The 17th and 18th
// both lie in the fertile window and share the high chance, but ovulation takes the place of
// "Fertility".
test.each([
  ['2024-02-04', 'You are on', 'Day 1', '', 'Low chance of getting pregnant'],
  ['2024-02-17', 'You are on', 'Day 14', 'Fertility', 'High chance of getting pregnant'],
  ['2024-02-18', 'You are on', 'Day 15', 'Ovulation', 'High chance of getting pregnant'],
  ['2024-02-21', 'You are on', 'Day 18', '', 'Low chance of getting pregnant'],
])('the ring on %s', (day, above, number, below, chance) => {
  // One record serves as both the received and the regrouped set, because February already runs in
  // it and regrouping would change nothing.
  expect(ringTexts(day, '2024-02-20', marked, marked)).toEqual({ above, day: number, below });
  expect(calculateProgressText(day, marked.currentPeriodCycle)?.chance).toBe(chance);
});

test('what is expected, and what is not known', () => {
  // Here the two sets differ: March is current as received, while regrouping makes February the
  // running cycle and moves March and April to the future.
  const due = set([january, february], march, [april]);
  expect(ringTexts('2024-03-05', '2024-03-05', due, formatPeriodTrackerData(due))).toEqual({
    above: 'Period expected',
    day: 'Day 1',
    below: 'Toggle to\nstart period',
  });
  // The same day as above, but February's period has no confirmed end, so the invitation to start
  // a new one disappears.
  const unended = set([january, { ...february, ...open }], march, [april]);
  expect(ringTexts('2024-03-05', '2024-03-05', unended, formatPeriodTrackerData(unended)).below).toBe('');
  expect(ringTexts('2024-03-05', '2024-03-05', set([], null), set([], null))).toEqual({
    above: '',
    day: 'No Data',
    below: '',
  });
  expect(calculateProgressText('2024-03-05', null)).toBeUndefined();
  // A length of 14 isn't above AFTER_OVULATION, so plausibleCycle clears the ovulation and the
  // window. Otherwise the 4th, start and ovulation at once, would have a chance to show.
  const short = plausibleCycle({ ...february, ...window, ovulationDate: '2024-02-04', cycleLength: 14 });
  expect(calculateProgressText('2024-02-04', short)).toEqual({ headline: '' });
  // The last record has no cycle at all, so its 30 is a fallback. The 26 below shows that a length
  // that is there gets read.
  expect([due, set([], march), set([], null)].map(cycleLengthOf)).toEqual([30, 30, 30]);
  expect(cycleLengthOf(set([], { ...march, cycleLength: 26 }))).toBe(26);
  // Read as universal time, the 5th of May would be the evening of the 4th in this zone.
  expect(getFertileWindow('2024-05-05', '2024-05-10')).toBe('May 5th - May 10th');
});

test('a day is summed up', () => {
  const log: PeriodDayLog = {
    id: '1',
    bloodFlowType: 'HEAVY',
    vaginalDischarge: ['STICKY', 'EGG_WHITE'],
    intimacy: true,
    intimacyProtection: 'Protected',
    symptoms: { acne: 'MILD', bloating: null, pelvicPain: 'SEVERE', lowBackache: 'MILD', others: '' },
    moods: { others: 'Full of plans' },
    medicines: true,
    feelings: ' ',
  };
  // The symptoms keep the order of the log, not that of daySymptoms. The null severity, the empty
  // text and the blank feelings leave no trace.
  expect(showSymptomsAnswers(log).map(({ category, text }) => `${category}: ${text}`)).toEqual([
    'General: Flow type (Heavy), Vaginal discharge  (Sticky,Egg_white), Sexual activity (Protected)',
    'Symptoms: Acne, Pelvic Pain and Lower backache.',
    'Mood: Full of plans.',
    'Meds: Yes',
  ]);
  expect(countNonEmptyValues(log)).toBe(9);
  expect(showSymptomsAnswers({ id: '1', vaginalDischarge: '', intimacy: false, symptoms: null })).toEqual([]);
});

test('a stored log is ticked as it was; an emptied text of her own too', () => {
  const stored = { bloating: 'MILD', acne: null, others: '' };
  const ticked = updatePastDateWiseData(daySymptoms, stored);
  // Acne was stored as null and stays unticked. The empty text isn't null, so "Others" is ticked.
  expect(ticked.filter((entry) => entry.isSeveritySelected).map(({ text }) => text)).toEqual(['Bloating', 'Others']);
  expect(checkIfAllSeveritySelected(ticked)).toBe(true);
  expect(populateGeneralData(ticked)).toMatchObject({ bloating: 'MILD', acne: null, fatigue: null });
  // Bloating is still ticked but has lost its severity, which makes the check fail; "Others" is
  // exempt from it.
  expect(checkIfAllSeveritySelected(ticked.map((entry) => ({ ...entry, selectedSeverity: null })))).toBe(false);
});
