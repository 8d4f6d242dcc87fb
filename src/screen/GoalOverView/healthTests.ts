/** The health tests in the order of their tabs, with the names by which other pages ask for them. */
export const healthTests = [
  { label: 'Weight', testName: 'weight', event: 'Goal_Overview_Health_Data_Weight_clicked' },
  { label: 'Blood Sugar', testName: 'blood glucose', event: 'Goal_Overview_Health_Data_Blood_Glucose_clicked' },
  { label: 'Blood Pressure', testName: 'blood pressure', event: 'Goal_Overview_Health_Data_Blood_Pressure_clicked' },
  { label: 'HbA1c', testName: 'hbA1c' },
  { label: 'SpO2', testName: 'spO2' },
  { label: 'LDL', testName: 'ldl' },
  { label: 'Heart Rate', testName: 'heartRate' },
  { label: 'Waist Size', testName: 'waistSize' },
] as const satisfies readonly { label: string; testName: string; event?: string }[];

export type HealthTest = (typeof healthTests)[number]['label'];

/** These two are measured a few times a year: a table shows the year. */
export const isYearly = (test: HealthTest): test is 'HbA1c' | 'LDL' => test === 'HbA1c' || test === 'LDL';

export const testNamed = (name: string | undefined): HealthTest =>
  healthTests.find(({ testName }) => testName === name)?.label ?? 'Weight';
