/** Actions that only change the store. */
import type { HealthRecord, MeditationItem, VideoLibraryItem } from '@/services/records';
import * as types from '../actionTypes';
import type { FieldValues, StoreAction } from '../fieldReducer';
import type { assessmentReducer } from '../slices/assessmentReducer';
import type { AuthState, authReducer } from '../slices/auth';
import type { begunAssessmentsReducer } from '../slices/begunAssessments';
import type { broadcastReducer } from '../slices/broadCast';
import type { foodLibraryReducer } from '../slices/foodLibrary';
import type { healthCampReducer } from '../slices/healthCamp';
import type { onBoardingReducer } from '../slices/onBoardingReducer';
import type { MedicineReminder, ProductState, productReducer } from '../slices/product';
import type { progressTrackerReducer } from '../slices/progressTracker';
import type { v_assessmentReducer } from '../slices/vAssessment';
import type { videoLibraryReducer } from '../slices/videoLibrary';

type Dispatch = (action: StoreAction) => unknown;

/** A creator whose action is dispatched when the store runs it. */
function deferred<Value>(type: string) {
  return (value: Value) => (dispatch: Dispatch) => {
    dispatch({ type, value });
  };
}

/** A creator that a caller can wait for. */
function awaited<Value>(type: string) {
  return (value: Value) => async (dispatch: Dispatch) => {
    dispatch({ type, value });
  };
}

/** Makes creators for the actions that set a field of a slice: each takes the field's new value. */
function settersOf<Reducer>() {
  type Values = FieldValues<Reducer>;
  return <Type extends keyof Values & string>(type: Type) => deferred<Values[Type]>(type);
}

export const resetAll = () => ({ type: types.RESETALL, value: '' });

// Who is signed in
const auth = settersOf<typeof authReducer>();
export const setLoginInData = (value: AuthState) => ({ type: types.SET_LOGIN_DATA, value });
export const addEmail = (value: string) => ({ type: types.ADD_EMAIL, value });
export const SelfAwareness = (value: boolean) => ({ type: types.SELFAWARENESS, value });
export const Registered = deferred<boolean>(types.REGISTER);
export const storGoogleFitAccess = auth(types.GOOGLE_FIT);
export const appleUserName = auth('APPLE_USERNAME');

// Profile, plan and coaches
const product = settersOf<typeof productReducer>();
export const addProfileDetails = product(types.ADD_PROFILE);
export const addPatientProfileDetails = product(types.ADD_PATIENT_PROFILE);
export const setProductData = product(types.SET_PRODUCT_DATA);
export const GoogleData = deferred<ProductState['productData']['googleFitAuth']>(types.GOOGLE_FIT_STATUS);
export const appleData = deferred<ProductState['productData']['appleFitAuth']>(types.APPLE_HEALTH_KIT_STATUS);
export const setPatientProductData = product(types.PATIENT_PRODUCT_DATA);
export const setDashboardDetailData = (value: ProductState['dashboardDetailData']) => ({
  type: types.SET_DASHBOARD_DETAIL_DATA,
  value,
});
export const addNominees = product(types.ADD_NOMINEE);
export const getNominatedMembers = deferred<unknown[]>('GET_NOMINATED');
export const add = (name: unknown, rate: unknown, quality: unknown) =>
  setProductData({ name, rate, quality } as ProductState['productData']);

// Partner, links and remote configuration
export const storeSourceCode = product(types.SOURCE);
export const storeReferalCode = product(types.REFERAL_CODE);
export const storeDynamicLinkPayload = product(types.DYNAMIC_LINK_PAYLOAD);
export const storeRemoteSourceList = product(types.REMOTESOURCELIST);
export const storeRemoteSourceContants = product(types.REMOTESOURCECONSTANTS);
export const storeHealthConnectBanner = product(types.HEALTH_CONNECT_BANNER);

// Place
export const storeUserLocation = product(types.STORECITY);
export const storeUserLocationMap = product(types.STOREUSERLOCATION);
export const storeLocationList = product(types.STORELOCATIONLIST);
export const UpdateLocationList = deferred<ProductState['userLocationList'][number]>(types.UPDATELOCATIONLIST);
export const DeleteOneLocationList = deferred<string>(types.DELETEONELOCATIONLIST);

