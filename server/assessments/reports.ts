import { cardNames, nameOf, nutritionNames } from '@/domain/assessments/names';
import { assessmentName, cardOf } from '@/domain/assessments/list';
import { fullName } from '@/domain/people/names';
import type { AnyProgress } from '@/services/records';
import { canBePrinted, pdfOf, type PdfPage } from '../files';
import type { Person } from '../people';
import { assessmentList } from './exchange';

const LINE = 70;

/** A text in lines that fit on the page. */
function lines(text: string): string[] {
  const found: string[] = [];
  for (const word of text.split(/\s+/)) {
    const last = found.at(-1);
    if (last === undefined || last.length + word.length >= LINE) found.push(word);
    else found[found.length - 1] = `${last} ${word}`;
  }
  return found;
}

const part = (text: string | null | undefined) => (text ? ['', ...lines(text)] : []);

function told(progress: AnyProgress): string[] {
  const { testResult, categoryResult, fullTestMessage, idrsRiskLevel, endCode, targetRangeResponse } = progress;
  const isRiskKnown = !['end4', 'end5'].includes(endCode ?? '');
  return [
    ...(testResult ? [`Overall: ${testResult}`] : []),
    ...(idrsRiskLevel && isRiskKnown ? [`Indian Diabetes Risk Score: ${idrsRiskLevel}`] : []),
    ...(categoryResult ?? []).map(
      ({ category, result }) => `${nameOf(cardNames, category) || nameOf(nutritionNames, category)}: ${result}`,
    ),
    ...part(fullTestMessage),
    ...part(progress.recommendationMessage),
    ...part(targetRangeResponse?.bgRecommendation),
    ...part(targetRangeResponse?.medicineRecommendation),
  ];
}

/** The kinds of reports: what each is called, and what it holds. */
const kinds = {
  mental: ['Stress report', (name: string) => name === 'Mental'],
  nutrition: ['Nutrition report', (name: string) => name === 'Nutrition'],
  fitness: ['Fitness report', (_: string, type: string) => type.startsWith('Physical:')],
  holistic: ['Holistic health report', () => true],
} satisfies Record<string, [title: string, holds: (name: string, type: string) => boolean]>;

export type AssessmentReportKind = keyof typeof kinds;
export const isReportKind = (kind: string): kind is AssessmentReportKind =>
  kind !== 'holistic' && Object.hasOwn(kinds, kind);

/** The report of the latest results, a page for each; none before the first one, or before the last for all of them. */
export function reportOf(person: Person, kind: AssessmentReportKind): { title: string; file: Buffer } | undefined {
  const [title, holds] = kinds[kind];
  const { assessmentList: all, isAllTestCompleted } = assessmentList(person);
  if (kind === 'holistic' && !isAllTestCompleted) return undefined;
  const name = fullName(person.profile);
  const pages = all.flatMap((item): PdfPage[] => {
    const { assessmentType = '', isFirstTime, previousResponse } = item;
    if (isFirstTime || !previousResponse || !holds(assessmentName(assessmentType), assessmentType)) return [];
    const heading = kind === 'mental' || kind === 'nutrition' ? title : cardOf(item).title;
    return [
      { title: heading, lines: [canBePrinted(name) ? name : person.profile.email, '', ...told(previousResponse)] },
    ];
  });
  return pages.length > 0 ? { title, file: pdfOf(pages) } : undefined;
}
