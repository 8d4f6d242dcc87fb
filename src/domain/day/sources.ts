/** Where a figure can come from, by the key that the server writes. */
export const DATA_SOURCES = {
  GOOGLE_FIT: 'googleFit',
  APPLE_HEALTH: 'appleFit',
  DOZEE: 'dozee',
  HEALTH_CONNECT: 'healthConnect',
  NFC: 'nfc',
  LINK_BLU_CON: 'linkBluCon',
  MANUAL: 'manual',
} as const;

export const SOURCE_DISPLAY_NAMES = {
  [DATA_SOURCES.GOOGLE_FIT]: 'Google Fit',
  [DATA_SOURCES.APPLE_HEALTH]: 'Apple Health',
  [DATA_SOURCES.DOZEE]: 'Dozee',
  [DATA_SOURCES.HEALTH_CONNECT]: 'Health Connect',
  [DATA_SOURCES.NFC]: 'TolVix',
  [DATA_SOURCES.LINK_BLU_CON]: 'LinkBlucon',
  [DATA_SOURCES.MANUAL]: 'Manual',
} as const;

interface Sourced {
  /** The summary of a month may name several, with commas between them. */
  src?: string | null;
}

/** All that a list comes from, the devices in their order before "Manual". What nobody knows counts as that. */
export function sourcesOf(entries: readonly Sourced[]): string[] {
  const present = new Set(entries.flatMap(({ src }) => src?.toLowerCase().split(',')));
  const names = Object.entries(SOURCE_DISPLAY_NAMES).flatMap(([key, name]) =>
    present.has(key.toLowerCase()) ? name : [],
  );
  return names.length > 0 || entries.length === 0 ? names : [SOURCE_DISPLAY_NAMES.manual];
}

/** The source that a list is shown under: the first of the devices, in their order, or "Manual". */
export const getSourceDisplayName = (entries: readonly Sourced[]): string =>
  sourcesOf(entries)[0] ?? SOURCE_DISPLAY_NAMES.manual;

export const findSourceData = (entries: readonly Sourced[], key: string) =>
  entries.some(({ src }) => src?.toLowerCase() === key.toLowerCase());

const sameSource: Record<string, string> = {
  'apple fit': 'apple health',
  'google fit': 'google fit',
  manual: 'manual',
  dozee: 'dozee',
  'health connect': 'health connect',
};

/** Whether the device that comes first in the participant's list is the one a figure is from. */
export const checkSources = (priorityName: string, displayName: string) =>
  sameSource[priorityName.trim().toLowerCase()] === displayName.trim().toLowerCase();

/** A device's name as people know it. */
export const getCorrectSource = (name: string | null | undefined) =>
  name?.trim().toLowerCase() === 'apple fit' ? 'Apple Health' : (name ?? '');
