import { checkNavigator } from '@/domain/people/roles';
import type {
  ClinicAppointment,
  CollectionAddress,
  AssessmentProgress,
  ConnectedDeviceRecord,
  DashboardDetails,
  ExerciseRoutine,
  HealthRecord,
  LifePlan,
  Nominee,
  PeriodDayLog,
  Profile,
  ProgressRecord,
  ReferralHistoryEntry,
  RiskProgress,
  KpiReadingsReply,
} from '@/services/records';
import { noCycles, type NotedCycles } from './cycles';
import { usualSources, type Sources } from './sources';
import type { Dish } from './data/dishes';
import type { OfDay } from './days';
import type { KeptLabBooking } from './labTests';
import type { Order } from './orders';
import type { SentAnswers } from './lifePlans/facts';

type ListOf<Source, Key extends keyof Source> = NonNullable<Source[Key]> extends (infer Entry)[] ? Entry : never;

/** A medicine as it was prescribed or added; its doses follow from slots and days. */
export interface Medicine {
  drugId: string;
  drugName: string;
  drugType: string;
  strength: string | null;
  drugMeasure: string;
  drugMeasureUnit: string;
  timings: string[];
  days: string[];
  shouldNotify: boolean;
  notificationTime: string;
  /** The first date on which it is taken, and the first on which it no longer is. */
  from?: string;
  until?: string;
  /** Times that had passed when they were planned ("2026-01-31T08:00"): nobody has missed them. */
  passed?: string[];
  /** The slots of its first day before each change, the newest last: a page that lay open may still tell of them. */
  earlier?: string[][];
}

export interface EatenFood extends OfDay {
  id: string;
  /** Nothing for a meal that was photographed. */
  dishId: string | null;
  dietGroup: string;
  insertedFor: string;
  /** The meal's own time, where it was given. */
  dietTime?: string;
  quantity: number;
  size: string;
  photo?: { imageUrl: string; description: string; additionalComment: string };
}

/** What was done and measured. All but doses and tests stand in the order of time: `keepInOrder` adds to them. */
export interface History {
  sleep: (ListOf<ProgressRecord, 'sleepData'> & OfDay)[];
  steps: (ListOf<ProgressRecord, 'steps'> & OfDay)[];
  burned: (ListOf<ProgressRecord, 'burnCaloriesData'> & OfDay)[];
  /** A dose that has moved knows the instants at which pages that lay open may still tell of it. */
  doses: (ListOf<ProgressRecord, 'medication'> & { toldAt?: number[] })[];
  tests: ListOf<ProgressRecord, 'tests'>[];
  glucose: (ListOf<KpiReadingsReply, 'bloodGlucoseList'> & OfDay)[];
  pressure: (ListOf<KpiReadingsReply, 'bloodPressureList'> & OfDay)[];
  weight: (ListOf<KpiReadingsReply, 'bodyWeightList'> & OfDay)[];
  spO2: ListOf<KpiReadingsReply, 'spO2List'>[];
  heartRate: ListOf<KpiReadingsReply, 'heartRateList'>[];
  waist: ListOf<KpiReadingsReply, 'waistSizeList'>[];
  hbA1c: ListOf<KpiReadingsReply, 'hbA1cList'>[];
  ldl: ListOf<KpiReadingsReply, 'ldlList'>[];
}

export const noHistory = (): History => ({
  sleep: [],
  steps: [],
  burned: [],
  doses: [],
  tests: [],
  glucose: [],
  pressure: [],
  weight: [],
  spO2: [],
  heartRate: [],
  waist: [],
  hbA1c: [],
  ldl: [],
});

/** A coach of a participant, and their conversation. */
export interface TeamMember {
  coach: string;
  /** None until one of them has written. */
  thread: string | null;
  /** By the coach. */
  starred: boolean;
  /** When each of them last looked. */
  seenByParticipant: string | null;
  seenByCoach: string | null;
}

/** The last finished result of an assessment, and the attempt that is under way. */
export interface Taken<Progress> {
  result?: Progress;
  attempt?: Progress;
}

/** Everything the server keeps about one person. */
export interface Person {
  profile: Profile & { id: string; email: string };
  /** How the life plan is answered; 200 sends it. */
  status: number;
  /** The status that follows once the policies are accepted. */
  afterConsent: number;
  suspended: boolean;
  /** Where their phone was last heard from. Its date is the "today" of everything that is planned. */
  zone?: string;
  /** The only way in, for those who have just one. */
  signsInWith?: 'google' | 'email';
  /** Salt and hash. */
  password?: string;
  /** The number that was typed in the profile. */
  contactNumber?: string;
  plan: LifePlan;
  medicines: Medicine[];
  food: EatenFood[];
  favourites: string[];
  /** Dishes that the library lacked and that this person has proposed; nobody else finds them. */
  proposedDishes: Dish[];
  history: History;
  sources: Sources;
  dashboard: (now: Date) => DashboardDetails;
  careTeam: TeamMember[];
  /** At the clinics, in the order in which they were booked. */
  appointments: ClinicAppointment[];
  /** Where samples for lab tests are collected. */
  collectionAddresses: (CollectionAddress & { id: string })[];
  /** The newest one, also when it is over. */
  labBooking?: KeptLabBooking;
  /** Whom the person works for, as they have said. */
  company?: string;
  nominees: Nominee[];
  /** Who came on this person's invitation. */
  referred: ReferralHistoryEntry[];
  /** What was answered to register for each challenge, by its id. */
  challenges: Map<string, object>;
  nomineeLimit: number;
  /** For the nominees too. */
  employerPays?: boolean;
  orders: Order[];
  /** The order that lies in the cart. */
  cart?: string;
  devices: (ConnectedDeviceRecord & { status: number })[];
  documents: HealthRecord[];
  routines: Map<string, ExerciseRoutine>;
  cycles: NotedCycles;
  dayLogs: Map<string, PeriodDayLog>;
  /** Answers of assessments by their id. */
  assessments: Map<string, object[]>;
  riskTaken: Taken<RiskProgress>;
  /** All other health assessments, by their id. */
  assessmentsTaken: Map<string, Taken<AssessmentProgress>>;
  /** Where the newest report of each kind lies. */
  reports: Map<string, string>;
  /** The questionnaire that the life plan is made from. */
  answers?: SentAnswers;
}

/** A person about whom nothing is known but the given facts. */
export function newPerson(facts: Partial<Person> & Pick<Person, 'profile'>): Person {
  // Participants can come to the clinics from the start.
  const patient = checkNavigator(facts.profile.role) ? null : `patient-of-${facts.profile.id}`;
  return {
    status: 200,
    afterConsent: 200,
    suspended: false,
    plan: { id: facts.profile.id, createdAt: new Date().toISOString(), lifePlanRequests: {} },
    medicines: [],
    food: [],
    favourites: [],
    proposedDishes: [],
    history: noHistory(),
    sources: usualSources(),
    dashboard: () => ({}),
    careTeam: [],
    appointments: [],
    collectionAddresses: [],
    nominees: [],
    referred: [],
    challenges: new Map(),
    nomineeLimit: 2,
    orders: [],
    devices: [],
    documents: [],
    routines: new Map(),
    cycles: noCycles(),
    dayLogs: new Map(),
    assessments: new Map(),
    riskTaken: {},
    assessmentsTaken: new Map(),
    reports: new Map(),
    ...facts,
    profile: { patientUuid: patient, partnerSystemPrimaryId: patient, ...facts.profile },
  };
}
