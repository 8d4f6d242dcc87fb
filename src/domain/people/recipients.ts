interface Recipient {
  userId?: string;
  planId?: string;
}

const isOf =
  ({ userId }: Recipient) =>
  (other: Recipient) =>
    other.userId === userId;

/** Whether somebody is chosen, under whichever plan. */
export const isChosen = (chosen: readonly Recipient[], person: Recipient) => chosen.some(isOf(person));

/** Takes every entry of a person out. */
export const without = <Person extends Recipient>(chosen: readonly Person[], person: Recipient) =>
  chosen.filter((other) => !isOf(person)(other));

/** A tap on a person: chosen ones go, others come to the end. */
export const tapped = <Person extends Recipient>(chosen: readonly Person[], person: Person) =>
  isChosen(chosen, person) ? without(chosen, person) : [...chosen, person];

/** Under another plan a person is another entry. */
export const keyOf = ({ userId, planId }: Recipient) => `${userId}_${planId}`;

/** Adds everybody shown to those chosen before. */
export const withAll = <Person extends Recipient>(chosen: readonly Person[], shown: readonly Person[]) => [
  ...new Map([...chosen, ...shown].map((person) => [keyOf(person), person])).values(),
];

/** Which controls stand beside the list, and what the single one says. */
interface SelectControls {
  /** The plan at the last choice. */
  plan: string;
  label: 'Select All' | 'Remove All';
}

export const firstControls: SelectControls = { plan: 'Any', label: 'Select All' };

/** One control while the plan stays; once it has changed, one to add and, if anybody is chosen, one to remove. */
export const controlsFor = ({ plan, label }: SelectControls, planNow: string, chosen: number) =>
  plan === planNow ? [label] : (['Select All', ...(chosen > 0 ? (['Remove All'] as const) : [])] as const);

/** The choice and its controls after one of the controls was pressed. */
export function afterControl<Person extends Recipient>(
  pressed: SelectControls['label'],
  plan: string,
  chosen: readonly Person[],
  shown: readonly Person[],
): { chosen: Person[]; controls: SelectControls } {
  return pressed === 'Select All'
    ? { chosen: withAll(chosen, shown), controls: { plan, label: 'Remove All' } }
    : { chosen: [], controls: { plan, label: 'Select All' } };
}

/** The entries whose field holds the text, whatever the letter case; all of them without one. */
export function searchedData<Entry extends object>(
  text: string,
  list: readonly Entry[] | null | undefined,
  field: string,
  nested = false,
): Entry[] {
  if (text === '') return [...(list ?? [])];
  const wanted = text.toLowerCase();
  return (list ?? []).filter((entry) => {
    const record = (nested ? (entry as { broadcastDTOList?: object | null }).broadcastDTOList : entry) ?? {};
    const value = (record as Partial<Record<string, unknown>>)[field];
    return value !== undefined && value !== null && String(value).toLowerCase().includes(wanted);
  });
}

const sizeUnits = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** 1500 gives "1.5 KB". */
export function bytesToMegaBytes(bytes: number, decimals?: number): string {
  if (bytes === 0) return '0 Bytes';
  const power = Math.floor(Math.log(bytes) / Math.log(1000) + 1e-9);
  return `${Number((bytes / 1000 ** power).toFixed(decimals || 2))} ${sizeUnits[power]}`;
}
