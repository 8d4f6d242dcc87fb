/*
 * Describes the answers of a health questionnaire and the messages sent and received about them;
 * there are only types here, so nothing is checked at run time. The three step records are
 * intersected into one QuestionnaireRecord, the eligibility request picks its fields from that,
 * and the request to create a life plan extends the eligibility request. The assessment request is
 * declared on its own and renames some answers. Each field of the three replies is optional, so a
 * reader has to cope with gaps.
 */
import type { Source } from '../people/partners';

/** A condition as the server is told about it. */
export interface ConditionDetails {
  name: string;
  duration?: string;
  /**
   * May be left out as a whole, but once it is there both lists are required, even if empty.
   */
  complications?: {
    appSuggestion: string[];
    /** "other complications" and what the person typed. */
    others: (string | null)[];
  };
  /**
   * Held apart from the lists above: nothing in the type makes it equal to their lengths.
   */
  complicationCount?: number;
  /** For Covid-19 alone: "Yes", "No" or nothing yet. */
  recoveringFromTenDays?: string;
}

/** What the questionnaire's first step keeps. The views' values are kept with the answers. */
export interface Step1Record {
  name: string;
  email: string;
  /** Midnight of the birth date on the phone, in milliseconds. */
  dob: number;
  gender: string;
  height: string;
  weight: string;
  weightIndex: number | string;
  /**
   * A text here and in the eligibility request, which picks this field, while the server's summary
   * may hold a BMI as a number.
   */
  bmi: string;
  mobile: string;
  showInputQuestion: boolean;
  showInput: boolean;
  showGender: boolean;
  showGenderQuestion: boolean;
  currentQuestion: string;
  step1Completed: boolean;
  showMobileQuestion: boolean;
  showDateQuestion: boolean;
  showHeightQuestion: boolean;
  showWeightQuestion: boolean;
  answerCompleted: boolean;
  nameCount: number;
  genderCount: number;
  dobCount: number;
  weightCount: number;
  heightCount: number;
  mobileCount: number;
  currentQuestionWas: string;
  currentAnswerWas: string;
  heightInPoints: string;
  weightNum: number | string;
  heightInCms: number;
  bmiString: string;
  secondTime: boolean;
  /** The height in whole inches. */
  heightIndexVal: number;
}

/** The risk assessment keeps the same answers, and how active the person is. */
export interface RiskBasics extends Step1Record {
  fitnessLevel: string;
  fitnessLevelDescription: string;
  fitnessLevelDescriptionIndex: number;
  /**
   * Optional here but required in Step2Record, so a value of this type can't simply be passed on
   * as the fitness part of step two.
   */
  showFitnessLevel?: boolean;
}

export interface Step2Record {
  fitnessLevel: string;
  fitnessLevelDescription: string;
  sleepSchedule: string;
  exerciseType: string[];
  /**
   * Null is allowed here and for wakeUpTime, so a check for an empty text alone misses an absent
   * time.
   */
  sleepTime: string | null;
  wakeUpTime: string | null;
  steps: string;
  exerciseTime: string;
  /**
   * LifePlanCreateRequest spells its field mealPreference, so spreading a record into that request
   * doesn't fill it; the value has to be copied across by name.
   */
  mealPrefrence: string;
  calorieConsumption: string;
  /** Hours. */
  sleepDuration: number | string;
  source: string;
  pomuClinicSelected: string | null;
  selectedClinic: string | null;
  selectedClinicId: string | null;
  showFitnessQuestion: boolean;
  step2Completed: boolean;
  showFitnessLevel: boolean;
  matchedFitnessIndex: number | null;
  /**
   * Step1Record has this field too, as it has answerCompleted, and the merged record keeps one
   * value for both steps. Their types must stay alike: string here and number there would
   * intersect to never.
   */
  currentQuestion: string;
  showExcerciseQuestion: boolean;
  showStepsCount: boolean;
  matchedStepsIndex: number | null;
  showStepsQuestion: boolean;
  showCaloryQuestion: boolean;
  showExcerciseTimeQuestion: boolean;
  showExcerciseTime: boolean;
  currentValue: string;
  answerCompleted: boolean;
  showMealQuestion: boolean;
  showMealPreference: boolean;
  matchedCaloryIndex: number | null;
  showSleepQuestion: boolean;
  showSleepTime: boolean;
  showSourceQuestion: boolean;
  sourceInput: string;
  sourcesData: Source[];
  fitnessCount: number;
  excerciseTypeCount: number;
  stepsCount: number;
  excerciseTimeCount: number;
  mealPrefrenceCount: number;
  calorieConsumptionCount: number;
  sleepTimeCount: number;
  sourceCount: number;
  showClinicQuestion: boolean;
  clinicCount: number;
  sourceFrom: string;
  ReferalInput: string;
  clinicId: string;
  clinicName: string;
  partnerSystemPrimaryId: string;
  partnerShortCode: string;
}