// Where a notification, a link or a popup leads
export const messageClickedData = product(types.ADD_MESSGAE_CLICKED);
export const notifcationClicked = deferred<object>(types.NOTIFICATION_CLICKED);
export const deeplinkedOpened = deferred<object>(types.DEEPLINK_PAYLOAD);
export const addBackGroundNotificationStatus = product(types.BACKGROUND_NOTIFICATION);
export const showNoLifePlanModal = product(types.NOLIFEPLANMODAL);

// Plans to buy
export const storeSelectedSubscriptionPlan = product(types.SELECTED_SUBSCRIPTION_PLAN);
export const storeSelectedSubscriptionCategory = product(types.SELECTED_SUBSCRIPTION_CATEGORY);
export const storeHealthPlanShow = product(types.HEALTHPLANSHOW);
export const keepUnconfirmedPayments = product(types.UNCONFIRMED_PAYMENTS);
export const keepHealthPlatformOwner = product(types.HEALTH_PLATFORM_OWNER);

// The day, events, reminders and health records
export const storeFinalLifePlanEventData = product(types.FINAL_LIFE_PLAN_EVENT);
export const storeUpcomingEventData = product(types.UPCOMING_EVENT_DATA);
export const storeUpcomingEventTimeData = product(types.UPCOMING_EVENT_TIME);
export const storeUpcomingEventColorData = product(types.UPCOMING_EVENT_COLOR);
export const setCommunityEventsData = product(types.SET_COMMUNITY_EVENT);
export const addApplyEventsData = deferred<ProductState['applyEventsData'][number]>(types.SET_APPLY_EVENTS);
export const romoveApplyEventsData = product(types.DELETE_APPLY_EVENTS);
export const addReminders = deferred<MedicineReminder>(types.ADD_REMINDER);
export const addEodStatus = deferred<unknown>(types.ADD_EOD);
export const addEODSumm = product(types.submitedEODSummary);
export const weeklyGoalsAction = product(types.WEEKLY_GOALS);
export const clearWeeklyGoals = deferred<unknown>(types.CLEAR_WEEKLY_GOALS);
export const clearNotifications = () => (dispatch: Dispatch) => void dispatch({ type: types.CLEAR_NOTIFICATIONS });
export const AddDiaBeticType = product(types.DIABETIC);
/** The documents of a participant; without saying whose they are, nobody's. */
const documentsOf = (type: string) => (value: HealthRecord[], participantId?: string) => (dispatch: Dispatch) => {
  dispatch({ type, value, payload: participantId });
};
export const setLabReportData = documentsOf(types.SET_LAB_REPORT);
export const setPrescriptionData = documentsOf(types.SET_PRESCRIPTION);
export const storeLastAppleSync = product(types.STORE_LASTSYNC);
export const storecapturedImagesURL = deferred<string>(types.CAPTUREDIMAGES);

// Media and coach marks
export const addFavVideoLibraryData = deferred<VideoLibraryItem>(types.SET_FAVOURITE);
export const deleteFavVideoLibraryData = deferred<VideoLibraryItem>(types.DELETE_FAVOURITE);
export const storeSelectedAudioData = product(types.UPCOMING_SELECTED_AUDIO_DATA);
export const currentAudioDetail = product(types.CURRENT_AUDIO);
export const progressTrackerCoachMark = product(types.PT_COACHMARK);
export const HealthDataGoalCoachMark = product(types.HDG_COACHMARK);
export const HealthDataCoachMark = product(types.HDD_COACHMARK);

// The exercise routine
export const setExerciseRestMessages = product(types.EXERCISERESTMESSAGES);
export const setExerciseRestMessageIndex = product(types.EXERCISERESTMESSAGEINDEX);
export const setExerciseRoutineMessages = product(types.EXERCISEROUTINECOMPLETEMESSAGES);
export const setExerciseRoutineMessageIndex = product(types.EXERCISEROUTINECOMPLETEMESSAGEINDEX);
export const storeAllExercises = product(types.ALLEXERCISES);
export const storeCurrentExerciseData = product(types.CURRENTEXERCISE);
export const storeUpcomingExerciseData = product(types.UPCOMINGEXERCISE);
export const storeCurrentExerciseStatus = product(types.CURRENTEXERCISESTATUS);
export const updateExerciseStatus = (payload: unknown) => ({ type: types.UPDATE_EXERCISE_STATUS, payload });

