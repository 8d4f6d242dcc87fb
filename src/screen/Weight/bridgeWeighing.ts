import { numberIn } from '@/domain/basics/numbers';
import type { BluetoothCentral } from '@/platform/bluetooth';
import type { BridgeResult, ScaleBridge } from '@/platform/scaleBridge';
import type { Profile, QuenbyScaleRecord } from '@/services/records';
import { heldState } from './heldState';

const SILENCE = 7000;

interface BridgeState {
  /** The newest that the scale has told. */
  result: BridgeResult;
  /** Somebody stands on the scale: it has told a weight. */
  begun: boolean;
  finished: boolean;
  /** Why there is no weight, as far as it is known. */
  failure?: 'off' | 'unknown';
}

const UNKNOWN = 'Not available';

/** What the scale wants to know of whoever stands on it. */
export const scaleUser = ({ id, age, dob, gender, fitness }: Profile) => ({
  age: age || UNKNOWN,
  height: fitness?.heightInCentimetersScale ? String(fitness.heightInCentimetersScale) : UNKNOWN,
  gender: gender?.toLowerCase() ?? '',
  dateofbirth: dob || '01-06-1990',
  userId: id,
});

/** A finished weighing as it is saved; figures that are missing stay missing. */
export const quenbyRecord = (participantId: string, result: BridgeResult): QuenbyScaleRecord => ({
  participantId,
  deviceName: 'smart scale',
  weightInKg: result.body_weight ?? null,
  bmi: result.body_bmi,
  bodyFatPercentage: result.body_fat_ratio,
  bodyFatMeasurement: result.body_fat,
  waterPercentage: result.water_content,
  lbm: result.lbm,
  muscleMassMeasurement: result.muscle_weight,
  musclePercentage: result.body_muscle,
  boneMassMeasurement: result.bone_mass,
  proteinPercentage: result.body_protein,
  bmr: result.body_bmr,
  subcutaneousFatMeasurement: result.subcutaneous_fat,
  visceralFat: result.visceralfat,
  basicMetabolism: null,
  weightControl: null,
  maximumWeightCapacity: null,
  metabolicAge: null,
});

/** One weighing after another on the scale that only its maker's part of the app can reach. */
export function bridgeWeighing(
  bridge: ScaleBridge,
  central: Pick<BluetoothCentral, 'state'>,
  onPermissionMissing: () => void,
) {
  const nothing: BridgeState = { result: {}, begun: false, finished: false, failure: undefined };
  const held = heldState<BridgeState>(nothing);
  const { get, change } = held;
  let silence: ReturnType<typeof setTimeout> | undefined;

  return {
    ...held,

    /** Begins without a weight; what it hands back ends it. */
    start(user: object) {
      let stopListening: (() => void) | undefined;
      let toldPermission = false;
      let isOver = false;
      change(nothing);
      const nameCause = async (otherwise?: 'unknown') => {
        const state = await central.state().catch(() => undefined);
        if (!isOver && (state === 'off' || otherwise)) change({ failure: state === 'off' ? state : otherwise });
      };
      const fail = () => void nameCause('unknown');
      const take = (result: BridgeResult) => {
        const { begun, finished, result: last } = get();
        // After the final weight the scale may go on, with whoever steps on it next.
        if (finished && numberIn(last.body_weight) > 0) return;
        clearTimeout(silence);
        const phase = String(result.scan);
        if (phase === '0') silence = setTimeout(fail, SILENCE);
        change({
          result,
          begun: begun || result.body_weight !== undefined,
          finished: phase === '1',
        });
        if (phase === '-1') fail();
        if (result.status === -1 && !toldPermission) {
          toldPermission = true;
          onPermissionMissing();
        }
      };
      const begin = async () => {
        stopListening = bridge.onResult(take);
        await bridge.quenbyDeviceScan(user);
      };
      begin().catch(fail);
      // Without Bluetooth the scale may say nothing at all.
      void nameCause();
      return () => {
        isOver = true;
        clearTimeout(silence);
        stopListening?.();
        bridge.stopQuenbyDeviceScan();
      };
    },
  };
}
