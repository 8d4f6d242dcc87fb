import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';

const screens: Record<string, Screen> = {
  dashboard: { mobile: people.asha },
  'dashboard-menu': { mobile: people.asha, way: press('Quick entries') },
  'dashboard-add-food': { mobile: people.asha, way: press('Add Food Item', 'Track via Text') },
  'dashboard-without-plan': { mobile: people.withoutPlan },
  'dashboard-indigo': { mobile: '9000000202' },
  'dashboard-pounds': { mobile: '9000000205' },
  progress: { mobile: people.asha, way: press('Progress', 'Got it') },
  'progress-month': { mobile: people.asha, way: press('Progress', 'Got it', 'Present Month to Date') },
  'daily-plan': { mobile: people.asha, way: press('Daily plan') },
  'daily-plan-cards': { mobile: people.asha, way: press('Daily plan', /^Show the/) },
  'daily-plan-pick-a-day': { mobile: people.asha, way: press('Daily plan', 'Pick another day') },
  medicines: { mobile: people.asha, way: press('Quick entries', 'Medicines') },
  'medicines-add': { mobile: people.asha, way: press('Quick entries', 'Medicines', 'Add a medicine') },
  'medicines-change': { mobile: people.asha, way: press('Quick entries', 'Medicines', /^Change Telmisartan/) },
  'end-of-day': { mobile: people.asha, way: press('Update Health Summary') },
  coach: { mobile: people.coach },
  consent: { mobile: '9000000203' },
  'not-eligible': { mobile: '9000000409' },
  recovering: { mobile: '9000000422' },
  'no-connection': { mobile: '9000000400' },
  'plan-not-loaded': { mobile: '9000000500' },
  'signed-up-otherwise': { mobile: '9000000508' },
  landing: { mobile: '9000000403', way: press('Back') },
  'partner-number': { mobile: '9100000403', way: press('Back', 'Start a holistic program') },
  'partner-enquiries': {
    mobile: '9100000403',
    way: async (page) => {
      await press('Back', 'Start a holistic program')(page);
      await page.getByRole('textbox').fill('9100000403');
      await page.getByRole('button', { name: 'Next' }).click();
    },
  },
  'policy-page': {
    mobile: '9000000203',
    way: (page) => page.getByRole('link', { name: 'Privacy Policy' }).first().click(),
  },
  'end-of-day-open': {
    mobile: people.asha,
    way: async (page) => {
      await press('Update Health Summary')(page);
      await page.getByText('Enter your medicine intake.').click();
    },
  },
  'end-of-day-locked': {
    mobile: '9000000206',
    way: async (page) => {
      await press('Update Health Summary')(page);
      await page.getByText('Track your sleep time.').click();
    },
  },
  'dashboard-cycle': { mobile: '9000000207' },
};

const starts: Record<string, Way> = {
  'start-location': async () => undefined,
  'start-city': press('No thanks'),
  'start-sign-in': press('No thanks', /Chennai/),
  'start-register': press('No thanks', /Chennai/, 'Create an account'),
  'start-forgot-password': press('No thanks', /Chennai/, 'Create an account', 'Forgot your password?'),
  'start-new-code': async (page) => {
    await press('No thanks', /Chennai/, 'Create an account', 'Forgot your password?')(page);
    await page.getByRole('textbox').fill('asha@tavo.example');
    await press('Send OTP', 'Resend OTP')(page);
  },
  'start-outside-india': press('I am located outside India'),
};

photographAll(screens, starts);
