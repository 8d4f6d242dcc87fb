import type { WeightData } from '@/domain/weight/weighings';
import { pagesOf, type Catalogue } from '@/routes';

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

const page = pagesOf(() => import('./pages'));

export const weightRoutes: Catalogue = {
  WeightTracker: page('WeightTracker'),
  BluetoothDevices: page('BluetoothDevices'),
  QuenbyDataView: page('QuenbyDataView'),
  Details: page('Details'),
  History: page('History'),
  Devices: page('Devices'),
  QuenbySettings: page('QuenbySettings'),
  DataViewV2: page('DataViewV2'),
};