// Libraries and their filters
const library = settersOf<typeof videoLibraryReducer>();
export const setVideoLibraryData = library(types.SET_VIDEO_LIBRARY);
export const setAudioLibraryData = (tracks: MeditationItem[] = []) => library(types.SET_AUDIO_LIBRARY)(tracks);
export const setHealthTvLibraryData = library(types.SET_HEALTH_TV_LIBRARY);
export const setFAQData = library(types.SET_FAQ);
export const levelFilters = library(types.LEVEL_FILTER);
export const bodyFilters = library(types.BODY_FILTER);
export const typeFilters = library(types.TYPE_FILTER);
export const addVideoFilter = deferred<VideoLibraryItem>(types.SET_VIDEO_FILTER);
export const removeVideoFilter = deferred<VideoLibraryItem>(types.DELETE_VIDEO_FILTER);
export const clearVideoFilter = library(types.CLEAR_VIDEO_FILTER);
export const addSelectedParticipant = library(types.SET_SELECTED_PARTICIPANT);
export const addChatScreenStatus = library(types.CHAT_SCREEN_STATUS);

// Progress by period
const progress = settersOf<typeof progressTrackerReducer>();
export const progressTracker = progress(types.SET_PROGRESSTRACKERDATA);
export const storeDailyProgressData = progress(types.DAILY_PROGRESS_TRACKER);
export const storeWeeklyProgressData = progress(types.WEEKLY_PROGRESS_TRACKER);
export const storeMonthlyProgressData = progress(types.MONTHLY_PROGRESS_TRACKER);
export const storeDailyPentagon = progress(types.DAILY_PENTAGON_DATA);
export const storeWeeklyPentagon = progress(types.WEEKLY_PENTAGON_DATA);
export const storeMonthlyPentagonData = progress(types.MONTHLY_PENTAGON_DATA);
export const storeYearlyPentagonData = progress(types.YEARLY_PENTAGON_DATA);
export const storeDailyKpi = progress(types.DAILY_KPI_DATA);
export const storeWeeklyKpi = progress(types.WEEKLY_KPI_DATA);
export const storeMonthlyKpi = progress(types.MONTHLY_KPI_DATA);
export const storeYearlyKpi = progress(types.YEARLY_KPI_DATA);
export const dayGraphData = progress(types.DAY_GRAPH_DATA);
export const eveningGraphData = progress(types.EVENING_GRAPH_DATA);
export const nightGraphData = progress(types.NIGHT_GRAPH_DATA);

// The questionnaire
const questionnaire = settersOf<typeof onBoardingReducer>();
export const increaseProgress = awaited<number>(types.INCREMENT_PROGRESS);
export const resetProgress = () => (dispatch: Dispatch) => void dispatch({ type: types.RESET_PROGRESS });
export const setSteps1Data = awaited<object>(types.SET_STEP1_DATA);
export const setStepss2Data = awaited<object>(types.SET_STEP2_DATA);
export const setStepss3Data = awaited<object>(types.SET_STEP3_DATA);
export const setStepss3DataMem = awaited<object>(types.SET_STEP3_DATA_MEM);
export const storeProgramCode = questionnaire(types.PROGRAMCODE);
export const kZTOnboardingUserDetails = questionnaire(types.KZT_ONBOARDING_USER_DETAILS);
export const setUserCountry = questionnaire(types.SET_USER_COUNTRY);
export const setAssessmentData = awaited<ReturnType<typeof assessmentReducer>['data']>(types.SET_ASSESSMENT_DATA);
export const setShowMessageScreenData = (value: string) => ({ type: types.SHOW_MESSAGE_SCREEN_DATA, value });

