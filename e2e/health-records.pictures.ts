import type { Page } from '@playwright/test';
import { people } from './harness';
import { openedBy } from './openedBy';
import { photographAll, press, then } from './photographAll';
import type { Screen, Way } from './photographAll';

const asha = people.asha;
const indigo = '9000000202';
const american = '9000000205';
const withCycles = '9000000207';
const withoutOwnPlan = '9000000208';

const type =
  (name: string, text: string): Way =>
  (page) =>
    page.getByRole('textbox', { name }).filter({ visible: true }).fill(text);
const byMessage =
  (kind: string, name?: string): Way =>
  (page: Page) =>
    openedBy(page, kind, name);
const choose =
  (source: string, file: string): Way =>
  async (page) => {
    const chooser = page.waitForEvent('filechooser');
    await press(source)(page);
    await (await chooser).setFiles(file);
  };

const test = (label: string) => press('Enter Health Data', label);
const locker = then(byMessage('report'), press('View Records'));

const screens: Record<string, Screen> = {
  'self-tests': { mobile: asha, way: press('Enter Health Data') },
  'self-tests-indigo': { mobile: indigo, way: press('Enter Health Data') },
  'self-tests-faded': { mobile: withoutOwnPlan, way: press('Enter Health Data') },
  'reading-glucose': {
    mobile: asha,
    way: then(test('Glucose Levels'), type('Blood Glucose', '65'), press('Add Remarks', 'Submit')),
  },
  'reading-faded': { mobile: withoutOwnPlan, way: byMessage('selftest', 'blood_glucose') },
  'reading-pressure': {
    mobile: asha,
    way: then(test('Blood Pressure'), type('Systolic', '12-'), type('Diastolic', '131')),
  },
  'reading-weight': { mobile: american, way: then(test('Body Weight'), press('Submit')) },
  'reading-single': { mobile: indigo, way: then(test('HbA1c'), type('HbA1c', '15.1')) },
  'reading-time': { mobile: asha, way: then(test('SpO2'), press(/^Time of the test/)) },
  'reading-confirmation': { mobile: asha, way: then(test('Heart Rate'), type('Heart Rate', '72'), press('Submit')) },
  'reading-weight-goal': {
    mobile: asha,
    way: then(test('Body Weight'), type('Body Weight', '71.4'), press('Submit', 'Confirm')),
  },
  'records-upload': { mobile: asha, way: byMessage('report') },
  'records-upload-indigo': { mobile: indigo, way: byMessage('report') },
  'records-upload-faded': { mobile: withoutOwnPlan, way: byMessage('report') },
  'records-upload-sources': { mobile: asha, way: then(byMessage('report'), press('Upload Reports')) },
  'records-upload-picture': {
    mobile: asha,
    way: then(
      byMessage('report'),
      press('Upload Prescription'),
      choose('Choose from Gallery', 'server/content/records/prescription.jpg'),
    ),
  },
  'records-locker': { mobile: asha, way: locker },
  'records-locker-empty': { mobile: indigo, way: locker },
  'records-locker-deletion': {
    mobile: asha,
    way: then(locker, (page) => page.getByRole('checkbox', { name: /Discharge summary/ }).click(), press('Delete')),
  },
  'records-pdf': { mobile: asha, way: then(locker, press(/^Yearly health check/)) },
  'records-picture': { mobile: asha, way: then(locker, press(/^Blood test/)) },
  'reports-by-mail': { mobile: withCycles, way: byMessage('myreports') },
  'reports-by-mail-sent': { mobile: asha, way: then(byMessage('myreports'), press('Send Report')) },
};

photographAll(screens);
