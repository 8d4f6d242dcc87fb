import type { EndOfDayRecord } from '@/domain/day/endOfDay';
import type { DayMedication, LifePlan, MedicationRecord, QuestionnaireAnswers } from '@/services/records';
import { coachCards, sessionCards } from '../bookings';
import { messageCards, unreadCountOf } from '../conversations';
import { withChallenges } from '../challenges';
import { communityEvents } from '../data/dashboard';
import { employers } from '../data/employers';
import { libraries } from '../data/library';
import { locations } from '../data/locations';
import { todayOf } from '../days';
import { addMedicines, changeMedicine, dosesOn, medicineRegime, removeDose } from '../doses';
import { saveDay } from '../endOfDay';
import { isOfferedDevices, openedByPlans } from '../orders';
import type { Person } from '../people';
import { profileOf } from '../profile';
import { Refusal } from '../refusal';
import {
  done,
  entryIn,
  open,
  parameter,
  personIn,
  query,
  recordIn,
  recordsIn,
  required,
  zoneOf,
  type Service,
} from '../service';
import { navigatorList } from './coaches';
import { sensorOf } from '../sensors';
import { noticeFor } from '../subscriptions';
import { keepUpload } from '../uploads';
import { lostWeight } from '../weighings';
import { profileChanges } from './accounts';
import { assessments } from './assessments';
import { challenges } from './challenges';

const refusals: Record<number, string> = {
  203: 'Please accept our policies first.',
  404: 'Please accept our policies first.',
  403: 'There is no life plan yet.',
  409: 'You are not eligible for a life plan.',
  422: 'Please talk to your doctor first.',
};

function planOf(person: Person): LifePlan {
  const { profile, plan: kept, medicines } = person;
  const plan = { email: profile.email, ...kept, ...openedByPlans(person) };
  const requests = plan.lifePlanRequests;
  if (!requests) return plan;
  const today = todayOf(person);
  const dietRegime = requests.dietRegime?.map((item) => ({ ...item, time: item.time && today + item.time.slice(10) }));
  return { ...plan, lifePlanRequests: { ...requests, dietRegime, rxRegime: medicineRegime(medicines, today) } };
}

/** What a profile tells of the questionnaire. */
const told = [
  'exerciseType',
  'steps',
  'exerciseTime',
  'mealPrefrence',
  'calorieConsumption',
  'sleepTime',
  'wakeUpTime',
  'hba1cLevel',
  'bpSystolicValue',
  'bpDiastolicValue',
  'missingDose',
  'selfTesting',
  'covidSelected',
  'tenDayRecovery',
  'diseaseDetails',
] as const;

const answersOf = ({ answers }: Person): QuestionnaireAnswers =>
  Object.fromEntries(
    told.flatMap((field) => (answers?.record[field] === undefined ? [] : [[field, answers.record[field]]])),
  );

