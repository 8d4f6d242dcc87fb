import { format } from 'date-fns/format';
import { setHours } from 'date-fns/setHours';
import { subDays } from 'date-fns/subDays';
import { subHours } from 'date-fns/subHours';
import { subMonths } from 'date-fns/subMonths';
import { settings } from '@/platform/settings';
import type { LifePlan, Nominee, Profile } from '@/services/records';
import { newPerson, type Medicine, type Person } from '../people';
import { sourcesLedBy } from '../sources';
import { keepInOrder } from '../timeline';
import { demoAssessments } from './assessments/demo';
import { demoAnswers } from './answers';
import { careTeamOf } from './careTeam';
import { clinicNumbered, demoAppointments } from './clinics';
import { notedDays, threeCycles } from './cycles';
import { fullDashboard } from './dashboard';
import { addOwnFood } from './diary';
import { bookDemoLabTest } from './labTests';
import { FIRST_WEIGHT, seededPast } from './history';
import { fullPlan } from './plan';
import { weighOnSundays } from './scales';
import { wearSensor } from './sensor';

const everyDay = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

const medicine = (drugId: string, drugName: string, drugType: string, drugMeasure: string, drugMeasureUnit: string, timings: string[], days = everyDay): Medicine => ({
  drugId,
  drugName,
  drugType,
  strength: null,
  drugMeasure,
  drugMeasureUnit,
  timings,
  days,
  shouldNotify: false,
  notificationTime: '',
});

const medicines = () => [
  medicine('metformin', 'Metformin', 'Tablet', '500', 'mg', ['After breakfast', 'After dinner']),
  medicine('telmisartan', 'Telmisartan', 'Tablet', '40', 'mg', ['Before breakfast']),
  medicine('vitamin-d', 'Vitamin D3', 'Capsule', '60000', 'IU', ['After lunch'], ['Sunday']),
];

const men = ['Kiran', 'Wes', 'Omar', 'Ravi', 'Vikram', 'Wasim'];

/** The fourteenth of March on which somebody was born who is so old today. */
function bornFor(age: number) {
  const today = new Date();
  const year = today.getFullYear() - age - (format(today, 'MM-dd') < '03-14' ? 1 : 0);
  return `14-03-${year}`;
}

const profile = (id: string, mobile: string, firstName: string, lastName: string, { age = 48, ...facts }: Partial<Profile> = {}) => ({
  id,
  email: `${firstName.toLowerCase()}@tavo.example`,
  role: 'user',
  firstName,
  middleName: '',
  lastName,
  mobile,
  alternateMobile: null,
  gender: men.includes(firstName) ? 'Male' : 'Female',
  age,
  dob: bornFor(age ?? 0),
  profilePictureURL: null,
  partnerShortCode: 'QV',
  source: 'QV',
  ruvexUser: false,
  userStatus: 'ACTIVE',
  fitness: { heightInCentimetersScale: 162, weightInKilogramScale: 72, waist: 90 },
  participantCarePerson: { carePersonEmail: null, mobile: null, participantRelationship: null },
  corporateDomain: null,
  subscriptionPlans: [{ isActive: true, programCode: 'DIABETES' }],
  clinicInfo: null,
  partnerClinicId: null,
  ...facts,
});

const nominee = (id: string, name: string, relationship: string, facts: Partial<Nominee> = {}): Nominee => ({
  id: `nominee-${id}`,
  nomineeName: name,
  nomineeEmailId: `${id}@family.example`,
  nomineeMobile: '+919000000301',
  relationship,
  isPayment: 0,
  isOnboarding: 0,
  ...facts,
});

const through = (partner: string) => ({ partnerShortCode: partner, source: partner });

/** One person for each answer that the life plan's request can get; the mobile number ends in the status. */
const waiting: [status: number, name: string, afterConsent?: number][] = [
  [203, 'Nila', 200],
  [404, 'Omar', 403],
  [403, 'Pia'],
  [409, 'Ravi'],
  [422, 'Sara'],
  [400, 'Tara'],
  [500, 'Uma'],
  [503, 'Vikram'],
  [508, 'Wasim'],
  [418, 'Xenia'],
];

