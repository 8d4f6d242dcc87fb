import { format, subMonths } from 'date-fns';
import type { Medicine, Person } from '../people';
import { newPerson } from '../people';
import { careTeamOf } from './careTeam';
import { fullDashboard } from './dashboard';
import { seededHistory } from './history';
import { fullPlan } from './plan';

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

const profile = (id: string, mobile: string, email: string, firstName: string, lastName: string) => ({
  id,
  email,
  role: 'user',
  firstName,
  middleName: '',
  lastName,
  mobile,
  alternateMobile: null,
  gender: 'Female',
  age: 48,
  dob: '14-03-1978',
  profilePictureURL: null,
  partnerShortCode: 'QV',
  source: 'QV',
  ruvexUser: false,
  unreadCount: 1,
  userStatus: 'ACTIVE',
  fitness: { heightInCentimetersScale: 162, weightInKilogramScale: 72, waist: 90 },
  participantCarePerson: { carePersonEmail: null, mobile: null, participantRelationship: null },
  corporateDomain: null,
  subscriptionPlans: [{ isActive: true, programCode: 'DIABETES' }],
  clinicInfo: null,
  patientUuid: null,
  partnerSystemPrimaryId: null,
  partnerClinicId: null,
});

const COACH = 'meera@tavo.example';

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
  const began = subMonths(now, 13).toISOString();
  const plan = (id: string, facts: object = {}) => ({
    id,
    createdAt: began,
    subscriptionPurcahse: true,
    defaultPlanId: 'plan-yearly',
    googleFitAuth: null,
    appleFitAuth: { active: false },
    healthConnectAuth: { active: false, updatedAt: null },
    nominee_applicable: false,
    planDialogDisplay: false,
    corporate: false,
    corporateName: null,
    corporateNominee: false,
    cgmplan: false,
    lifePlanRequests: {},
    ...facts,
  });

  const asha = newPerson({
    profile: profile('participant-asha', '9000000200', 'asha@tavo.example', 'Asha', 'Raman'),
    coach: COACH,
    plan: plan('participant-asha', { nominee_applicable: true, lifePlanRequests: fullPlan(today) }),
    medicines: medicines(),
    history: seededHistory(now),
    dashboard: fullDashboard(now),
    careTeam: careTeamOf('participant-asha'),
  });
  const kiran = newPerson({
    profile: { ...profile('participant-kiran', '9000000201', 'kiran@tavo.example', 'Kiran', 'Das'), gender: 'Male', subscriptionPlans: [] },
    coach: COACH,
    plan: plan('participant-kiran', { subscriptionPurcahse: false, lifePlanRequests: null }),
    careTeam: careTeamOf('participant-kiran').slice(0, 1),
  });
  const indigo = newPerson({
    profile: { ...profile('participant-isha', '9000000202', 'isha@tavo.example', 'Isha', 'Menon'), ruvexUser: true },
    plan: plan('participant-isha', { lifePlanRequests: fullPlan(today) }),
    medicines: medicines(),
    history: seededHistory(now),
    dashboard: fullDashboard(now),
    careTeam: careTeamOf('participant-isha'),
  });
  const american = newPerson({
    profile: { ...profile('participant-grace', '9000000205', 'grace@tavo.example', 'Grace', 'Miller'), partnerShortCode: 'VIMBRACARE', source: 'VIMBRACARE' },
    plan: plan('participant-grace', { lifePlanRequests: fullPlan(today) }),
    medicines: medicines(),
    history: seededHistory(now),
    dashboard: fullDashboard(now),
    careTeam: careTeamOf('participant-grace'),
  });
  const participants = [asha, kiran];
  const coach = newPerson({
    profile: { ...profile('coach-meera', '9000000100', COACH, 'Meera', 'Krishnan'), role: 'Navigator', subscriptionPlans: [] },
    plan: plan('coach-meera', { lifePlanRequests: null }),
    careTeam: participants.map(({ profile: { id, firstName, lastName } }) => ({
      id,
      name: `${firstName} ${lastName}`,
      user_image: null,
      specialization: 'Participant',
      role: 'user',
      communicationTypes: ['CHAT', 'APPOINTMENT'],
      threadId: `${id}-coach-meera`,
      senderId: 'coach-meera',
      receiverId: id,
      receiverStar: false,
      unread: 0,
    })),
  });
  const others = waiting.map(([status, firstName, afterConsent = 200]) =>
    newPerson({
      profile: profile(`participant-${status}`, `9000000${status}`, `${firstName.toLowerCase()}@tavo.example`, firstName, 'Demo'),
      status,
      afterConsent,
      plan: plan(`participant-${status}`),
    }),
  );
  const suspended = newPerson({
    profile: { ...profile('participant-hema', '9000000302', 'hema@tavo.example', 'Hema', 'Rao'), userStatus: 'SUSPENDED' },
    suspended: true,
    socialStatus: 503,
    status: 403,
    plan: plan('participant-hema'),
  });
  const elsewhere = newPerson({
    profile: profile('participant-joy', '9000000509', 'joy@tavo.example', 'Joy', 'Thomas'),
    socialStatus: 508,
    plan: plan('participant-joy'),
  });
  return [asha, kiran, indigo, american, coach, ...others, suspended, elsewhere];
}
