import type { SensorEvent } from '@/domain/sensor/sensorDump';
import { tellFailure } from '@/services/ask';
import { getDashboardDetails } from '@/services/requests/dashboard';
import { saveconnectedDevicesData } from '@/services/requests/devices';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { setDashboardDetailData } from '@/store/actions';

/** Which sensor the server knows the participant to wear; what it said last holds until it says something newer. */
export function useSensorState() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(({ product }) => product.dashboardDetailData?.nfcDetail?.participantDeviceInfo);

  const refresh = async () => {
    const { id } = store.getState().product.profileDetails;
    if (!id) return;
    const details = await getDashboardDetails(id);
    if (details.ok) dispatch(setDashboardDetailData(details.body));
  };

  /** Lets the server know a sensor that has just been started, or that it has missed. */
  const register = async (event: SensorEvent) => {
    const { profileDetails, dashboardDetailData } = store.getState().product;
    const userId = profileDetails.id ?? '';
    const device = { userId, deviceType: 'TOLVIX', deviceName: '' } as const;
    const isNew = event.type === 'initiated' && event.tag !== undefined;
    const isMissing =
      event.type === 'success' &&
      Boolean(dashboardDetailData?.nfcDetail) &&
      !dashboardDetailData?.nfcDetail?.participantDeviceInfo;
    if (!isNew && !isMissing) return;
    const saved = await saveconnectedDevicesData(
      event.type === 'success'
        ? { ...device, deviceId: event.data.info?.id ?? '', deviceActivationDate: event.data.sensorStartTime }
        : { ...device, deviceId: event.type === 'initiated' ? (event.tag ?? '') : '' },
    );
    if (saved.ok) await refresh();
    else if (saved.status !== undefined) tellFailure(saved);
  };

  return { active: Number(known?.deviceStatus) === 1, refresh, register };
}
