/*
 * Gives the life plan's questionnaire its starting values and works out what an answer changes in
 * them. The risk questionnaire takes the full record once, then spreads the partial result for
 * each answered page over it, so a field keeps its value until an answer names it.
 */
import { feetTocm } from '../basics/units';
import { calculateBMI } from '../day/healthFigures';
import { fitnessLevelSubTitleOptions } from '../questionnaire/options';
import type { AssessmentOption } from '../records/assessments';
import type { RiskBasics } from '../records/questionnaire';
import { fullName } from '../people/names';
import type { RiskFields } from './riskFields';

/** The record that the questionnaire for a life plan goes on from, before anything is answered. */
export const beginBasics = (email: string, now: number): RiskBasics => ({
  email,
  name: '',
  mobile: '',
  dob: now,
  gender: '',
  weight: '',
  height: '',
  heightInCms: 42,
  bmi: '',
  bmiString: '',
  fitnessLevel: '',
  fitnessLevelDescription: '',
  fitnessLevelDescriptionIndex: 0,
  step1Completed: true,
  answerCompleted: true,
  currentAnswerWas: '',
  currentQuestion: '',
  currentQuestionWas: '',
  heightInPoints: '',
  dobCount: 2,
  genderCount: 2,
  heightCount: 2,
  mobileCount: 2,
  nameCount: 2,
  weightCount: 2,
  heightIndexVal: 70,
  weightIndex: 65,
  weightNum: 65,
  secondTime: false,
  showGender: false,
  showInput: false,
  showDateQuestion: true,
  showGenderQuestion: true,
  showHeightQuestion: true,
  showInputQuestion: true,
  showMobileQuestion: true,
  showWeightQuestion: true,
  showFitnessLevel: true,
});

/** What an answer changes in that record. */
export function basicsFrom(
  alias: string,
  fields: RiskFields,
  option?: AssessmentOption,
  place = 0,
): Partial<RiskBasics> {
  const { centimetres, feet } = fields.height;
  switch (alias) {
    case 'name':
      return { name: fullName(fields), mobile: fields.mobile };
    case 'dob':
      return { dob: fields.born.getTime() };
    case 'gender':
      // For 'Trans' this stands only until the sex assigned at birth is answered, which overwrites
      // it.
      return { gender: fields.gender };
    case 'weight':
      return { weight: String(fields.weight) };
    case 'height': {
      // The BMI comes from the centimetres, the stored height from the feet: 171 cm at 65 kg gives
      // '22.2' but a height of '170'. A changed weight leads on to this page again, so the BMI
      // follows it.
      const { bmiVal, bmiTxt } = calculateBMI(centimetres, Number(fields.weight));
      return { height: String(feetTocm(feet)), heightInCms: feetTocm(feet), bmi: bmiVal, bmiString: bmiTxt };
    }
    case 'physicalActivity':
      // Only the place joins an option to its text, so both lists must keep the same order: with
      // 'Light' third, place 2 picks its text.
      return {
        fitnessLevel: String(option?.alias ?? ''),
        fitnessLevelDescription: fitnessLevelSubTitleOptions[place] ?? '',
        fitnessLevelDescriptionIndex: place,
      };
    default:
      return {};
  }
}
