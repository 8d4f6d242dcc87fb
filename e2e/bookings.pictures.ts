import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Way } from './photographAll';

const chats: Way = (page) => page.getByRole('tab', { name: /^Chat/ }).click();
const then =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) await way(page);
  };
const pick =
  (name: string): Way =>
  (page) =>
    page.getByRole('radio', { name }).filter({ visible: true }).first().click();

const times = then(press('Book an appointment', 'Continue booking'), pick('11:00 AM - 11:30 AM'));
const session: Way = (page) =>
  page
    .getByText(/^\S+ \| /)
    .first()
    .click();
const services = then(chats, press('Book an appointment'));

photographAll({
  'coach-times': { mobile: people.asha, way: times },
  'coach-cart': { mobile: people.asha, way: then(times, press('Book appointment')) },
  'session-details': { mobile: people.asha, way: then(chats, session) },
  'session-details-coach': { mobile: people.coach, way: then(chats, session) },
  'session-cancelling': { mobile: people.coach, way: then(chats, session, press('Cancel appointment')) },
  'session-moving': { mobile: people.asha, way: then(chats, session, press('Reschedule')) },
  'appointment-history': { mobile: people.asha, way: then(chats, press('See More')) },
  'clinic-services': { mobile: people.asha, way: services },
  'clinic-services-indigo': { mobile: '9000000202', way: services },
  'clinic-times': { mobile: people.asha, way: then(services, press('Diabetes review')) },
});