export interface Step3Record {
  diseaseDetails: ConditionDetails[];
  /** Percent with one decimal; empty when not known. */
  hba1cLevel: string;
  bpDiastolicValue: number;
  bpSystolicValue: number;
  missingDose: string;
  selfTesting: string;
  covid: boolean;
  covidSelected: number;
  tenDayRecovery: boolean;
  /**
   * Both the object and the coordinator in it can be absent, so each needs its own check.
   */
  coachData: { HealthCoordinator?: string } | null;
  programCode: string | null;
}

/** All three steps in one; a later step's field replaces an earlier one's. */
export type QuestionnaireRecord = Step1Record & Step2Record & Step3Record;

/** How much a pillar counts, and whether the person does well. */
export interface PillarAssessment {
  levelPercentage?: string | null;
  thumbStatus?: string | null;
  level?: string | null;
  remark?: string | null;
}

/** What the server makes of the answers. Texts are shown as they come. */
export interface AssessmentResult {
  participantSummary?: {
    name?: string | null;
    age?: number | string | null;
    height?: number | string | null;
    weight?: number | string | null;
    bmi?: number | string | null;
    bmr?: string | null;
    currentNutrition?: string | null;
    currentExerciseRegimen?: string[] | null;
    diagnosis?: string[] | null;
  } | null;
  /**
   * Goals, actual values and deviations come as texts, so they must be parsed before any sum: "7"
   * + 1 gives "71", not 8.
   */
  dailySleepGoal?: string | null;
  actualSleepHours?: string | null;
  sleepDeviation?: string | null;
  sleepDeviationPercentage?: string | null;
  pentagonMovementSleepPercentage?: string | null;
  sleepDeviationRemark?: string | null;
  dailyDietGoal?: string | null;
  actualAverageCaloricIntake?: string | null;
  caloricConsumptionDeviation?: string | null;
  caloricConsumptionDeviationPercentage?: string | null;
  pentagonMovementCaloricConsumptionPercentage?: string | null;
  caloricConsumptionDeviationRemark?: string | null;
  dailyFitnessGoal?: string | null;
  actualAverageSteps?: string | null;
  fitnessDeviation?: string | null;
  fitnessDeviationPercentage?: string | null;
  pentagonMovementFitnessPercentage?: string | null;
  fitnessDeviationRemark?: string | null;
  /**
   * A pillar can be null as a whole, and so can each field of one that is present.
   */
  selfTestingAssesment?: PillarAssessment | null;
  medicationAssesment?: PillarAssessment | null;
  sleep90DaysGoalsRemark?: string | null;
  nutrition90DaysGoals?: string | null;
  nutrition90DaysGoalsRemark?: string | null;
  fitness90DaysGoals?: string | null;
  fitness90DaysGoalsRemark?: string | null;
  weight90DaysGoals?: string | null;
  weight90DaysGoalsRemark?: string | null;
  bp90DaysGoals?: string | null;
  bp90DaysGoalsRemark?: string | null;
  sugar90DaysGoals?: string | null;
  sugar90DaysGoalsRemark?: string | null;
}

export interface AssessmentRequest {
  email: string;
  sleepDuration: number | string;
  /**
   * The answer is called calorieConsumption in Step2Record. This field and the two inputs below
   * have names that no step record uses, so they must be filled one by one, unlike steps or
   * weight.
   */
  caloricConsumpstionInput: string;
  steps: string;
  selfTestingInput: string;
  medicationInput: string;
  bpDiastolicValue: number;
  bpSystolicValue: number;
  weight: string;
  hba1cLevel: string;
}

export interface AssessmentReply {
  status?: string;
  statusCode?: number;
  /**
   * Can be missing or null whatever the status says, since the type doesn't link the two.
   */
  data?: AssessmentResult | null;
}

/**
 * Types follow the step records: renaming one of these fields there stops this from compiling, and
 * dob travels as a number of milliseconds.
 */
export type EligibilityRequest = Pick<
  QuestionnaireRecord,
  'dob' | 'bmi' | 'diseaseDetails' | 'covid' | 'tenDayRecovery'
>;

export interface EligibilityReply {
  /**
   * Missing is not the same as false: a plain truth test treats both as not eligible.
   */
  eligible?: boolean;
  message?: string | null;
  feedback?: string | null;
  criteria?: string | null;
}

export type LifePlanCreateRequest = EligibilityRequest & { email: string; mealPreference: string };

export interface LifePlanCreateReply {
  status?: string;
  desc?: string | null;
  eligible?: boolean;
}

export interface PartnerClinic {
  _id: string;
  name: string;
}
