import { randomUUID } from 'node:crypto';
import { selfTestNamed, type SelfTestName } from '@/domain/readings/selfTests';
import type { CoachPatient, NavigatorLeaveEntry } from '@/services/records';
import type { Window } from '@/domain/time/dateWindows';
import { participantsOf } from '../care';
import { unreadOf } from '../conversations';
import { DAY } from '../days';
import type { Person } from '../people';
import { profileOf } from '../profile';
import { Refusal } from '../refusal';
import { done, parameter, personIn, query, recordIn, type Service } from '../service';
import { subscriptionsOf } from '../subscriptions';
import { entriesIn } from '../timeline';

const MOST = 1000;

/** What a person has measured within the last day: the test and its values, as the form for it has them. */
function freshReadings({ history }: Person): [SelfTestName, number[]][] {
  const lastDay: Window = [Date.now() - DAY + 1, Date.now()];
  const single = (name: SelfTestName, list: readonly { time?: string | number; reading?: number | string | null }[]) =>
    entriesIn(list, lastDay).map(({ reading }): [SelfTestName, number[]] => [name, [Number(reading)]]);
  return [
    ...single('blood glucose', history.glucose),
    ...single('weight', history.weight),
    ...single('hbA1c', history.hbA1c),
    ...single('spO2', history.spO2),
    ...single('ldl', history.ldl),
    ...single('heartRate', history.heartRate),
    ...single('waistSize', history.waist),
    ...entriesIn(history.pressure, lastDay).map(({ systolic, diastolic }): [SelfTestName, number[]] => [
      'blood pressure',
      [Number(systolic), Number(diastolic)],
    ]),
  ];
}

/** Whether the form for readings would warn of one of these values. */
const isWorrying = ([test, values]: [SelfTestName, number[]]) =>
  selfTestNamed(test).fields.some(({ bounds: [low, high] }, place) => {
    const value = values[place] ?? NaN;
    return value < low || value > high;
  });

const groups = ['allPatients', 'hasUpdatedVitals', 'isCritical', 'isActive'] as const;

/** To which groups of a coach's participants somebody belongs; each tile counts what its list shows. */
function groupsOf(person: Person): Record<(typeof groups)[number], boolean> {
  const readings = freshReadings(person);
  return {
    allPatients: true,
    hasUpdatedVitals: readings.length > 0,
    isCritical: readings.some(isWorrying),
    isActive: subscriptionsOf(person).some(({ isActive }) => isActive),
  };
}

const patientOf = (person: Person): CoachPatient => {
  const { id, email, firstName, lastName, age, mobile, profilePictureURL } = profileOf(person);
  const programName = subscriptionsOf(person)
    .map(({ planName }) => planName)
    .join(', ');
  return { id, email, firstName, lastName, age, mobile, programName, profilePictureURL };
};

/** The numbers on a coach's first page, and the people behind them. */
export const coachLists: Service = (app, { world }) => {
  app.get('/coach/dashboard/counts', (request) => {
    const coach = world.get(query(request, 'expertId'));
    const people = participantsOf(world, coach).map(groupsOf);
    const count = (group: (typeof groups)[number]) => people.filter((person) => person[group]).length;
    return {
      allPatientsCount: count('allPatients'),
      vitalsUpdatedCount: count('hasUpdatedVitals'),
      criticalPatientsCount: count('isCritical'),
      unreadChatCount: unreadOf(world, coach).filter((unread) => unread > 0).length,
      activePatientCount: count('isActive'),
    };
  });
  app.get('/coach/dashboard/users', (request) => {
    const group = groups.find((name) => query(request, name) === 'true');
    if (!group) throw new Refusal(400, 'There is no such list.');
    const size = query(request, 'size') === '' ? MOST : Number(query(request, 'size'));
    if (!Number.isInteger(size) || size < 0) throw new Refusal(400, 'The request names no size.');
    const people = participantsOf(world, world.get(query(request, 'expertId'))).filter(
      (person) => groupsOf(person)[group],
    );
    return { content: people.slice(0, size).map(patientOf) };
  });
};

/** The participants whom a coach can look at closely. */
export const navigatorList: Service = (app, server) => {
  app.get('/internal/navigator/:person', (request) => ({
    patients: participantsOf(server.world, personIn(server, request)).map(({ profile }) => ({
      id: profile.id,
      email: profile.email,
      firstName: profile.firstName,
      lastName: profile.lastName,
      user_image: profile.profilePictureURL ?? null,
    })),
  }));
};

/** The times in which a coach is away; nobody can book them. */
export const leaves: Service = (app, server) => {
  const { world, sessions } = server;
  app.get('/block/:person', (request) => {
    const { id } = personIn(server, request).profile;
    return world.leaves
      .filter(({ navigatorId }) => navigatorId === id)
      .toSorted((one, other) => Date.parse(one.startTime) - Date.parse(other.startTime));
  });
  app.post('/block/', (request) => {
    const { navigatorId, startTime, endTime, reason } = recordIn<Omit<NavigatorLeaveEntry, 'id'>>(
      request,
      'navigatorId',
      'startTime',
      'endTime',
    );
    const coach = world.get(navigatorId);
    if (coach !== world.find(sessions.emailOf(request))) throw new Refusal(403, 'Everybody enters their own leave.');
    const length = Date.parse(endTime) - Date.parse(startTime);
    if (Number.isNaN(length)) throw new Refusal(400, "These times couldn't be read.");
    if (length <= 0) throw new Refusal(400, 'The leave must end after it begins.');
    // Who asks again, because the answer got lost, is away once.
    const same = world.leaves.find(
      (one) => one.navigatorId === coach.profile.id && one.startTime === startTime && one.endTime === endTime,
    );
    if (same) return same;
    const entry = { id: randomUUID(), navigatorId: coach.profile.id, startTime, endTime, reason: String(reason ?? '') };
    world.leaves.push(entry);
    return entry;
  });
  app.delete('/block/:leave', (request) => {
    const entry = world.leaves.find(({ id }) => id === parameter(request, 'leave'));
    if (!entry) throw new Refusal(404, 'This leave is not known.');
    sessions.checkOwner(request, entry.navigatorId);
    world.leaves = world.leaves.filter((other) => other !== entry);
    return done();
  });
};
