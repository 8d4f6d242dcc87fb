import { people } from './harness';
import { openedBy } from './openedBy';
import { photographAll, press, then } from './photographAll';
import type { Screen, Way } from './photographAll';

const INDIGO = '9000000202';
const WITH_LAB_TEST = '9000000206';

const chats: Way = (page) => page.getByRole('tab', { name: /^Chat/ }).click();
const pick =
  (name: string | RegExp): Way =>
  (page) =>
    page.getByRole('radio', { name, disabled: false }).filter({ visible: true }).first().click();
const fill =
  (name: string, text: string): Way =>
  (page) =>
    page.getByRole('textbox', { name, exact: true }).fill(text);
/** Tomorrow at a clinic, or the day after where that is a Sunday. */
const openDay: Way = (page) =>
  page
    .getByRole('radio', { name: /^\d\d-\d\d-\d{4}$/ })
    .filter({ visible: true })
    .nth(new Date(Date.now() + 19_800_000).getUTCDay() === 6 ? 2 : 1)
    .click();
const anyTime = pick(/[AP]M - /);
const session: Way = (page) =>
  page
    .getByText(/^\S+ \| /)
    .first()
    .click();

const long: [RegExp, string][] = [
  [/Meera Krishnan|Anita Joseph|Asha Raman/g, 'Dr. Venkatanarasimharajuvaripeta Subrahmanyeswari Krishnamoorthy'],
  [/Diabetes review/g, 'Diabetes review with a look at the feet and advice about food'],
  [/"(Adyar|Velachery)"/g, '"Thiruvananthapuram Medical College Junction"'],
];

/** People, services and clinics get very long names. */
const withLongNames: Way = async (page) => {
  await page.route(/_v2\/|openmrs|chat/, async (route) => {
    if (route.request().resourceType() !== 'fetch') return route.fallback();
    const response = await route.fetch();
    const body = long.reduce((text, [name, longer]) => text.replace(name, longer), await response.text());
    return route.fulfill({ response, body });
  });
  await page.reload();
};

/** From the free times of a coach to the session that is booked, and on to moving it. */
const withCoach = (mobile: string, mark = '', before: Way[] = []): Record<string, Screen> => ({
  [`coach-times${mark}`]: {
    mobile,
    way: then(...before, press(/^Book an appointment/, 'Continue booking'), anyTime),
    next: {
      [`coach-cart${mark}`]: press('Book appointment'),
      [`coach-booked${mark}`]: press('Confirm Appointment', 'Proceed'),
      [`session-details${mark}`]: then(press('Done!'), chats, session),
      [`session-moving${mark}`]: then(press('Reschedule'), anyTime),
    },
  },
});

const atClinic = (mobile: string, mark = '', before: Way[] = []): Record<string, Screen> => ({
  [`clinic-services${mark}`]: {
    mobile,
    way: then(...before, chats, press(/^Book an appointment/)),
    next: {
      [`clinic-times${mark}`]: press(/^Diabetes review/),
      [`clinic-cart${mark}`]: then(openDay, anyTime, press('Book appointment')),
      [`clinic-booked${mark}`]: press('Confirm Appointment', 'Proceed', 'OK'),
    },
  },
});

const labTest: Way = (page) => openedBy(page, 'healthassessments').then(() => press(/Lab Test/)(page));
const forLab = (mobile: string, mark = ''): Record<string, Screen> => ({
  [`lab-person${mark}`]: {
    mobile,
    way: labTest,
    next: {
      [`lab-choice${mark}`]: then(fill('Alternate Contact No.', '9876543210'), press('Next', /Lab Test/)),
      [`lab-no-service${mark}`]: then(
        press('Home Collection'),
        fill('Pincode*', '999999'),
        press('Check Serviceability'),
      ),
      [`lab-address${mark}`]: then(
        press('Close'),
        fill('Pincode*', '600001'),
        press('Check Serviceability'),
        fill('Address Line 1*', '1 Beach Road'),
      ),
      [`lab-times${mark}`]: then(press('Next'), anyTime),
      [`lab-calendar${mark}`]: press(/choose another day/),
      [`lab-booked${mark}`]: press('Close', 'Next'),
    },
  },
});

photographAll({
  ...withCoach(people.asha),
  ...withCoach(INDIGO, '-indigo', [withLongNames]),
  ...atClinic(people.asha),
  ...atClinic(INDIGO, '-indigo', [withLongNames]),
  ...forLab(people.asha),
  ...forLab(INDIGO, '-indigo'),
  'lab-booking': {
    mobile: WITH_LAB_TEST,
    way: then(labTest, press('See more booking details')),
    next: { 'lab-cancelling': press('Cancel Booking') },
  },
  'session-details-coach': {
    mobile: people.coach,
    way: then(withLongNames, chats, session),
    next: { 'session-cancelling': then(press('Cancel appointment'), pick('Other')) },
  },
  'appointment-history': {
    mobile: people.asha,
    way: then(withLongNames, chats, press('See More')),
    next: { 'appointment-details': (page) => page.getByText(/^Diabetes review/).click() },
  },
  'times-failed': {
    mobile: people.asha,
    way: then(
      (page) => page.route(/\/slots\/|openmrs|slotHistory\/all/, (route) => route.abort()),
      press(/^Book an appointment/, 'Continue booking'),
    ),
    next: {
      'clinic-failed': then(press('Back'), chats, press(/^Book an appointment/)),
      'history-failed': then(press('Back', 'See More')),
    },
  },
});
