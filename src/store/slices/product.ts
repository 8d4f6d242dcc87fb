import same from 'fast-deep-equal';
import { locationList } from '@/domain/places/cities';
import { remoteConfigFile } from '@/domain/people/partners';
import type {
  CareTeamMember,
  CityRecord,
  CommunityEvent,
  DashboardDetails,
  ExerciseItem,
  ExerciseMessage,
  ExerciseRoutine,
  ExerciseUnderWay,
  HealthRecord,
  LifePlan,
  NomineeList,
  PartnerSource,
  SubscriptionPlan,
  Profile,
  UnconfirmedPayment,
  VideoLibraryItem,
} from '@/services/records';
import { append, fieldReducer } from '../fieldReducer';
import type { StoreAction } from '../fieldReducer';

interface ChosenPlace {
  latitude: string | number;
  longitude: string | number;
  cityName: string;
  stateName: string;
}

/** A tapped notification or a received link that waits to be followed. */
interface WaitingNotification {
  data?: Partial<Record<string, string>>;
}

/** Which screen a notification opened. */
export interface NotificationStatus {
  type?: 'CHAT_Background' | 'EOD_Background';
  status?: boolean;
  /** The thread of a chat. */
  target_id?: string;
}

interface HealthConnectTexts {
  enabled?: boolean;
  banners?: Partial<Record<'pre_sync' | 'post_sync', { title?: string; subtitle?: string }>>;
  details?: unknown;
  [detail: string]: unknown;
}

export interface MedicineReminder {
  date: unknown;
  month: unknown;
  time: unknown;
  type: 'exact' | 'before10';
  medicine: unknown;
}

/** The day's plan events of one type and time. */
export interface PlanEventGroup {
  name: string;
  data: object[];
}

type DocumentListName = 'labReportData' | 'prescriptionData';

/**
 * What screens share about the person: profile, plan, place, and what one screen leaves for another.
 * All of it is written to the phone at each change, so what is loaded in bulk belongs to another slice.
 */
export interface ProductState {
  profileDetails: Profile;
  /** The participant that a coach has opened. */
  patientProfileDetails: Profile;
  productData: LifePlan;
  patientProductData: LifePlan;
  dashboardDetailData: DashboardDetails;
  healthCoachDetails: CareTeamMember[];
  nominatedList: NomineeList;
  userMedications: unknown[];

  source: string;
  referalCode: string;
  dynamicLinkPayload: string;
  remoteSourceList: PartnerSource[];
  sourceConstants: Partial<Record<string, string>>;
  healthConnectBanner: HealthConnectTexts;

  userLocation: string;
  userLatLongCity: ChosenPlace | '';
  userLocationList: CityRecord[];

  messageClicked: boolean;
  currentNotification: WaitingNotification;
  deepLinkData: WaitingNotification;
  NotificationStatus: NotificationStatus;
  showNoLifePlanModal: boolean;

  selectedSubscriptionPlan: SubscriptionPlan;
  selectedSubscriptionCategory: SubscriptionPlan[];
  healthplanshow: '' | 'other' | 'health';
  /** Made, but not yet known to the server for sure: one at the most of each person who uses this phone. */
  unconfirmedPayments: UnconfirmedPayment[];
  /** The id of the person whom this phone's health platform measures: who has linked it here last. */
  healthPlatformOwner: string;

  finalLifePlanData: PlanEventGroup[];
  upcomingEventData: '' | 'Overview' | 'Timeline';
  upcomingEventTime: string;
  upcomingEventColor: string;
  communityEventData: CommunityEvent[];
  applyEventsData: CommunityEvent[];
  reminders: MedicineReminder[];
  EOD: unknown[];
  submitedEODSummary: { day: unknown; status: boolean };
  weeklyGoals: { day: unknown; pkg: unknown } | [];
  notifications: unknown[];
  Diabetic: object;
  labReportData: HealthRecord[];
  prescriptionData: HealthRecord[];
  /** The participant whose documents each of the two lists holds. */
  documentOwners: Partial<Record<DocumentListName, string>>;
  AppleLastSync: string | number | null;
  capturedImagesPath: string[];

  favVideoLibraryData: VideoLibraryItem[];
  selectedAudioData: string | number;
  currentAudioDetail: string;
  progressCoachMark: boolean;
  HealthGoalCoachMark: boolean;
  HealthDataCoachMark: boolean;

