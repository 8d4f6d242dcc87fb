import { useLoaded } from '@/components/useLoaded';
import { useNow } from '@/components/useNow';
import { logErrorToConsole } from '@/services/errorLog';
import { getDashboardDetails } from '@/services/requests/dashboard';
import { getNomineesList } from '@/services/requests/plans';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { addNominees, setDashboardDetailData } from '@/store/actions';

export function logDashboardError(error: unknown, functionClass: string) {
  logErrorToConsole(error, { screenName: 'Dashboard', functionClass, id: store.getState().auth.user.email ?? null });
}

const MINUTE = 60_000;

/** The server words the cards for a day and a place: "Thursday", "in 12 days". */
const dayAndPlace = (time: Date) => `${time.toDateString()} ${time.getTimezoneOffset()}`;

/**
 * Loads the cards that the server chooses for the participant and, once what lies below the window's edge is
 * drawn, the nominees. What is stored stays until newer ones come.
 */
export function useDetails(whole: boolean) {
  const dispatch = useAppDispatch();
  const id = useAppSelector((state) => state.product.profileDetails.id) || undefined;
  const mayNominate = useAppSelector((state) => state.product.productData?.nominee_applicable === true);

  const now = useNow(MINUTE, dayAndPlace);

  const cards = useLoaded(id && `${id}/${dayAndPlace(now)}`, () => getDashboardDetails(id ?? ''), {
    onFocus: true,
    onAnswer: (answer) => {
      if (answer.ok) dispatch(setDashboardDetailData(answer.body));
      else logDashboardError(new Error(answer.reason), 'getApiData');
    },
  });
  useLoaded(whole && mayNominate ? id : undefined, () => getNomineesList({ userId: id ?? '' }), {
    onFocus: true,
    onAnswer: (answer) => {
      if (answer.ok) dispatch(addNominees(answer.body));
      else logDashboardError(new Error(answer.reason), 'getNomineesList');
    },
  });

  const failed = cards.failure !== undefined;
  return { failed, awaited: cards.loading && !failed, load: cards.reload };
}
