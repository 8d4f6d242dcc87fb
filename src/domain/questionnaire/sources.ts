import { partners } from '../people/partners';
import type { Source } from '../people/partners';
import { checkUser } from '../people/roles';

const REFERRAL = 'Referral Code';
const OTHER = 'Other';

export const isCode = (source: Source, code: string) => source.partnerShortCode?.toLowerCase() === code.toLowerCase();

/** The maker's own source, with which everybody starts. */
const OWN_SOURCE = 'QV';

/** The ways through which a person came: the maker and a referral code, or "Other" where the maker isn't listed. */
export function sourceRows(sources: readonly Source[], referralCode: string): Source[] {
  const isListed = sources.some((source) => isCode(source, OWN_SOURCE));
  const rows = isListed
    ? sources.filter((source) => isCode(source, OWN_SOURCE) || (source.name === REFERRAL && referralCode !== ''))
    : sources.filter(({ name }) => name === OTHER);
  return rows.map((source) => ({ ...source, selected: true }));
}

/** Whether the person may type where they come from. */
export const isOtherSource = (sources: readonly Source[]) => sourceRows(sources, '').some(({ name }) => name === OTHER);

/** The short code whose configuration counts; a referral code is none. */
export const sourceCodeOf = (sources: readonly Source[], source: string) =>
  (isOtherSource(sources) && source) || OWN_SOURCE;

/** How the person's answer reads. */
export function sourceText(source: string, referralCode: string): string {
  if (referralCode) return `${REFERRAL}: ${referralCode}`;
  return source.toLowerCase() === 'qv' ? 'Quorvellin' : source;
}

/** Whether the partner of a source code wants to know at which clinic a participant has signed up. */
export const asksForClinic = (sources: readonly Source[], sourceCode: string, role?: string | null) =>
  checkUser(role) && (sources.find((source) => isCode(source, sourceCode))?.clinicsAssigned ?? false);

const brands: Record<string, string> = {
  [partners.POMU]: 'Pomu Ayurveda',
  [partners.ODEL_HEALTHCARE]: 'ODEL Healthcare',
};

/** A partner without a brand of its own leaves the place of the name empty. */
export const clinicQuestion = (partner?: string) =>
  `Which ${brands[partner ?? ''] ?? ''} clinic did you sign up for the program at?`;