// The diabetes risk assessment
const risk = settersOf<typeof v_assessmentReducer>();
export const storeAssessmentQuestions = risk(types.GETASSESSMENTQUESTIONS);
export const storeAssessmentQuestionsDecision = risk(types.GETASSESSMENTQUESTIONSDECISION);
export const storeAssessmentQuestionsIsComordities = risk(types.GETASSESSMENTQUESTIONSISCOMORDIBITIES);
export const storeAssessmentQuestionsCalcuation = risk(types.GETASSESSMENTQUESTIONSDIACALCULATION);
export const storeAssessmentResponse = risk(types.GETASSESSMENTRESPONSE);
export const storeResumeQuestions = risk(types.GETRESUEQUESTONS);
export const startAssessment = risk(types.STARTASSESSMENT);
export const startOnboarding = risk(types.STARTONBOARDING);
export const subscriptionScreenOptions = risk(types.SUBSCRIPTIONSCREENOPTIONS);
export const step1DataAssessment = risk(types.ASSESSMENTSTEP1);

// Fitness, stress and nutrition assessments
const healthCamp = settersOf<typeof healthCampReducer>();
export const storePhysicalAssessments = healthCamp(types.STOREPHYSICALASSESSMENTLIST);
export const storeHealthCampAssessmentOBj = healthCamp(types.STOREHEALTHCAMPASSESSMENTOBJ);
export const storeHealthCampAssessmentStressOBj = healthCamp(types.STOREHEALTHCAMPASSESSMENTSTRESSOBJ);
export const storeHealthCampAssessmentNutritionOBj = healthCamp(types.STOREHEALTHCAMPASSESSMENTNUTRITIONOBJ);
export const storeNutritionAssessmentResumeQuestion = healthCamp(types.NUTRITIONASSESSMENTRESUMEQUESTION);

// Answers that the phone keeps
const begun = settersOf<typeof begunAssessmentsReducer>();
export const storeBegunAnswers = begun(types.BEGUN_ANSWERS);
export const storeBegunRisk = begun(types.BEGUN_RISK);
export const storeBegunKilometre = begun(types.BEGUN_KILOMETRE);
export const storeBegunAboutYou = begun(types.BEGUN_ABOUT_YOU);
export const storeBegunLifestyle = begun(types.BEGUN_LIFESTYLE);
export const storeBegunHistory = begun(types.BEGUN_HISTORY);

// Food
const food = settersOf<typeof foodLibraryReducer>();
export const addFoodType = food(types.ADDFOODTYPE);
export const setFoodTypeModal = food(types.SETFOODTYPE);
export const storeFoodCategories = food(types.FOODCATEGORIES);
export const storeDailyFood = food(types.DAILYFOODDATA);
export const storeWeeklyFoodGraph = food(types.WEEKLYFOODGRAPH);
export const storeMonthlyFoodGraph = food(types.MONTHLYFOODGRAPH);
export const storeYearlyFoodGraph = food(types.YEARLYFOODGRAPH);
export const storeDietMeasurements = food(types.GET_MEASUREMENTS);
export const verifiedDiet = food(types.VERIFIED_DIET);
export const storeLastSuggestadded = food(types.LASTSUGGESTADDED);
export const storeSuggestData = food(types.SUGGESTDATA);
export const storeMaxCalVal = food(types.STOREMAXCALVAL);
export const storeAddSuggestFood = food(types.STOREADDSUGGESTFOOD);
export const storeLastMeal = food(types.STORELASTMEAL);
export const storeFoodGraph = food(types.STOREFOODGRAPH);
export const setRecentSearchFoodList = food(types.RECENTSEARCHLIST);

// A coach's broadcasts
const broadcast = settersOf<typeof broadcastReducer>();
export const storeProgramsList = broadcast(types.STOREALLPROGRAMMS);
export const storeUsersBasedonProgam = broadcast(types.SELECTEDPROGRAMUSERS);
export const storebroadcastlists = broadcast(types.BROADCASTLISTS);
export const storeSelectedBroadcastList = broadcast(types.SAVEDBROADCASTLIST);
export const storebroadcastuserslist = broadcast(types.BROADCASTUSERSLIST);
