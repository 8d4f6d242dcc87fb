import { bodyMassIndex, compositionOf } from '@/domain/weight/bodyComposition';
import { convertLbToKg } from '@/domain/basics/units';
import { simulated } from '../simulated';
import { fallsSilent, isNear, onScale, onStepOn, SIMULATED_IMPEDANCE } from '../simulatedScale';
import type { BridgeResult, ScaleBridge } from './types';

export type * from './types';

const SECOND = 1000;
const MEASURES_FOR = 5;

const listeners = new Set<(result: BridgeResult) => void>();
const tell = (result: BridgeResult) => listeners.forEach((listener) => listener(result));

let sending: ReturnType<typeof setInterval> | undefined;
let stands: Record<string, unknown> | undefined;

const kilograms = () => {
  const { weight, unit } = onScale();
  return unit === 'lb' ? Number(convertLbToKg(weight)) : weight;
};

/** The final figures; of somebody who isn't known well enough there is no more than the weight. */
function measured({ age, height, gender }: Record<string, unknown>): BridgeResult {
  const weight = kilograms();
  const body = { age: Number(age) || undefined, height: Number(height) || undefined, gender: String(gender) };
  const figures = compositionOf(weight, SIMULATED_IMPEDANCE, body);
  const scale = { scan: '1', body_weight: weight, name: 'Quenby', device_address: 'A4:C1:38:71:20:09' };
  if (!figures) return scale;
  return {
    ...scale,
    body_bmi: bodyMassIndex(weight, body.height),
    body_fat_ratio: figures.fatPercentage,
    body_fat: figures.fatMass,
    water_content: figures.waterPercentage,
    lbm: figures.leanMass,
    muscle_weight: figures.muscleMass,
    body_muscle: figures.musclePercentage,
    bone_mass: figures.boneMass,
    body_protein: figures.proteinPercentage,
    body_bmr: figures.bmr,
    visceralfat: figures.visceralFat,
  };
}

function measure() {
  clearInterval(sending);
  let seconds = 0;
  sending = setInterval(() => {
    if (!stands || !isNear()) return;
    const state = simulated('bluetooth');
    if (state === 'refused') return tell({ status: -1 });
    if (state === 'off') return tell({ scan: '-1' });
    if (fallsSilent() && seconds === 2) return;
    seconds += 1;
    if (seconds <= MEASURES_FOR) return tell({ scan: '0', body_weight: kilograms() });
    clearInterval(sending);
    tell(measured(stands));
  }, SECOND);
}

onStepOn(() => stands && measure());

/** A browser has no such part: this is a phone with one, and its scale near. */
export const scaleBridge: ScaleBridge = {
  isThere: () => simulated('bridge') !== 'none',
  quenbyDeviceScan(user) {
    stands = user as Record<string, unknown>;
    measure();
  },
  stopQuenbyDeviceScan() {
    stands = undefined;
    clearInterval(sending);
  },
  onResult(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
