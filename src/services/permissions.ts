import { apiLevel, platformKind } from '@/platform/device';
import { checkPermission, openAppSettings, requestBluetooth, requestPermission } from '@/platform/permissions';
import type { PermissionAnswers, PermissionKind, PermissionStatus } from '@/platform/permissions';
import { showToast } from './notices';

type Status = PermissionStatus | undefined;
type Continuation = () => void;

/** A check or a request that fails gives no status. */
const quietly = (asked: Promise<PermissionStatus>): Promise<Status> => asked.catch(() => undefined);
const check = (kind: PermissionKind) => quietly(checkPermission(kind));
const ask = (kind: PermissionKind) => quietly(requestPermission(kind));

export const checkLocationPermissions = () => check('location');
export const checkImagePermissions = () => check('photoLibrary');
export const requestImagePermissions = () => ask('photoLibrary');
export const checkCameraPermissions = () => check('camera');
export const requestCameraPermissions = () => ask('camera');

/** The status of each permission that scales need, by its name on the phone. */
export const requestBluetoothPermissions = (): Promise<PermissionAnswers> => requestBluetooth().catch(() => ({}));

const openSettings = () => void openAppSettings().catch(() => undefined);

function settingsAndToast(status: Status, more = '') {
  openSettings();
  if (status) showToast(`Permissions ${status}${more}`, 'long');
}

const usable = (status: Status) => status === 'granted' || status === 'limited';

/** iOS and browsers: check, ask once, and else say where it can be allowed. */
async function allowOnce(kind: 'camera' | 'photoLibrary', onGranted: Continuation) {
  const status = await check(kind);
  if (usable(status)) return onGranted();
  const answer = await ask(kind);
  if (usable(answer)) return onGranted();
  settingsAndToast(answer);
}

async function cameraOnAndroid(onGranted: Continuation) {
  const camera = await check('camera');
  if (camera === 'granted') {
    if ((await check('photoLibrary')) === 'granted') return onGranted();
    const answer = await ask('photoLibrary');
    if (answer === 'granted') return onGranted();
    return settingsAndToast(answer, '.File and media permissions reqired');
  }
  if (camera !== 'denied') return settingsAndToast(camera);
  const answer = await ask('camera');
  if (!answer) return openSettings();
  if (answer !== 'granted') return showToast(`Permissions ${answer}`, 'long');
  const library = await check('photoLibrary');
  if (library === 'blocked') return openSettings();
  if (library === 'granted' || (await ask('photoLibrary')) === 'granted') onGranted();
}

/** Runs the next step once the camera, and the library its pictures go to, may be used. */
export const handleCamPermissions = (onGranted: Continuation): Promise<void> =>
  platformKind() === 'android' ? cameraOnAndroid(onGranted) : allowOnce('camera', onGranted);

/** Runs the next step once pictures may be chosen. */
export async function handleGalleryPermissions(onGranted: Continuation): Promise<void> {
  if (platformKind() !== 'android') return allowOnce('photoLibrary', onGranted);
  const status = await check('photoLibrary');
  if (status === 'granted') return onGranted();
  const answer = await ask('photoLibrary');
  if (answer === 'granted') return onGranted();
  if (status === 'denied') settingsAndToast(answer);
}

/** Runs the next step when the position may be used; it never asks by itself. */
export async function handleLocationPermissions(onGranted: Continuation): Promise<void> {
  const status = await check('location');
  if (usable(status)) return onGranted();
  // A browser asks when the position is first wanted.
  if (status === 'denied' && platformKind() === 'web') return onGranted();
  if (status) settingsAndToast(status);
}

const allowsPosition = (answers: PermissionAnswers) => {
  const position = answers['android.permission.ACCESS_FINE_LOCATION'];
  return position === undefined || usable(position);
};

/** Whether scales can be looked for; only a refused position stands in the way. */
export async function checkBluetoothPermissions(): Promise<boolean> {
  const answers = await requestBluetoothPermissions();
  if (platformKind() !== 'android' || apiLevel() < 23) return true;
  return allowsPosition(answers);
}

/** Android calls them "Nearby devices"; older phones don't know them. */
const nearbyDevices = ['android.permission.BLUETOOTH_SCAN', 'android.permission.BLUETOOTH_CONNECT'];

/** Whether an Android phone lets the app look for scales and connect to them. An iPhone tells it later. */
export async function mayReachScales(): Promise<boolean> {
  if (platformKind() !== 'android') return true;
  const answers = await requestBluetoothPermissions();
  const allowsNearby = nearbyDevices.every((name) => answers[name] === undefined || usable(answers[name]));
  return allowsPosition(answers) && (apiLevel() < 31 || allowsNearby);
}
