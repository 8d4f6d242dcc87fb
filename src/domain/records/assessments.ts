import type { RiskBasics } from './questionnaire';

/** One choice of a question. */
export interface AssessmentOption {
  id?: string;
  /** The wording on its button. */
  options: string;
  /** The fitness tests have numbers here. */
  alias: string | number;
  optionScore?: number | null;
}

export interface AssessmentQuestion {
  alias: string;
  type?: string;
  /** May hold "[[Name]]" for the first name. */
  question?: string;
  questionNote?: string | null;
  questionCategory?: string | null;
  question_option_type?: string | null;
  /** A picture; for a fitness test the film that shows the exercise. */
  link?: string | null;
  thumbnail?: string | null;
  videoId?: string | null;
  /** None for what is typed or set on a ruler. */
  optionList?: AssessmentOption[] | null;
}

/** An answer of the diabetes risk questionnaire. */
export interface RiskAnswer {
  type: string;
  questionAlias: string;
  userAnswer: string;
  userAnserAlias: string | null;
  /** These two only with the basic questions. */
  mobile_number?: string | null;
  trans_input?: string | null;
  /** These two only with the medicines. */
  selectedMedicineIds?: string[];
  no_medicine?: boolean;
}

/** An answer of any other assessment; all of its fields are always sent. */
export interface AssessmentAnswer {
  type: string;
  questionAlias: string;
  question_option_type: string;
  userAnswer: string | number;
  no_medicine: boolean;
  userAnserAlias: string | number;
  questionCategory: string;
  optionScore: number | null;
}

interface CategoryResult {
  category?: string;
  result?: string;
}

/** How far somebody has come with an assessment, and what came of it. */
export interface AssessmentProgress {
  /** The question to go on with, or "test_completed". */
  nextQuestionType?: string | null;
  questions?: AssessmentAnswer[] | null;
  testResult?: string | null;
  categoryResult?: CategoryResult[] | null;
  fullTestMessage?: string | null;
}

/** Where known diabetes should stand in half a year. */
export interface GlucoseTarget {
  graphType?: number | null;
  /** What was measured, and in which unit. */
  type?: string | null;
  targetString?: string | null;
  bgRecommendation?: string | null;
  medicineRecommendation?: string | null;
  medicationStopped?: boolean | null;
}

/** The same for the diabetes risk questionnaire. */
export interface RiskProgress {
  endCode?: string | null;
  /** 0 while it is under way. */
  status?: number;
  questions?: RiskAnswer[] | null;
  extraAppTempData?: Partial<RiskBasics> | null;
  ageRisk?: string;
  waistRisk?: string;
  physicalRisk?: string;
  familyDiabRisk?: string;
  idrsRiskLevel?: string;
  recommendationMessage?: string;
  glucoseMessage?: string | null;
  confidenceLevel?: string | null;
  targetRangeResponse?: GlucoseTarget | null;
}

/** Either of the two, as a list of all assessments holds them and as their results are shown. */
export type AnyProgress = Omit<AssessmentProgress & RiskProgress, 'questions'> & {
  questions?: readonly (AssessmentAnswer | RiskAnswer)[] | null;
};

/** An assessment with its questions, and how far the person has come. */
export interface HealthCampRecord {
  assessment: { id: string; questions: AssessmentQuestion[] };
  previousResponse?: AssessmentProgress | null;
}

/** An assessment in the list of all of them. */
export interface AssessmentListItem {
  assessmentId?: string;
  /** A group name, a colon and the assessment's name with hyphens for blanks. */
  assessmentType?: string;
  assessmentLogo?: string;
  intensityLevel?: string;
  /** Seconds. */
  defaultTime?: number;
  previousResponse?: AnyProgress | null;
  isValidContinue?: boolean | null;
  isFirstTime?: boolean | null;
}
