import { format } from 'date-fns/format';
import type { PlanOrder } from '../records/shop';
import { monthsText } from './prices';

const known: Partial<Record<string, string>> = {
  ACTIVE: 'Active',
  CANCELLED: 'Cancelled',
  UPCOMING: 'Upcoming',
  EXPIRED: 'Expired',
};

/** The word for a status that the server names. */
export const getStatusText = (status: string | null | undefined) => known[status ?? ''];

/** Green while an order runs, else red. */
export const getColorText = (status: string) => (status === 'ACTIVE' ? '#4cc93d' : '#ff7777');

const isLater = (date: string | undefined, now: Date) => date !== undefined && Date.parse(date) > now.getTime();

/** What has become of a plan order, in a word. */
export function stateWord({ subscription, subscriptionPlanResult }: PlanOrder, now: Date): string {
  const [entry] = subscription ?? [];
  if (!entry) return 'Failed';
  const word = getStatusText(entry.status);
  if (word) return word;
  if (entry.cancelled) return 'Cancelled';
  const hasNoEnd = subscriptionPlanResult?.price?.[0]?.noOfMonths === 0;
  return isLater(entry.endDate, now) || hasNoEnd ? 'Active' : 'Expired';
}

/** The length that was bought; nothing where the server doesn't want it shown. */
export function boughtLength({ hide_expire_info: hidden, subscriptionPlanResult }: PlanOrder): string | undefined {
  const { name, noOfMonths } = subscriptionPlanResult?.price?.[0] ?? {};
  if (noOfMonths === undefined) return undefined;
  if (hidden === false) return monthsText(noOfMonths);
  if (hidden !== true || name !== 'lifetime') return undefined;
  return noOfMonths === 0 ? 'Lifetime Access' : 'Months';
}

/** "Expires on 3rd March 2023" */
export function expiryText({ hide_expire_info: hidden, subscription }: PlanOrder, now: Date): string | undefined {
  const { endDate, cancelled } = subscription?.[0] ?? {};
  if (hidden !== false || !endDate || cancelled !== false || Number.isNaN(Date.parse(endDate))) return undefined;
  return `${isLater(endDate, now) ? 'Expires' : 'Expired'} on ${format(new Date(endDate), 'do MMMM yyyy')}`;
}
