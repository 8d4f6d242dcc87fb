import type { PartnerSource } from '@/services/records';

/** What a code from a link says about the person who opened it. */
interface LinkCodeMeaning {
  referalCode: string;
  signInPayload?: string;
  programCode?: string;
}

/**
 * Reads a link's code: it begins with a partner's short code, possibly followed by a separator and a
 * payload that signs the person in, or else it is a referral code.
 */
export function readLinkCode(code: string, partners: readonly PartnerSource[]): LinkCodeMeaning {
  const shortCode = ({ name, partnerShortCode }: PartnerSource) => (name ? partnerShortCode.toLowerCase() : '');
  // A friend's code and a payload may hold a short code by chance, and one short code may begin with another.
  const [partner] = partners
    .filter((one) => code.toLowerCase().startsWith(shortCode(one)))
    .sort((one, other) => shortCode(other).length - shortCode(one).length);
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
