import { dayIn } from '../questionnaire/aboutYou';
import { dateText } from './riskFields';
import type { RiskFields } from './riskFields';
import type { RiskWay } from './riskWay';

/** Where somebody stands in the risk questionnaire, in a form that the phone can keep. */
export interface BegunRisk {
  /** Nothing is open while a stage's answers are on their way. */
  way: RiskWay;
  fields: Omit<RiskFields, 'born'> & { born: string };
}

export const begunRisk = (way: RiskWay, fields: RiskFields): BegunRisk => ({
  way,
  fields: { ...fields, born: dateText(fields.born) },
});

export const fieldsIn = ({ fields }: BegunRisk): RiskFields => ({ ...fields, born: dayIn(fields.born) });
