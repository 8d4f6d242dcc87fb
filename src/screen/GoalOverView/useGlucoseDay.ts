import { useEffect, useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { useOnFocus } from '@/components/useOnFocus';
import { getFoodGraphArray } from '@/domain/readings/charts';
import { dayWindow } from '@/domain/time/dateWindows';
import { nfcSupported } from '@/platform/nfc';
import { useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import { getEnteredFoodItems } from '@/services/requests/food';
import type { Readings } from './useFigures';
import type { Subject } from './useSubject';

/** Whether the phone reads sensors; a question that fails changes nothing. */
function useReader(): boolean {
  const [supported, setSupported] = useState(false);
  useOnFocus(() => nfcSupported().then(setSupported, () => undefined));
  return supported;
}

/**
 * A day's glucose with what was eaten. People with a sensor see it as a curve. The readings show
 * whatever becomes of the food.
 */
export function useGlucoseDay({ id }: Subject, date: Date, readings: Readings | undefined) {
  const { isNfcSupported = false } = useRouteParameters('GoalOverView');
  const hasReader = useReader();
  const reply = readings && 'originalResp' in readings ? readings.originalResp : undefined;
  const isCurve = reply !== undefined && (hasReader || isNfcSupported || reply.showCGM === true);
  const [startTime, endTime] = dayWindow(date);
  const food = useLoaded(
    isCurve && id ? `${id}/${startTime}` : undefined,
    () => getEnteredFoodItems({ userId: id ?? '', startTime, endTime }),
    { onFocus: true },
  );
  const { failure } = food;
  useEffect(() => {
    if (failure !== undefined) showToast(failure);
  }, [failure]);
  return { hasReader, isCurve, points: getFoodGraphArray(reply ?? {}, food.value ?? []) };
}

export type GlucoseDay = ReturnType<typeof useGlucoseDay>;
