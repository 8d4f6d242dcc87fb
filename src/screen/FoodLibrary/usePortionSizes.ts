import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { tellFailure } from '@/services/ask';
import { getDietMeasurements } from '@/services/requests/food';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeDietMeasurements } from '@/store/actions';

/** The portion sizes that any dish may have, and the chosen one. */
export function usePortionSizes() {
  const dispatch = useAppDispatch();
  const known = useAppSelector((state) => state.foodLibrary.foodMeasurements);
  const [sizePlace, setSizePlace] = useState(0);
  useLoaded('sizes', async () => {
    const answer = await getDietMeasurements();
    if (answer.ok) dispatch(storeDietMeasurements(answer.body));
    else if (answer.status !== undefined) tellFailure(answer);
    return answer;
  });
  const chosen = known[sizePlace];
  return {
    chosen,
    wheel: {
      sizes: known.length > 0 ? known.map(({ name = '' }) => name) : ['choose'],
      sizePlace,
      onSize: setSizePlace,
      picture: chosen?.imageLink,
    },
  };
}
