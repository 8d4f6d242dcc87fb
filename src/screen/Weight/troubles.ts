/*
 * Gives each trouble its sentence, except 'refused': the type excludes it, so a lookup needs that
 * case handled first.
 */
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import type { Trouble } from './scaleLink';

export const SWITCH_ON = 'Please switch on Bluetooth and try again.';

export const troubleTexts: Record<Exclude<Trouble, 'refused'>, string> = {
  off: SWITCH_ON,
  unreachable: "Your scale couldn't be reached. Please keep it close to your phone and try again.",
  failed: SOMETHING_WENT_WRONG,
};
