import type { PartnerSource } from '@/services/records';

/** What a code from a link says about the person who opened it. */
export interface LinkCodeMeaning {
  referalCode: string;
  signInPayload?: string;
  programCode?: string;
}

/**
 * Reads a link's code: a partner's short code, possibly followed by a separator and a
 * payload that signs the person in, or else a referral code.
 */
export function readLinkCode(code: string, partners: readonly PartnerSource[]): LinkCodeMeaning {
  const wanted = code.toLowerCase();
  const shortCode = ({ name, partnerShortCode }: PartnerSource) => (name ? partnerShortCode.toLowerCase() : '');
  // A payload is long enough to hold another partner's short code by chance, so what the code begins with comes first.
  const begins = (one: PartnerSource) =>
    shortCode(one) !== '' && wanted.startsWith(shortCode(one)) && /[^a-z\d]/.test(wanted.charAt(shortCode(one).length));
  const partner =
    partners.find((one) => shortCode(one) === wanted) ??
    partners.filter(begins).sort((one, other) => shortCode(other).length - shortCode(one).length)[0] ??
    partners.find((one) => wanted.includes(shortCode(one)));
  if (!partner) return { referalCode: code };
  return {
    referalCode: '',
    signInPayload: partner.hasPayLoadinDeepLink ? code.slice(partner.partnerShortCode.length + 1) : undefined,
    programCode: partner.programCode || undefined,
  };
}

/** The last value of a query parameter, just as it stands in the address. */
function queryParameter(url: string, name: string): string | undefined {
  return [...url.matchAll(new RegExp(`[?&]${name}=([^&]*)`, 'g'))].at(-1)?.[1];
}

interface LaunchLink {
  url?: string;
  utmParameters: Record<string, string>;
}

/** The code that the link which opened the app carries; empty when it carries none. */
export function codeOfLink({ url = '', utmParameters }: LaunchLink): string {
  if (Object.keys(utmParameters).length > 0) return utmParameters.utm_medium ?? '';
  return queryParameter(url, 'utm_medium') ?? queryParameter(url, 'referall') ?? '';
}