/** Life plans, profiles, medicines, days, content and assessments. */
export const microservice: Service = (app, server) => {
  const { world } = server;

  app.get('/pra_v2/:person', (request, reply) => {
    const person = personIn(server, request);
    if (person.suspended) throw new Refusal(503, 'This account is on hold.');
    if (person.status !== 200) return reply.code(person.status).send(refusals[person.status] ?? 'There was a problem.');
    return planOf(person);
  });

  navigatorList(app, server);

  app.post('/v1/consent', (request) => {
    const person = server.sessions.requireSelf(request, required(request, 'email'));
    if (![203, 404].includes(person.status)) throw new Refusal(406, 'You have accepted our policies before.');
    person.status = person.afterConsent;
    return done();
  });

  profileChanges(app, server);
  app.get('/profile/:person', (request) => {
    const person = personIn(server, request);
    return { ...profileOf(person), ...answersOf(person), unreadCount: unreadCountOf(world, person) };
  });

  app.get('/domain-white-list/:person', (request) => {
    const domain = personIn(server, request).profile.email.split('@')[1] ?? '';
    return { data: employers[domain] ? { partnerShortCode: employers[domain] } : null };
  });

  app.get('/dashboard/v10/:person', (request) => {
    const person = personIn(server, request);
    const { connectNow, ...cards } = withChallenges(world, person);
    const sessions = sessionCards(world, person, zoneOf(request)) ?? [];
    const contacts = [...sessions, ...messageCards(world, person), ...coachCards(person, connectNow)];
    const details = {
      ...cards,
      products: cards.products?.filter(({ type }) => type !== 'product' || isOfferedDevices(person)),
      connectNow: contacts,
      subscription: noticeFor(person),
      weightChallengeResponse: lostWeight(person, cards.weightChallengeResponse),
    };
    const { nfcDetail, pcosResponse } = details;
    return {
      ...details,
      ...(nfcDetail && { nfcDetail: { ...nfcDetail, participantDeviceInfo: sensorOf(person) } }),
      ...(pcosResponse && { pcosResponse: { ...pcosResponse, isOnboarded: person.cycles.periods.length > 0 } }),
    };
  });
  app.post('/event/apply', () => done());
  app.get('/event/', () => communityEvents(new Date()));
  challenges(app, server);

  app.get('/getContent/:kind', (request) => {
    const data = entryIn(libraries, parameter(request, 'kind'));
    return data
      ? { status: 200, data, message: 'Success' }
      : { status: 404, data: [], message: 'There is no such library.' };
  });
  app.get('/location/IND', open, () => locations);

  app.get('/v1/rxRegime/:person/:date', (request) =>
    dosesOn(personIn(server, request).medicines, parameter(request, 'date')).map(
      ({ from: _from, until: _until, passed: _passed, earlier: _earlier, ...dose }) => dose,
    ),
  );
  app.post('/v2/medication/', (request) => {
    const medication = recordsIn<MedicationRecord>(recordIn<{ medication: object }>(request).medication);
    const person = world.get(required(request, 'email'));
    const allNew = addMedicines(person, medication, todayOf(person));
    if (!allNew) throw new Refusal(406, 'This medicine is planned for that time already.');
    return done();
  });
  app.put('/v3/medication', (request) => {
    const { medication } = recordIn<{ medication?: MedicationRecord }>(request);
    const person = world.get(required(request, 'email'));
    if (!medication || !changeMedicine(person, medication, todayOf(person))) {
      throw new Refusal(404, 'This medicine is not known.');
    }
    return done();
  });
  app.delete('/v2/medication/:person', (request) => {
    const person = personIn(server, request);
    const removed = recordsIn<DayMedication>(request.body).map((dose) => removeDose(person, dose, todayOf(person)));
    if (removed.includes(false)) throw new Refusal(404, 'This medicine is not known.');
    return done();
  });

  app.put('/v2/endofdaystatus', (request) => {
    const record = recordIn<Partial<EndOfDayRecord>>(request);
    if (!saveDay(world.get(required(request, 'email')), record, zoneOf(request))) {
      throw new Refusal(400, "This day couldn't be read.");
    }
    return done();
  });

  assessments(app, server);

  app.post('/locker/chat', (request, reply) => {
    const [participant, coach] = [world.get(query(request, 'senderId')), query(request, 'receiverId')];
    if (!participant.careTeam.some((member) => member.coach === coach)) {
      throw new Refusal(403, 'These two have no conversation.');
    }
    return reply.type('text/plain').send(keepUpload(world, request, 'file', ['picture', 'pdf']));
  });
  app.post('/locker/upload/v2', (request, reply) =>
    reply.type('text/plain').send(keepUpload(world, request, 'file', ['sound'])),
  );
  app.post('/locker/broadcastAttachment', (request, reply) =>
    reply.type('text/plain').send(keepUpload(world, request, 'file', ['picture', 'pdf'])),
  );
  app.post('/locker/dietPhoto', (request, reply) => {
    server.sessions.checkOwner(request, required(request, 'createdBy'));
    return reply.type('text/plain').send(keepUpload(world, request, 'file', ['picture']));
  });
};
