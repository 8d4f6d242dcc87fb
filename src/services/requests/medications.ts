import { path, queryValue } from '../addresses';
import { anything, ask, listOf } from '../ask';
import type { Answer } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendLog } from '../errorLog';
import type { DayMedication, LifePlan, MedicationRecord, MedicineInfo } from '../records';
import { getLifePlan } from './plans';

interface ChangedPlan {
  /** Empty when it couldn't be had, or nobody wants it any more. */
  data: LifePlan;
  /** 200, or 406 when an added medicine was there already. */
  status: number;
}

/** Whether somebody still looks at the medicines; a coach may have opened another participant meanwhile. */
type StillWanted = () => boolean;
const always = () => true;

/**
 * Reads the life plan anew once its medicines were changed, if it is still wanted. A change that failed
 * resolves with nothing.
 */
async function planAfter(
  change: Promise<Answer<unknown>>,
  email: string,
  failure: string,
  isWanted: StillWanted,
): Promise<ChangedPlan | undefined> {
  const changed = await change;
  if (!changed.ok) {
    if (changed.status === undefined) sendLog(failure, { error: changed.reason });
    return undefined;
  }
  const plan = isWanted() ? await getLifePlan(email) : undefined;
  if (plan && !plan.ok) sendLog(failure, { error: plan.reason });
  return { data: plan?.ok ? plan.body : {}, status: changed.status };
}

const ADDED_BEFORE = 406;

export const AddMedicationsData = (
  body: { email: string; medication: MedicationRecord[] },
  isWanted: StillWanted = always,
) =>
  planAfter(
    ask(EndpointTable.ADDMEDICATIONS, anything, { method: 'POST', body, success: [200, ADDED_BEFORE] }),
    body.email,
    'Add Medications Api Error',
    isWanted,
  );

export const updateMedicationsData = (
  body: { email: string; updatedBy: string; medication: MedicationRecord },
  isWanted: StillWanted = always,
) =>
  planAfter(
    ask(EndpointTable.UPDATEMEDICINE, anything, { method: 'PUT', body }),
    body.email,
    'Update Medications Api Error',
    isWanted,
  );

export async function DeleteMedicationsData(
  { email, obj }: { email: string; obj: MedicationRecord[] },
  isWanted: StillWanted = always,
) {
  const removal = ask(EndpointTable.ADDMEDICATIONS + path(email), anything, { method: 'DELETE', body: obj });
  const changed = await planAfter(removal, email, 'delete Medications Api Error', isWanted);
  return changed?.data;
}

export interface DayOfPlan {
  userId: string;
  /** Local date-time as ISO text with its offset from UTC. */
  date: string;
}

/** The medicines planned for a day. */
export const getLifePlanMedicationsForDay2 = ({ userId, date }: DayOfPlan) =>
  ask(EndpointTable.GETMEDICATIONSINLIFEPLAN + path(userId, date), listOf<DayMedication>());

/** Medicines whose name holds the typed text. */
export const getMedication = (text: string) =>
  ask(EndpointTable.MEDICATIONS + queryValue(text), listOf<MedicineInfo>());
