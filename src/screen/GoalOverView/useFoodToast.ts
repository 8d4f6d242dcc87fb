import { useRef } from 'react';
import { useOnFocus } from '@/components/useOnFocus';
import { useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';

/** Tells that food was added: once for each return from a food page, which brings parameters of its own. */
export function useFoodToast() {
  const parameters = useRouteParameters('GoalOverView');
  const told = useRef<object>(undefined);
  useOnFocus(() => {
    if (parameters.screenName === 'FoodSearch' && told.current !== parameters) showToast('Food has been added!');
    told.current = parameters;
  });
}
