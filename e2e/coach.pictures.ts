/*
 * Hands photographAll a table of named screens for the coach's pages, each with a phone number and
 * mostly a way to walk there. Seven ways are crossed with three kinds of replies, and single
 * screens for long, refused or special cases follow. For those kinds, answers sets up routes on
 * the page before the way is walked, so the requests of that way meet the prepared replies.
 * Addresses without a prepared reply still go to the server.
 */
import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';

const INDIGO = '9000000101';
const [first, last] = ['Venkatanarasimharajuvaripeta', 'Lakshminarayanaswamy-Subramaniapillai'];
/**
 * Neither name contains a space, and the last name offers nothing but its hyphen as a place to
 * break. The first name must go on starting with "Venkata", because the way called details looks
 * for that.
 */
const long = {
  id: 'participant-asha',
  email: 'venkatanarasimharajuvaripeta.lakshminarayanaswamy@tavo.example',
  firstName: first,
  lastName: last,
  age: 48,
  mobile: '9000000200',
  programName: 'Yearly care plan, Monthly care plan, Plan for people with several conditions',
};
const member = {
  userId: long.id,
  userName: `${first} ${last}`,
  planId: 'yearly',
  subscribedPlan: long.programName,
  profilePicture: '',
};
/**
 * The title must begin with "Everybody": the ways to coach-edit-long and coach-broadcast-long find
 * their buttons by "Change Everybody" and "Write to Everybody".
 */
const list = { id: 'list', title: 'Everybody who walks after dinner, and some who would like to', createdAt: 0 };
const sent = (title: string, message: string, attachmentType = '') => ({
  broadcastDTOList: { title, createdAt: 0, message, attachmentType, attachmentURL: '/content/pictures/walk.jpg' },
  count: 12,
});

/**
 * The keys are parts of addresses, and the values are the whole JSON bodies. A kind replaces just
 * the addresses it lists, so under "empty" the counts, leaves and broadcast lists still come from
 * the server.
 */
const replies: Record<string, Record<string, unknown>> = {
  full: {
    'coach/dashboard/counts': {
      allPatientsCount: 1284,
      vitalsUpdatedCount: 972,
      criticalPatientsCount: 0,
      unreadChatCount: 118,
      activePatientCount: 1190,
    },
    'coach/dashboard/users': { content: [1, 2, 3, 4, 5].map((id) => ({ ...long, id })) },
    'internal/navigator/': { patients: [1, 2, 3].map((id) => ({ ...long, id })) },
    'subscription_v2/block/': [1, 2, 3].map((id) => ({
      id,
      startTime: '2026-12-17T12:08:00.000Z',
      endTime: '2027-01-08T03:30:00.000Z',
      reason: id === 2 ? '' : 'My sister’s wedding in Thiruvananthapuram, and the journey there and back',
    })),
    'chat_v2/broadcastLists/': [
      { broadcastDTOList: list, count: 12 },
      { broadcastDTOList: { ...list, id: 'nameless', title: '' }, count: 1 },
    ],
    'chat_v2/broadcastUsers/': ['yearly', 'monthly', 'weekly'].map((planId) => ({ ...member, planId })),
    'chat_v2/returnBroadcastMessages/': [
      sent(list.title, 'Good morning <customer name>! '.repeat(6), 'img'),
      sent('', 'Short\nand on\nthree lines'),
    ],
  },
  empty: {
    'coach/dashboard/users': { content: [] },
    'internal/navigator/': { patients: [] },
    'chat_v2/broadcastUsers/': [],
  },
};

/** Answers in place of the server: with much and long, with nothing, or not at all. */
const answers = async (page: Page, kind: 'full' | 'empty' | 'failed') => {
  // "failed" has no replies of its own and falls back to the addresses of "full"; their JSON is
  // then ignored and a 500 sent instead.
  for (const [address, json] of Object.entries(replies[kind] ?? replies.full ?? {})) {
    await page.route(`**/${address}**`, (route) =>
      kind === 'failed' ? route.fulfill({ status: 500, body: 'Out of order' }) : route.fulfill({ json }),
    );
  }
};

