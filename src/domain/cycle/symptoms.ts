import type { PeriodDayLog, Severities, Severity } from '../records/cycles';

export type SymptomImage =
  | 'abdominalCrampsImage'
  | 'pelvicPainImage'
  | 'lowBackacheImage'
  | 'acneImage'
  | 'bloatingImage'
  | 'breastTendernessImage'
  | 'cravingsImage'
  | 'fatiqueImage'
  | 'othersImage'
  | 'crankyImage'
  | 'lazyImage'
  | 'stressedImage'
  | 'anxiousImage'
  | 'angryImage'
  | 'emotionalImage';

/** A symptom or mood that can be ticked, with how severe it is. */
export interface SymptomEntry {
  text: string;
  image: SymptomImage;
  /** Whether it is ticked. */
  isSeveritySelected: boolean;
  /** "others" takes words in place of a severity. */
  category: 'symptoms' | 'moods' | 'others';
  selectedSeverity: Severity | null;
  /** Under which name a record keeps it. */
  field: string;
}

type Row = [text: string, image: SymptomImage, field: string];

const entriesOf = (category: SymptomEntry['category'], rows: Row[]): SymptomEntry[] =>
  rows.map(([text, image, field]) => ({
    text,
    image,
    isSeveritySelected: false,
    category,
    selectedSeverity: null,
    field,
  }));

const others = entriesOf('others', [['Others', 'othersImage', 'others']]);

/** Asked once, for what a person regularly has. */
export const symptomsData = entriesOf('symptoms', [
  ['Abdominal cramps', 'abdominalCrampsImage', 'abdominalCramp'],
  ['Pelvic pain', 'pelvicPainImage', 'pelvicPain'],
  ['Low backache', 'lowBackacheImage', 'lowBackache'],
  ['Acne', 'acneImage', 'acne'],
  ['Bloating', 'bloatingImage', 'bloating'],
  ['Breast Tenderness', 'breastTendernessImage', 'breastTenderness'],
  ['Cravings', 'cravingsImage', 'cravings'],
  ['Fatigue', 'fatiqueImage', 'fatigue'],
]);

/** Asked of a single day. */
export const daySymptoms = [
  ...entriesOf('symptoms', [
    ['Abdominal Cramps', 'abdominalCrampsImage', 'abdominalCramp'],
    ['Pelvic pain', 'pelvicPainImage', 'pelvicPain'],
    ['Lower backache', 'lowBackacheImage', 'lowBackache'],
    ['Acne', 'acneImage', 'acne'],
    ['Bloating', 'bloatingImage', 'bloating'],
    ['Breast tenderness', 'breastTendernessImage', 'breastTenderness'],
    ['Cravings', 'cravingsImage', 'cravings'],
    ['Fatigue', 'fatiqueImage', 'fatigue'],
  ]),
  ...others,
];

export const dayMoods = [
  ...entriesOf('moods', [
    ['Cranky', 'crankyImage', 'cranky'],
    ['Lazy', 'lazyImage', 'lazy'],
    ['Stressed', 'stressedImage', 'stressed'],
    ['Anxious', 'anxiousImage', 'anxious'],
    ['Angry', 'angryImage', 'angry'],
    ['Emotional', 'emotionalImage', 'emotional'],
  ]),
  ...others,
];

export const severities: readonly (readonly [Severity, string])[] = [
  ['MILD', 'Mild'],
  ['MODERATE', 'Moderate'],
  ['SEVERE', 'Severe'],
];

/** The severities of a list as a record keeps them; words of one's own have their place apart. */
export const populateGeneralData = (entries: readonly SymptomEntry[]): Severities =>
  Object.fromEntries(
    entries
      .filter(({ category }) => category !== 'others')
      .map(({ field, selectedSeverity }) => [field, selectedSeverity]),
  );

/** The list with what was stored ticked. An emptied text of one's own counts as ticked. */
export const updatePastDateWiseData = (entries: readonly SymptomEntry[], stored: Severities | null | undefined) =>
  entries.map((entry): SymptomEntry => {
    const value = stored?.[entry.field] ?? null;
    if (entry.category === 'others') return { ...entry, isSeveritySelected: value !== null };
    const severity = severities.find(([name]) => name === value)?.[0];
    return severity ? { ...entry, isSeveritySelected: true, selectedSeverity: severity } : entry;
  });

export const checkIfAllSeveritySelected = (entries: readonly SymptomEntry[]) =>
  !entries.some(
    ({ isSeveritySelected, category, selectedSeverity }) =>
      isSeveritySelected && category !== 'others' && selectedSeverity === null,
  );

/** The log of a day about which nothing is noted yet. */
export const blankDayLog = (): PeriodDayLog => ({
  bloodFlowType: null,
  vaginalDischarge: [],
  intimacy: false,
  intimacyProtection: null,
  medicines: false,
  feelings: null,
  symptoms: { ...populateGeneralData(daySymptoms), others: null },
  moods: { ...populateGeneralData(dayMoods), others: null },
});
