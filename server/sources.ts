import type { DevicePriorityEntry } from '@/services/records';
import { Refusal } from './refusal';

/** The kinds of figures that several sources can know. */
const kinds = ['sleep', 'fitness', 'nutrition', 'bodyweight', 'glucose', 'bloodpresure'] as const;
type SourceKind = (typeof kinds)[number];

/** Where each kind comes from, the most trusted first. */
export type Sources = Record<SourceKind, string[]>;

export const usualSources = (): Sources => ({
  sleep: ['manual', 'Health Connect', 'Apple Fit'],
  fitness: ['manual', 'Health Connect', 'Apple Fit', 'Google Fit'],
  nutrition: ['manual', 'Google Fit', 'Apple Fit'],
  bodyweight: ['manual', 'Smart Scale', 'Health Connect', 'Apple Fit'],
  glucose: ['manual', 'NFC', 'LinkBluCon', 'Health Connect', 'Apple Fit'],
  bloodpresure: ['manual', 'Health Connect', 'Apple Fit'],
});

/** The same with one source trusted most wherever it is known. */
export function sourcesLedBy(name: string): Sources {
  const sources = usualSources();
  for (const kind of kinds) {
    if (sources[kind].includes(name)) sources[kind] = [name, ...sources[kind].filter((other) => other !== name)];
  }
  return sources;
}

export const rankedSources = (sources: Sources) =>
  kinds.map((kind) => ({
    _id: kind,
    deviceList: sources[kind].map((name, place) => ({ _id: `${kind}-${name}`, name, sequence: place + 1 })),
  }));

/** Takes over a new order. Sources that it leaves out follow behind. */
export function rankSources(sources: Sources, ranks: readonly DevicePriorityEntry[]) {
  for (const kind of new Set(ranks.map(({ catName }) => catName))) {
    const known = kinds.find((one) => one === kind);
    if (!known) throw new Refusal(400, 'This kind of figure is not known.');
    const order = ranks
      .filter(({ catName }) => catName === kind)
      .toSorted((one, other) => one.sequence - other.sequence)
      .map(({ deviceName }) => deviceName)
      .filter((name) => sources[known].includes(name));
    sources[known] = [...order, ...sources[known].filter((name) => !order.includes(name))];
  }
}
