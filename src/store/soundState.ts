import { careTeam, dashboardDetails, lifePlan, nomineeList, partnerList, profile } from '@/services/keptRecords';
import { isRecord, withoutNulls } from '@/domain/basics/values';

type Slice = Record<string, unknown>;

/** What the server's records must look like, by the field that keeps them. */
const forms = new Map<string, (stored: unknown) => unknown>(
  Object.entries({
    profileDetails: profile,
    patientProfileDetails: profile,
    productData: lifePlan,
    patientProductData: lifePlan,
    dashboardDetailData: dashboardDetails,
    healthCoachDetails: careTeam,
    nominatedList: nomineeList,
    remoteSourceList: partnerList,
  }),
);

/** Whether a stored value can stand where the slice has a value of its own: a list, a record or anything at all. */
function fits(field: string, stored: unknown, own: unknown): boolean {
  const form = forms.get(field);
  if (form) return form(stored) !== undefined;
  if (own === null || own === undefined) return true;
  if (Array.isArray(own)) return Array.isArray(stored);
  return typeof own === 'object' ? typeof stored === 'object' && stored !== null : stored !== null;
}

/**
 * What of a stored session the app can live with. An older app has kept replies of any form, with
 * nulls in them, and a text in place of a profile would stop every page at each start.
 */
export function soundState(stored: object, own: object): object {
  const slices = Object.entries(stored).flatMap(([name, slice]) => {
    const ownSlice = (own as Slice)[name];
    if (!isRecord(ownSlice)) return [[name, slice]];
    if (!isRecord(slice)) return [];
    // The slice that keeps replies. In the others a null is the app's own, and goes to the server as one.
    const held = name === 'product' ? (withoutNulls(slice) as Slice) : slice;
    const sound = Object.entries(held).filter(([field, value]) => fits(field, value, ownSlice[field]));
    return [[name, Object.fromEntries(sound)]];
  });
  return Object.fromEntries(slices) as object;
}
