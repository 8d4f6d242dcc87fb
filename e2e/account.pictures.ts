import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press, then } from './photographAll';

const [isha, grace, kavya, hema] = ['9000000202', '9000000205', '9000000206', '9000000302'];

const wait = (text: string | RegExp) => (page: Page) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name }).filter({ visible: true });
const type = (name: string | RegExp, text: string) => (page: Page) => field(page, name).fill(text);
const toTheEnd = (text: string | RegExp) => (page: Page) =>
  page.getByText(text).filter({ visible: true }).last().scrollIntoViewIfNeeded();
const choose = (name: RegExp, choice: string) => async (page: Page) => {
  await page.getByRole('combobox', { name }).click();
  await page.getByRole('radio', { name: choice }).click();
};

const profile = then(press(/^Profile/), wait('Reward'));
const account = then(profile, press('Account Management'));
const ending = (kind: RegExp) => then(account, press('Manage Account', kind));
const personal = then(profile, press('Personal Information', 'Edit Personal Information'));
const caretaker = then(profile, press('Caretaker Information', 'Edit Caretaker Information'));
const help = then(profile, press('Help & Support'));
const longName = then(
  personal,
  type('First Name', 'Venkatanarasimharajuvaripeta'),
  type('Middle Name', 'Lakshmi Annapurna'),
  type('Last Name', 'Subrahmanyam-Thiruvenkatachari'),
  press('Save'),
  wait('Reward'),
);

const steps = press(/^Details/);
const board = then(press(/^Leaderboard/), wait('You'));
const registration = then(press(/^Register/), wait('Registration Form'));
const answered = then(
  registration,
  choose(/^Preferred day/, 'Tuesday'),
  choose(/^Can we share/, 'No'),
  choose(/^How did you hear/, 'health Coach'),
  choose(/^Your coach/, 'Anita Joseph'),
);
const registered = then(answered, press('Submit'), wait('Registration Successful'));

photographAll({
  profile: { mobile: people.asha, way: profile },
  'profile-end': { mobile: people.asha, way: then(profile, toTheEnd('FAQ')) },
  'profile-personal': { mobile: people.asha, way: then(profile, press('Personal Information')) },
  'profile-baseline': { mobile: people.asha, way: then(profile, press('Baseline Health Metrics')) },
  'profile-caretaker': { mobile: people.asha, way: then(profile, press('Caretaker Information')) },
  'profile-indigo': { mobile: isha, way: profile },
  'profile-pounds': { mobile: grace, way: then(profile, press('Baseline Health Metrics')) },
  'profile-coach': { mobile: people.coach, way: then(profile, press('Personal Information')) },
  'profile-without-plan': { mobile: people.withoutPlan, way: then(profile, press('Baseline Health Metrics')) },
  'profile-long-name': { mobile: people.asha, way: longName },
  'profile-picture': { mobile: people.asha, way: then(profile, press('Change your picture')) },
  'personal-information': { mobile: people.asha, way: personal },
  'personal-information-problem': {
    mobile: people.asha,
    way: then(personal, type('Mobile', '12345'), press('Save')),
  },
  'caretaker-information': {
    mobile: people.asha,
    way: then(caretaker, type('Email', 'nobody'), type('Mobile', '123'), press('Save')),
  },
  'caretaker-information-indigo': { mobile: isha, way: caretaker },
  'account-menu': { mobile: people.asha, way: account },
  'account-password': { mobile: people.asha, way: then(account, press('Change Password', 'Change Password')) },
  'account-manage': { mobile: people.asha, way: then(account, press('Manage Account')) },
  'account-suspend': { mobile: people.asha, way: ending(/^Suspend my account/) },
  'account-delete': { mobile: people.asha, way: ending(/^Delete my account/) },
  'account-deleted': {
    mobile: people.asha,
    way: then(ending(/^Delete my account/), press('Proceed to delete account'), wait(/sorry to see you go/)),
  },
  'account-restore': { mobile: hema },
  'account-restore-no': { mobile: hema, way: press('No') },
  help: { mobile: people.asha, way: then(help, press('Contact Us')) },
  'help-empty': {
    mobile: people.asha,
    way: then(help, press('Contact Us'), type('Email ID', ''), press('Submit')),
  },
  'help-end': { mobile: people.asha, way: then(help, press('Contact Us'), toTheEnd('Email ID:')) },
  'help-feedback': { mobile: people.asha, way: then(help, press('Feedback')) },
  'help-thanks': {
    mobile: people.asha,
    way: then(help, press('Feedback'), type('Your feedback', 'Very good'), press('Submit Feedback')),
  },
  faq: { mobile: people.asha, way: then(profile, press('FAQ'), wait("FAQ's")) },
  'faq-open': {
    mobile: people.asha,
    way: then(profile, press('FAQ', 'Getting started')),
  },
  referral: { mobile: people.asha, way: then(profile, press('Reward'), wait('Refer now')) },
  'referral-history': {
    mobile: people.asha,
    way: then(profile, press('Reward'), wait('History:-'), toTheEnd(/^Benefit/)),
  },
  'referral-sharing': { mobile: isha, way: then(profile, press('Reward', 'Refer now')) },

  'challenge-cards': { mobile: people.asha, way: (page) => page.getByText('Steps together').scrollIntoViewIfNeeded() },
  'challenge-cards-running': {
    mobile: people.asha,
    way: (page) => page.getByText('Monsoon walk').scrollIntoViewIfNeeded(),
  },
  'challenge-cards-weight': {
    mobile: kavya,
    way: (page) => page.getByText('Lighter together').scrollIntoViewIfNeeded(),
  },
  'challenge-cards-food': {
    mobile: isha,
    way: (page) => page.getByText('The colourful plate').scrollIntoViewIfNeeded(),
  },
  'challenge-steps': { mobile: people.asha, way: steps },
  'challenge-questions': {
    mobile: people.asha,
    way: then(steps, press('FAQ', /What if I miss a day/)),
  },
  'challenge-targets': {
    mobile: people.asha,
    way: then(steps, (page) => page.getByRole('link', { name: 'Daily targets' }).first().click()),
  },
  'challenge-joined': { mobile: people.asha, way: then(steps, press('Join the challenge')) },
  'challenge-board': { mobile: people.asha, way: board },
  'challenge-stats': { mobile: people.asha, way: then(board, press(/^1, /)) },
  'challenge-stats-own': {
    mobile: people.asha,
    way: then(
      board,
      async (page) => {
        await page.mouse.move(150, 450);
        // Its last rows are drawn when they come near.
        for (let turn = 0; turn < 12; turn++) {
          await page.mouse.wheel(0, 600);
          await page.waitForTimeout(150);
        }
      },
      press(/Asha Raman/),
    ),
  },
  'challenge-food': { mobile: isha, way: press(/^Know more/) },
  'challenge-registration': { mobile: kavya, way: registration },
  'challenge-registration-incomplete': { mobile: kavya, way: then(registration, press('Submit')) },
  'challenge-registration-done': { mobile: kavya, way: registered },
  'challenge-weight-board': {
    mobile: kavya,
    way: then(registered, press('Back to Home'), board),
  },
  'challenge-weight': { mobile: kavya, way: then(registered, press('Back to Home'), press(/^Details/)) },
  quiz: { mobile: people.asha, way: press('Question of the week') },
});
