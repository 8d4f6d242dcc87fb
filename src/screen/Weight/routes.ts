import type { WeightData } from '@/domain/weight/weighings';
import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    WeightTracker: object | undefined;
    BluetoothDevices: object | undefined;
    QuenbyDataView: object | undefined;
    /** "devices" after a weighing, from where the back arrow leads to the tabs. */
    Details: { weightData: WeightData; screenFrom?: 'devices' };
    /** The page looks at neither of them. */
    History: { date?: Date; type?: string } | undefined;
    DataViewV2:
      { ageValue: number; genderValue: string; heightValue: string; birthDayValue: string; version: 1 | 2 } | undefined;
  }
}

export const weightRoutes: Catalogue = {
  WeightTracker: () => import('./WeightTracker'),
  BluetoothDevices: () => import('./BluetoothDevices'),
  QuenbyDataView: () => import('./QuenbyDataView'),
  Details: () => import('./Details'),
  History: () => import('./History'),
  Devices: () => import('./ScaleTrial'),
  QuenbySettings: () => import('./QuenbySettings'),
  DataViewV2: () => import('./BridgeTrial'),
};
