import type { Shape } from './ask';
import type {
  CareTeamMember,
  DashboardDetails,
  LifePlan,
  LifePlanRequests,
  NomineeList,
  PartnerSource,
  Profile,
} from './records';
import { isRecord } from '@/domain/basics/values';

const isListOfRecords = (value: unknown) => Array.isArray(value) && value.every(isRecord);

/** A record whose named fields, where they hold anything, hold lists of records. */
export const recordWithLists =
  <Body extends object>(...fields: (keyof Body & string)[]): Shape<Body> =>
  (body) =>
    isRecord(body) && fields.every((field) => body[field] === undefined || isListOfRecords(body[field]))
      ? (body as Body)
      : undefined;

// What the phone keeps is looked at more closely than other replies: in a wrong form it would
// stop the page that shows it at every start.

export const profile = recordWithLists<Profile>('subscriptionPlans');

export const dashboardDetails = recordWithLists<DashboardDetails>('products', 'connectNow', 'events');

export const nomineeList = recordWithLists<NomineeList>('list');

export const recordList =
  <Item extends object>(): Shape<Item[]> =>
  (body) =>
    isListOfRecords(body) ? (body as Item[]) : undefined;

export const careTeam = recordList<CareTeamMember>();

export const partnerList = recordList<PartnerSource>();

const regimes = recordWithLists<LifePlanRequests>(
  'rxRegime',
  'dietRegime',
  'fitnessRegime',
  'smregime',
  'dietGoal',
  'fitnessGoal',
);

export const lifePlan: Shape<LifePlan> = (body) =>
  isRecord(body) && regimes(body.lifePlanRequests ?? {}) ? (body as LifePlan) : undefined;
