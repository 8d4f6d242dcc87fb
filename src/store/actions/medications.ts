import { queryValue } from '@/services/addresses';
import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import type { DayMedication, LifePlan, MedicationRecord } from '@/services/records';
import { handleInvalidResponses } from '@/services/handleInvalidResponses';
import { getApiData, postApiData, timeoutGetApiData } from '@/services/apiData';
import { FETCHMEDICINE, MEDICINELOADING } from '../actionTypes';
import type { AppDispatch } from '../rootReducer';
import { change, LONG_PATIENCE, messageOf, path, read } from './sending';
import { newestInSession } from './storingLoad';

interface ChangedPlan {
  data: LifePlan;
  /** 200, or 406 when an added medicine was there already. */
  status: number;
}

/**
 * Reads the life plan anew once its medicines were changed. Anything else than success
 * resolves with nothing, so that only a plan that the server has just sent is stored.
 */
async function planAfter(
  request: Promise<Response>,
  accepted: number[],
  email: string,
  failure: string,
): Promise<ChangedPlan | undefined> {
  try {
    const { status } = await request;
    if (!accepted.includes(status)) return undefined;
    const reply = await getApiData(EndpointTable.LIFEPLAN + path(email));
    if (reply.status !== 200) throw new Error(`Life plan response ${reply.status}`);
    return { data: (await reply.json()) as LifePlan, status };
  } catch (error) {
    sendLog(failure, { error: messageOf(error) });
    return undefined;
  }
}

export const AddMedicationsData = (body: { email: string; medication: MedicationRecord[] }) =>
  planAfter(
    postApiData(EndpointTable.ADDMEDICATIONS, body, true, 'application/json'),
    [200, 406],
    body.email,
    'Add Medications Api Error',
  );

export const updateMedicationsData = (body: { email: string; updatedBy: string; medication: MedicationRecord }) =>
  planAfter(
    change('PUT', EndpointTable.UPDATEMEDICINE, body, LONG_PATIENCE),
    [200],
    body.email,
    'Update Medications Api Error',
  );

export async function DeleteMedicationsData({ email, obj }: { email: string; obj: MedicationRecord[] }) {
  const removal = change('DELETE', EndpointTable.ADDMEDICATIONS + path(email), obj, LONG_PATIENCE);
  const changed = await planAfter(removal, [200], email, 'delete Medications Api Error');
  return changed?.data;
}

interface DayOfPlan {
  userId: string;
  /** Local date-time as ISO text with its offset from UTC. */
  date: string;
}

const medicinesOf = ({ userId, date }: DayOfPlan) => EndpointTable.GETMEDICATIONSINLIFEPLAN + path(userId, date);

const dayOf = ({ userId, date }: DayOfPlan) => `${userId} ${date.slice(0, 10)}`;

const newestDay = newestInSession();
let storedDay = '';

/**
 * Loads the medicines of a day. Those of another day never stay under it, also when the load fails.
 * Resolves with whether they came, or with nothing once a newer load has begun.
 */
export const getLifePlanMedicationsForDay = (day: DayOfPlan) => async (dispatch: AppDispatch) => {
  const isNewest = newestDay();
  const keep = (value: DayMedication[]) => {
    storedDay = dayOf(day);
    dispatch({ type: FETCHMEDICINE, value });
  };
  const emptyOtherDay = () => {
    if (storedDay !== dayOf(day)) keep([]);
  };
  dispatch({ type: MEDICINELOADING, value: true });
  let loaded = false;
  try {
    const reply = await getApiData(medicinesOf(day));
    const medicines = reply.status === 200 ? ((await reply.json()) as DayMedication[]) : undefined;
    if (!isNewest()) return undefined;
    loaded = medicines !== undefined;
    if (medicines) keep(medicines);
    else {
      emptyOtherDay();
      await handleInvalidResponses(reply);
    }
  } catch {
    if (isNewest()) emptyOtherDay();
  }
  if (!isNewest()) return undefined;
  dispatch({ type: MEDICINELOADING, value: false });
  return loaded;
};

/** The same list for a caller that keeps it; resolves with nothing when no reply comes. */
export const getLifePlanMedicationsForDay2 = (day: DayOfPlan): Promise<Response | undefined> =>
  timeoutGetApiData(medicinesOf(day), LONG_PATIENCE).catch(() => undefined);

/** Medicines whose name holds the typed text. */
export const getMedication = (text: string) => read(EndpointTable.MEDICATIONS + queryValue(text));
