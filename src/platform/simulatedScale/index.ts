import { simulated } from '../simulated';

/** The id of the Bluetooth scale that every browser has near. */
export const SIMULATED_SCALE = 'A4:C1:38:71:20:01';

/** Ohms, of whoever stands on it. */
export const SIMULATED_IMPEDANCE = 512;

const USUAL_WEIGHT = 71.2;

let steppedOn: string | undefined;
const listeners = new Set<() => void>();

/** The event "stepon" puts somebody else on the scales. */
if (typeof window !== 'undefined') {
  window.addEventListener?.('stepon', (event) => {
    steppedOn = String((event as CustomEvent<string | number>).detail);
    listeners.forEach((listener) => listener());
  });
}

export function onStepOn(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const isNear = () => simulated('scale') !== 'none';
export const fallsSilent = () => simulated('scale') === 'lost';

/** The weight of whoever stands on the scale, in the unit that it is set to ("?scale=64.2", "?scale=150lb"). */
export function onScale(): { weight: number; unit: 'kg' | 'lb' } {
  const text = steppedOn ?? simulated('scale') ?? '';
  return { weight: Number.parseFloat(text) || USUAL_WEIGHT, unit: text.endsWith('lb') ? 'lb' : 'kg' };
}
