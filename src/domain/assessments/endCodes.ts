import type { RiskProgress } from '../records/assessments';

/** What a risk questionnaire ends with: "1" the risk score, "2" the way on with known diabetes. */
export type RiskResult = '1' | '2';

const results: Partial<Record<string, RiskResult>> = {
  end1: '1',
  end2: '1',
  end3: '1',
  end4: '2',
  end5: '2',
  end6: '1',
  end7: '1',
};

/** The result that a record has come to; none while the questions go on. */
export const DRS = (record: { previousResponse?: RiskProgress | null }): RiskResult | undefined =>
  results[record.previousResponse?.endCode?.toLowerCase() ?? ''];
