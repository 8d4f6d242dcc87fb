/**
 * Tells through which partner a person came, by comparing the source and the profile's short code
 * with fixed partner codes. One factory builds most of the rules from a single code; the indigo
 * edition has its own, because its source code arrives at run time. A separate table turns some
 * programme codes into the source name that is sent on, and leaves the source alone otherwise.
 */
export interface Source {
  name: string;
  key: string;
  selected: boolean;
  visible: boolean;
  programCode: string | null;
  hasPayLoadinDeepLink: boolean;
  cobrandingLogoURL: string;
  splitSourceBy: string;
  partnerShortCode: string;
  clinicsAssigned: boolean;
  regionConfig?: Record<string, unknown>;
}

/** The sources known until the remote configuration brings the real list. */
export const remoteConfigFile: Source[] = [
  {
    name: 'QV',
    key: 'QV',
    selected: false,
    visible: true,
    programCode: null,
    hasPayLoadinDeepLink: false,
    cobrandingLogoURL: '',
    splitSourceBy: '',
    partnerShortCode: 'QV',
    clinicsAssigned: true,
  },
];

/**
 * The rules compare with these values, not with the keys: GARNETHOLM is matched as GH and
 * ODEL_HEALTHCARE as ODEL.
 */
export const partners = {
  CORPORATE: '',
  VASKORN: 'VASKORN',
  PELUDRIX: 'PELUDRIX',
  POMU: 'POMU',
  KZT: 'KZT',
  WNF: 'WNF',
  RUVEX: 'RUVEX',
  ODEL_HEALTHCARE: 'ODEL',
  BELVANSUGAR: 'BELVANSUGAR',
  ZENTHORIA: 'ZT',
  UBN_GARNETHOLM: 'UBN_GARNETHOLM',
  DUMMYCORPORATE: 'DUMMYCORPORATE',
  VIMBRACARE: 'VIMBRACARE',
  KEPLIFE: 'KEPLIFE',
  UBN_NETWORK: 'UBN',
  GARNETHOLM: 'GH',
  WEXATRAVK: 'WEXATRAVK',
} as const;

/** The part of the store that tells through whom a person came. */
export interface Origin {
  source?: string | null;
  sourceConstants?: { ruvex?: unknown } | null;
  profileDetails?: { partnerShortCode?: string | null } | null;
}

/**
 * Letter case is ignored, so Pomu equals POMU. Anything that is not a text, or is empty, equals
 * nothing, so a missing source can't match a code that isn't set.
 */
const same = (one: unknown, other: string) =>
  typeof one === 'string' && one !== '' && one.toLowerCase() === other.toLowerCase();

/**
 * Either place is enough: a profile with the code counts even when the source is empty or names
 * someone else.
 */
const cameThrough =
  (code: string) =>
  ({ source, profileDetails }: Origin): boolean =>
    same(source, code) || same(profileDetails?.partnerShortCode, code);

export const isVaskornUser = cameThrough(partners.VASKORN);
export const isGarnetholmUser = cameThrough(partners.GARNETHOLM);
export const isPomuUser = cameThrough(partners.POMU);
export const isWexaTravkUser = cameThrough(partners.WEXATRAVK);
export const isODELUser = cameThrough(partners.ODEL_HEALTHCARE);
export const isKZTUser = cameThrough(partners.KZT);
export const isBELVANSUGARUser = cameThrough(partners.BELVANSUGAR);
export const isZenthoriaUser = cameThrough(partners.ZENTHORIA);
export const isUBNUser = cameThrough(partners.UBN_NETWORK);

/** The indigo edition: its source code comes with the remote configuration. */
export function isRuvexUser({ source, sourceConstants, profileDetails }: Origin): boolean {
  // Read at each call, so a configuration that arrives later takes effect. Until then only the
  // profile's code can match.
  const code = sourceConstants?.ruvex;
  return (typeof code === 'string' && same(source, code)) || same(profileDetails?.partnerShortCode, partners.WNF);
}

export const isChennaiUser = (_state?: unknown) => false;

/**
 * Keys must be in capitals, because the programme code is upper-cased before the lookup: Kzt-Dm2
 * finds KZT-DM2.
 */
const programmes: Record<string, string> = {
  'KZT-WM1': 'kzt',
  'KZT-DM1': 'kzt_diabetes',
  'KZT-DM2': 'kzt_diabetes',
};

/** The source as the engagement service knows it. */
export const handleClevertapSource = <Text extends string | null | undefined>(
  source: Text,
  programCode?: string | null,
): Text | string => programmes[programCode?.toUpperCase() ?? ''] ?? source;
