import type { IconName } from '@/components/Icon';
import type { DevicePriorityCategory, DevicePriorityEntry, RankedSource } from '@/services/records';

/** The kinds of figures whose sources can be put in order. */
export const groups: { label: string; category: string; icon: IconName }[] = [
  { label: 'Sleep', category: 'sleep', icon: 'sleep' },
  { label: 'Fitness', category: 'fitness', icon: 'run' },
  { label: 'Nutrition', category: 'nutrition', icon: 'food-apple-outline' },
  { label: 'Weight', category: 'bodyweight', icon: 'scale-bathroom' },
  { label: 'Blood Glucose', category: 'glucose', icon: 'water-outline' },
  { label: 'Blood Pressure', category: 'bloodpresure', icon: 'heart-pulse' },
];

const plain = (text = '') => text.trim().toLowerCase();

/** The sources of a kind by their ranks; food comes from nowhere else than from the person. */
export function sourcesOf(lists: readonly DevicePriorityCategory[], category: string): RankedSource[] {
  const found = lists.find(({ _id }) => plain(_id) === category)?.deviceList ?? [];
  const ranked = found.toSorted((one, other) => (one.sequence ?? 0) - (other.sequence ?? 0));
  return category === 'nutrition' ? ranked.filter(({ name }) => plain(name) === 'manual') : ranked;
}

/** Android has nothing of Apple's, but the source keeps its place in the order. */
export const isShown = ({ name }: RankedSource, platform: string) =>
  !(platform === 'android' && plain(name) === 'apple fit');

export const sourceLabel = ({ name = '' }: RankedSource) =>
  ({ 'apple fit': 'Apple Health', nfc: 'TolVix' })[plain(name)] ?? name;

const icons: Partial<Record<string, IconName>> = {
  'Apple Fit': 'heart',
  'Google Fit': 'heart-pulse',
  'Health Connect': 'sync',
  NFC: 'nfc',
  'Smart Scale': 'scale-bathroom',
  LinkBluCon: 'bluetooth',
  Dozee: 'sleep',
};

export const sourceIcon = ({ name = '' }: RankedSource): IconName => icons[name] ?? 'pencil-outline';

/** What is saved of a new order. */
export const ranksOf = (sources: readonly RankedSource[], catName: string, userId: string): DevicePriorityEntry[] =>
  sources.map(({ name = '' }, place) => ({ userId, deviceName: name, catName, sequence: place + 1 }));

/** The order after the rows in view have been moved; what isn't shown stays at its place. */
export function withOrder(all: readonly RankedSource[], shown: readonly RankedSource[]): RankedSource[] {
  const rest = [...shown];
  return all.map((source) => (shown.includes(source) ? (rest.shift() ?? source) : source));
}
