import { simulated } from '../simulated';
import type { PermissionAnswers, PermissionKind, PermissionStatus } from './types';

export type * from './types';

/** A browser puts its questions in order by itself. */
export const inTurn = <Answer>(ask: () => Promise<Answer>): Promise<Answer> => ask();

const names: Partial<Record<PermissionKind, string>> = { location: 'geolocation', camera: 'camera' };

/** What the browser says; it asks by itself when the ability is first used. */
export async function checkPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const name = names[kind];
  if (!name) return 'granted';
  if (typeof navigator === 'undefined' || !navigator.permissions) return 'unavailable';
  // Some browsers don't tell about the camera before it is used.
  const answer = await navigator.permissions.query({ name: name as PermissionName }).catch(() => undefined);
  if (answer?.state === 'granted') return 'granted';
  return answer?.state === 'denied' ? 'blocked' : 'denied';
}

const askForPosition = () =>
  new Promise<PermissionStatus>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve('granted'),
      ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'blocked' : 'granted'),
      { maximumAge: Infinity, timeout: 10_000 },
    ),
  );

async function askForCamera(): Promise<PermissionStatus> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return 'granted';
  } catch {
    return 'blocked';
  }
}

export async function requestPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const status = await checkPermission(kind);
  if (status !== 'denied') return status;
  return kind === 'camera' ? askForCamera() : askForPosition();
}

/** Nothing stands between a browser's simulated devices and the app, unless the address says so ("?bluetooth=refused"). */
export const requestBluetooth = async (): Promise<PermissionAnswers> =>
  simulated('bluetooth') === 'refused' ? { 'android.permission.BLUETOOTH_SCAN': 'blocked' } : {};

/** A browser has no page of settings that an app may open. */
export const openAppSettings = async (): Promise<void> => undefined;
