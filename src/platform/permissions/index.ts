import type { PermissionKind, PermissionStatus } from './types';

export type * from './types';

const names: Partial<Record<PermissionKind, string>> = { location: 'geolocation', camera: 'camera' };

/** What the browser says; it asks by itself when the ability is first used. */
export async function checkPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const name = names[kind];
  if (!name) return 'granted';
  if (typeof navigator === 'undefined' || !navigator.permissions) return 'unavailable';
  const { state } = await navigator.permissions.query({ name: name as PermissionName });
  return state === 'granted' ? 'granted' : state === 'denied' ? 'blocked' : 'denied';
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

/** A browser has no page of settings that an app may open. */
export const openAppSettings = async (): Promise<void> => undefined;