/** The people whom one can sign in as. */
export function demoPeople(now: Date): Person[] {
  const today = format(now, 'yyyy-MM-dd');
  const plan = (id: string, facts: Partial<LifePlan> = {}): LifePlan => ({
    id,
    createdAt: subMonths(now, 13).toISOString(),
    subscriptionPurcahse: true,
    defaultPlanId: 'plan-yearly',
    googleFitAuth: null,
    appleFitAuth: { active: 0 },
    healthConnectAuth: { active: 0, updatedAt: null },
    nominee_applicable: false,
    planDialogDisplay: false,
    corporate: false,
    corporateName: null,
    corporateNominee: false,
    cgmplan: false,
    lifePlanRequests: {},
    ...facts,
  });

  /** A participant with everything: a plan, a long past, a care team. */
  const veteran = (known: ReturnType<typeof profile>, facts: Partial<Person> = {}, source = 'manual') => {
    const fitness = { ...known.fitness, weightInKilogramScale: FIRST_WEIGHT };
    const who = { ...known, fitness, partnerClinicId: clinicNumbered(Number(known.mobile) + 1) };
    return newPerson({
      profile: who,
      plan: plan(who.id, { lifePlanRequests: fullPlan(today) }),
      medicines: medicines(),
      ...seededPast(who.id, now, medicines(), source),
      dashboard: fullDashboard,
      careTeam: careTeamOf(who.id),
      answers: demoAnswers(who, subMonths(now, 13)),
      ...facts,
    });
  };

  const asha = veteran(
    profile('participant-asha', '9000000200', 'Asha', 'Raman', {
      corporateDomain: { coBranding: true, storeUrl: '/site/seabreeze', bannerImage: '/content/pictures/employer.jpg' },
      // Beside the plan that she has bought.
      subscriptionPlans: [{ isActive: true, programCode: 'WEIGHT' }],
      participantCarePerson: { carePersonEmail: 'vikas@family.example', mobile: 9000000301, participantRelationship: 'Husband' },
    }),
    {
      // What she has bought opens her plan.
      plan: plan('participant-asha', {
        subscriptionPurcahse: false,
        nominee_applicable: true,
        lifePlanRequests: fullPlan(today),
      }),
      nomineeLimit: 3,
      nominees: [
        nominee('vikas', 'Vikas Raman', 'Spouse', { isPayment: 1 }),
        nominee('leela', 'Leela Raman', 'Parent'),
      ],
      challenges: new Map([['monsoon-walk', {}]]),
      referred: [['Leela Iyer', 40], ['Thomas Kurien', 12]].map(([name, age], place) => ({
        name: String(name),
        userName: `referred-${place}`,
        issueAt: subDays(now, Number(age)).toISOString(),
        reward: 'One free session with a nutritionist',
        createdAt: subDays(now, Number(age)).toISOString(),
        expireAt: subDays(now, Number(age) - 30).toISOString(),
      })),
    },
  );
  // She and her health coach have read each other's messages.
  const seen = setHours(subDays(now, 1), 20).toISOString();
  for (const member of asha.careTeam) {
    if (member.coach === 'coach-meera') Object.assign(member, { seenByParticipant: seen, seenByCoach: seen });
  }
  addOwnFood(asha, now);
  asha.appointments = demoAppointments(asha.profile, today);
  const kiran = newPerson({
    profile: profile('participant-kiran', '9000000201', 'Kiran', 'Das', { subscriptionPlans: [] }),
    plan: plan('participant-kiran', { subscriptionPurcahse: false, lifePlanRequests: null }),
    careTeam: careTeamOf('participant-kiran').slice(0, 1),
  });
  const indigo = veteran(profile('participant-isha', '9000000202', 'Isha', 'Menon', { ruvexUser: true }), {
    // Another coach looks after her.
    careTeam: careTeamOf('participant-isha', 'coach-anita'),
  });
  wearSensor(indigo, now);
  const withScales = (time: Date) => ({ ...fullDashboard(time), weightChallengeResponse: null, showBannerForKZT: true });
  const american = veteran(profile('participant-grace', '9000000205', 'Grace', 'Miller', {
    ...through('VIMBRACARE'),
    subscriptionPlans: [{ isActive: false, programCode: 'DIABETES' }],
  }), { dashboard: withScales });
  const withWatch = veteran(
    profile('participant-kavya', '9000000206', 'Kavya', 'Shetty', through('KZT')),
    {
      sources: sourcesLedBy('Health Connect'),
      plan: plan('participant-kavya', {
        healthConnectAuth: { active: 1, updatedAt: subDays(now, 1).toISOString() },
        lifePlanRequests: fullPlan(today),
      }),
      dashboard: withScales,
    },
    'healthConnect',
  );
  weighOnSundays(withWatch, now);
  bookDemoLabTest(withWatch, today);
  const onCycleProgramme = (time: Date) => ({ ...fullDashboard(time), pcosResponse: { isPlanAssigned: true } });
  const withCycles = veteran(profile('participant-devi', '9000000207', 'Devi', 'Pillai', { age: 31 }), {
    plan: plan('participant-devi', { nominee_applicable: true, lifePlanRequests: fullPlan(today) }),
    employerPays: true,
    nominees: [nominee('arun', 'Arun Pillai', 'Sibling', { isOnboarding: 1 })],
    dashboard: onCycleProgramme,
    cycles: threeCycles(today),
    dayLogs: notedDays('participant-devi', today),
  });
  /** On the same programme, and about to set up her tracker. */
  const newToCycles = veteran(profile('participant-lila', '9000000225', 'Lila', 'Thomas', { age: 27 }), {
    dashboard: onCycleProgramme,
    careTeam: careTeamOf('participant-lila', 'coach-anita'),
  });

  // High enough for her coach to call her.
  keepInOrder(withCycles.history.glucose, { time: subHours(now, 1).toISOString(), testType: 'random', reading: 262, src: 'manual' });
  // Her sensor's time has ended.
  wearSensor(withCycles, subDays(now, 3), subDays(now, 18));

  /** A sample stands in for her plan until she gets her own. */
  const waitsForPlan = veteran(profile('participant-latha', '9000000208', 'Latha', 'Iyer'), {
    careTeam: careTeamOf('participant-latha', 'coach-anita'),
    plan: plan('participant-latha', { email: settings.diabeticPlanAccount, lifePlanRequests: fullPlan(today) }),
  });

  const coach = (id: string, mobile: string, firstName: string, lastName: string, facts: Partial<Profile> = {}) =>
    newPerson({
      profile: profile(id, mobile, firstName, lastName, { role: 'Navigator', subscriptionPlans: [], ...facts }),
      plan: plan(id, { lifePlanRequests: null }),
    });
  const coaches = [
    coach('coach-meera', '9000000100', 'Meera', 'Krishnan'),
    coach('coach-anita', '9000000101', 'Anita', 'Joseph', { ruvexUser: true }),
  ];

  /** Nobody has measured a newcomer. */
  const unmeasured = { fitness: null, subscriptionPlans: [] };
  const others = waiting.map(([status, firstName, afterConsent = 200]) =>
    newPerson({
      profile: profile(`participant-${status}`, `9000000${status}`, firstName, 'Demo', [status, afterConsent].includes(403) ? unmeasured : {}),
      status,
      afterConsent,
      plan: plan(`participant-${status}`),
    }),
  );
  /** Through a partner whose people find themselves by their mobile number. */
  const enquirer = newPerson({
    profile: profile('participant-charu', '9100000403', 'Charu', 'Nair', { ...through('KZT'), ...unmeasured }),
    status: 403,
    plan: plan('participant-charu'),
  });
  /** Newcomers through partners whose profiles answer some of the questions. */
  const newcomer = (mobile: string, firstName: string, lastName: string, facts: Partial<Profile>) => {
    const id = `participant-${firstName.toLowerCase()}`;
    return newPerson({
      profile: profile(id, mobile, firstName, lastName, { ...unmeasured, ...facts }),
      status: 403,
      plan: plan(id),
    });
  };
  const newcomers = [
    newcomer('9000000521', 'Indira', 'Bose', { ruvexUser: true, partnerShortCode: 'RUVEX', source: 'RUVEX' }),
    newcomer('9000000522', 'Pooja', 'Iyer', {
      ...through('POMU'),
      email: 'pooja@pomu.example',
      age: 42,
      fitness: { heightInCentimetersScale: 160, weightInKilogramScale: 71 },
    }),
    newcomer('9000000523', 'Wes', 'Mathew', through('WEXATRAVK')),
  ];
  const onHold = veteran(profile('participant-hema', '9000000302', 'Hema', 'Rao', { userStatus: 'SUSPENDED' }), {
    suspended: true,
    careTeam: careTeamOf('participant-hema', 'coach-anita'),
  });
  const byEmail = newPerson({
    profile: profile('participant-joy', '9000000509', 'Joy', 'Thomas'),
    signsInWith: 'email',
    plan: plan('participant-joy'),
  });
  const byGoogle = newPerson({
    profile: profile('participant-gita', '9000000510', 'Gita', 'Sen'),
    signsInWith: 'google',
    plan: plan('participant-gita'),
  });
  demoAssessments({ asha, kiran, isha: indigo, kavya: withWatch }, now);
  return [asha, kiran, indigo, american, withWatch, withCycles, newToCycles, waitsForPlan, ...coaches, ...others, enquirer, ...newcomers, onHold, byEmail, byGoogle];
}