const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
/**
 * The tiles count anew when one comes back to them, so this detour makes the dashboard ask again
 * once the routes are in place.
 */
const home: Way = async (page) => {
  await tab(page, /^Chat/);
  await tab(page, /^Dashboard/);
};
const broadcast: Way = async (page) => {
  await tab(page, /^Chat/);
  await press('Write to many')(page);
};
/**
 * The ways run strictly in the order given, each awaited before the next, and the result is a Way
 * again and can be nested. Whatever sets up routes therefore has to come first.
 */
const after =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) await way(page);
  };

const pages: Record<string, Way> = {
  home,
  patients: after(home, press(/^All Patients/)),
  navigator: press(/^Health Navigator/),
  leave: press(/^Navigator Leave/),
  lists: after(broadcast, press('Add users')),
  filter: after(broadcast, press('Add users', 'Add users without list ')),
  recent: after(broadcast, press('Recent')),
};

/**
 * Three kinds times seven pages give 21 screens, named from coach-home-full to
 * coach-recent-failed.
 */
const screens = (['full', 'empty', 'failed'] as const).flatMap((kind) =>
  Object.entries(pages).map(([name, way]): [string, Screen] => [
    `coach-${name}-${kind}`,
    { mobile: people.coach, way: after((page) => answers(page, kind), way) },
  ]),
);

/**
 * One pattern serves three lists: Asha for the usual coach, Isha for the other one, and Venkata…
 * when the long replies are in place.
 */
const details = after(home, press(/^All Patients/, /^(?:Asha|Isha|Venkata)/));
const lifePlan = press(/^Health Navigator/, 'Choose your participant', /^(?:Asha|Isha)/, 'Get Lifeplan');

photographAll({
  ...Object.fromEntries(screens),
  'coach-home': { mobile: people.coach },
  'coach-patient': { mobile: people.coach, way: details },
  'coach-patient-long': { mobile: people.coach, way: after((page) => answers(page, 'full'), details) },
  'coach-patient-failed': {
    mobile: people.coach,
    way: after((page) => page.route('**/profile/asha**', (route) => route.fulfill({ status: 403 })), details),
  },
  'coach-patient-medicines': { mobile: people.coach, way: after(details, press('Medication')) },
  'coach-lifeplan': { mobile: people.coach, way: lifePlan },
  'coach-lifeplan-none': {
    mobile: people.coach,
    way: press(/^Health Navigator/, 'Choose your participant', /^Kiran/, 'Get Lifeplan'),
  },
  'coach-leave-form': { mobile: people.coach, way: press(/^Navigator Leave/, 'Add New') },
  'coach-edit-long': {
    mobile: people.coach,
    way: after((page) => answers(page, 'full'), broadcast, press('Add users', /^Change Everybody/)),
  },
  'coach-broadcast-long': {
    mobile: people.coach,
    way: after((page) => answers(page, 'full'), broadcast, press('Add users', /^Write to Everybody/)),
  },
  'coach-recent-open': {
    mobile: people.coach,
    way: after((page) => answers(page, 'full'), broadcast, press('Recent', 'View more')),
  },
  'coach-indigo-home': { mobile: INDIGO },
  'coach-indigo-patient': { mobile: INDIGO, way: details },
  'coach-indigo-lifeplan': { mobile: INDIGO, way: lifePlan },
  'coach-indigo-leave': { mobile: INDIGO, way: press(/^Navigator Leave/, 'Add New') },
  'coach-indigo-broadcast': { mobile: INDIGO, way: broadcast },
  'coach-indigo-lists': { mobile: INDIGO, way: after(broadcast, press('Add users', 'Create new list')) },
  'coach-indigo-recent': { mobile: INDIGO, way: after(broadcast, press('Recent')) },
});