  exerciseList: { loading: boolean; error: string | null; data: ExerciseRoutine };
  exerciseSetMessages: ExerciseMessage[];
  exerciseSetMessageIndex: number;
  exerciseRoutineCompleteMessages: ExerciseMessage[];
  exerciseRoutineCompleteMessageIndex: number;
  allExercises: ExerciseItem[];
  currentExercise: ExerciseItem;
  upcomingExercise: ExerciseItem;
  currentExerciseStatus: ExerciseUnderWay;
  exerciseApiData?: { data?: unknown };
}

export const initialProduct: ProductState = {
  profileDetails: {},
  patientProfileDetails: {},
  productData: {},
  patientProductData: {},
  dashboardDetailData: {},
  healthCoachDetails: [],
  nominatedList: {},
  userMedications: [],

  source: '',
  referalCode: '',
  dynamicLinkPayload: '',
  remoteSourceList: remoteConfigFile,
  sourceConstants: {},
  healthConnectBanner: {},

  userLocation: '',
  userLatLongCity: '',
  userLocationList: locationList(),

  messageClicked: false,
  currentNotification: {},
  deepLinkData: {},
  NotificationStatus: {},
  showNoLifePlanModal: false,

  selectedSubscriptionPlan: {},
  selectedSubscriptionCategory: [],
  healthplanshow: '',
  unconfirmedPayments: [],
  healthPlatformOwner: '',

  finalLifePlanData: [],
  upcomingEventData: '',
  upcomingEventTime: '',
  upcomingEventColor: '',
  communityEventData: [],
  applyEventsData: [],
  reminders: [],
  EOD: [],
  submitedEODSummary: { day: null, status: false },
  weeklyGoals: { day: null, pkg: null },
  notifications: [],
  Diabetic: {},
  labReportData: [],
  prescriptionData: [],
  documentOwners: {},
  AppleLastSync: null,
  capturedImagesPath: [],

  favVideoLibraryData: [],
  selectedAudioData: '',
  currentAudioDetail: '',
  progressCoachMark: true,
  HealthGoalCoachMark: true,
  HealthDataCoachMark: true,

  exerciseList: { loading: false, error: null, data: {} },
  exerciseSetMessages: [],
  exerciseSetMessageIndex: 0,
  exerciseRoutineCompleteMessages: [],
  exerciseRoutineCompleteMessageIndex: 0,
  allExercises: [],
  currentExercise: {},
  upcomingExercise: {},
  currentExerciseStatus: {},
};

/** Keeps a list of documents together with whose they are. */
const ownedList =
  (field: DocumentListName) =>
  (state: ProductState, { value, payload: owner }: StoreAction): ProductState =>
    same(state[field], value) && state.documentOwners[field] === owner
      ? state
      : { ...state, [field]: value, documentOwners: { ...state.documentOwners, [field]: owner } };

