import { useConclude } from '@/components/useConclude';
import { tellFailure } from '@/services/ask';
import type { HealthRecord } from '@/services/records';
import { deleteDocuments } from '@/services/requests/documents';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { getLabReportData, getPrescriptionData, setLabReportData, setPrescriptionData } from '@/store/actions';

/**
 * Deletes documents of the signed-in participant. Whatever the server answers, the lists are loaded anew:
 * they show what it has kept. False when there was no answer.
 */
export function useDeletion() {
  const dispatch = useAppDispatch();
  const conclude = useConclude();
  const id = useAppSelector((state) => state.product.profileDetails.id) ?? '';
  return async (reportIds: readonly string[]): Promise<boolean> => {
    const answer = await deleteDocuments(reportIds, id);
    conclude(answer, { what: reportIds.length === 1 ? 'document' : 'selection', done: 'deleted' });
    if (!answer.ok && answer.status === undefined) return false;
    if (answer.ok) {
      const { labReportData, prescriptionData, documentOwners } = store.getState().product;
      const isKept = ({ id: document = '' }: HealthRecord) => !reportIds.includes(document);
      if (documentOwners.labReportData === id) dispatch(setLabReportData(labReportData.filter(isKept), id));
      if (documentOwners.prescriptionData === id) dispatch(setPrescriptionData(prescriptionData.filter(isKept), id));
    }
    void Promise.all([dispatch(getLabReportData(id)), dispatch(getPrescriptionData(id))]).then((lists) => {
      const failed = lists.find(({ ok }) => !ok);
      if (failed) tellFailure(failed);
    });
    return true;
  };
}
