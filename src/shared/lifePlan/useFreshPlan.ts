import { useOnFocus } from '@/components/useOnFocus';
import { useOnReturn } from '@/components/useOnReturn';
import { useAppDispatch } from '@/store';
import { isPlanFresh, refreshLifePlan } from '@/store/actions';

/** Keeps a page that shows the participant's plan from naming the dose that was right when the app was opened. */
export function useFreshPlan() {
  const dispatch = useAppDispatch();
  const refresh = () => isPlanFresh() || dispatch(refreshLifePlan());
  useOnFocus(refresh);
  useOnReturn(refresh);
}