export const productReducer = fieldReducer(initialProduct, {
  ADD_PROFILE: 'profileDetails',
  OPEN_PARTICIPANT: (state) => ({ ...state, patientProfileDetails: {}, patientProductData: {} }),
  ADD_PATIENT_PROFILE: 'patientProfileDetails',
  SET_PRODUCT_DATA: 'productData',
  GOOGLE_FIT_STATUS: (state, { value }) => ({
    ...state,
    productData: { ...state.productData, googleFitAuth: value },
  }),
  APPLE_HEALTH_KIT_STATUS: (state, { value }) => ({
    ...state,
    productData: { ...state.productData, appleFitAuth: value as LifePlan['appleFitAuth'] },
  }),
  PATIENT_PRODUCT_DATA: 'patientProductData',
  SET_DASHBOARD_DETAIL_DATA: 'dashboardDetailData',
  GETHEALTHCOACHDETAILS: 'healthCoachDetails',
  ADD_NOMINEE: 'nominatedList',
  GET_MEDICATIONS: 'userMedications',

  SOURCE: 'source',
  REFERAL_CODE: 'referalCode',
  DYNAMIC_LINK_PAYLOAD: 'dynamicLinkPayload',
  REMOTESOURCELIST: 'remoteSourceList',
  REMOTESOURCECONSTANTS: 'sourceConstants',
  HEALTH_CONNECT_BANNER: 'healthConnectBanner',

  STORECITY: 'userLocation',
  STOREUSERLOCATION: 'userLatLongCity',
  STORELOCATIONLIST: 'userLocationList',
  UPDATELOCATIONLIST: (state, action) => {
    const { cityName } = action.value as CityRecord;
    const known = state.userLocationList.some((city) => city.cityName === cityName);
    return known ? state : append<ProductState>('userLocationList')(state, action);
  },
  DELETEONELOCATIONLIST: (state, { value }) => {
    const unwanted = String(value).toLowerCase();
    const others = state.userLocationList.filter((city) => city.cityName.toLowerCase() !== unwanted);
    return { ...state, userLocationList: others };
  },

  ADD_MESSGAE_CLICKED: 'messageClicked',
  NOTIFICATION_CLICKED: 'currentNotification',
  DEEPLINK_PAYLOAD: 'deepLinkData',
  BACKGROUND_NOTIFICATION: 'NotificationStatus',
  NOLIFEPLANMODAL: 'showNoLifePlanModal',

  SELECTED_SUBSCRIPTION_PLAN: 'selectedSubscriptionPlan',
  SELECTED_SUBSCRIPTION_CATEGORY: 'selectedSubscriptionCategory',
  HEALTHPLANSHOW: 'healthplanshow',
  UNCONFIRMED_PAYMENTS: 'unconfirmedPayments',
  HEALTH_PLATFORM_OWNER: 'healthPlatformOwner',

  FINAL_LIFE_PLAN_EVENT: 'finalLifePlanData',
  UPCOMING_EVENT_DATA: 'upcomingEventData',
  UPCOMING_EVENT_TIME: 'upcomingEventTime',
  UPCOMING_EVENT_COLOR: 'upcomingEventColor',
  SET_COMMUNITY_EVENT: 'communityEventData',
  SET_APPLY_EVENTS: append('applyEventsData'),
  DELETE_APPLY_EVENTS: 'applyEventsData',
  ADD_REMINDER: append('reminders'),
  ADD_EOD: append('EOD'),
  submitedEODSummary: 'submitedEODSummary',
  WEEKLY_GOALS: 'weeklyGoals',
  CLEAR_WEEKLY_GOALS: (state) => ({ ...state, weeklyGoals: [] }),
  CLEAR_NOTIFICATIONS: (state) => ({ ...state, notifications: [] }),
  DIABETIC: 'Diabetic',
  SET_LAB_REPORT: ownedList('labReportData'),
  SET_PRESCRIPTION: ownedList('prescriptionData'),
  STORE_LASTSYNC: 'AppleLastSync',
  CAPTUREDIMAGES: append('capturedImagesPath'),

  SET_FAVOURITE: append('favVideoLibraryData'),
  DELETE_FAVOURITE: (state, { value }) => {
    const nameOf = ({ name, fitness }: VideoLibraryItem) => name ?? fitness?.name;
    const unwanted = nameOf(value as VideoLibraryItem);
    const others = (state.favVideoLibraryData ?? []).filter((film) => nameOf(film) !== unwanted);
    return { ...state, favVideoLibraryData: others };
  },
  UPCOMING_SELECTED_AUDIO_DATA: 'selectedAudioData',
  CURRENT_AUDIO: 'currentAudioDetail',
  PT_COACHMARK: 'progressCoachMark',
  HDG_COACHMARK: 'HealthGoalCoachMark',
  HDD_COACHMARK: 'HealthDataCoachMark',

  FETCH_EXERCISE_LIST_START: (state) => ({
    ...state,
    exerciseList: { loading: true, error: null, data: {} },
  }),
  FETCH_EXERCISE_LIST_SUCCESS: (state, { payload }) => ({
    ...state,
    exerciseList: { ...state.exerciseList, loading: false, data: payload as ExerciseRoutine },
  }),
  FETCH_EXERCISE_LIST_FAILURE: (state, { payload }) => ({
    ...state,
    exerciseList: { loading: false, error: payload as string, data: {} },
  }),
  EXERCISERESTMESSAGES: 'exerciseSetMessages',
  EXERCISERESTMESSAGEINDEX: 'exerciseSetMessageIndex',
  EXERCISEROUTINECOMPLETEMESSAGES: 'exerciseRoutineCompleteMessages',
  EXERCISEROUTINECOMPLETEMESSAGEINDEX: 'exerciseRoutineCompleteMessageIndex',
  ALLEXERCISES: 'allExercises',
  CURRENTEXERCISE: 'currentExercise',
  UPCOMINGEXERCISE: 'upcomingExercise',
  CURRENTEXERCISESTATUS: 'currentExerciseStatus',
  UPDATE_EXERCISE_STATUS: (state, { payload }) => ({
    ...state,
    exerciseApiData: { ...state.exerciseApiData, data: payload },
  }),
});
