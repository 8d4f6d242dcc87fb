import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { Permission } from 'react-native';
import { inTurn } from './inTurn';
import type { PermissionAnswers, PermissionKind, PermissionStatus } from './types';

export { inTurn };
export type * from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: string;
}

const statusOf = ({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus => {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

const abilities: Partial<Record<PermissionKind, { check: () => Promise<Answer>; request: () => Promise<Answer> }>> = {
  location: {
    check: () => Location.getForegroundPermissionsAsync(),
    request: () => Location.requestForegroundPermissionsAsync(),
  },
  camera: {
    check: () => Camera.getCameraPermissionsAsync(),
    request: () => Camera.requestCameraPermissionsAsync(),
  },
  photoLibrary: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(),
    request: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
  },
  notifications: {
    check: () => Notifications.getPermissionsAsync(),
    request: () => Notifications.requestPermissionsAsync(),
  },
};

/** What Android calls a permission that is asked for by name. */
function androidName(kind: PermissionKind): Permission | undefined {
  if (Platform.OS !== 'android') return undefined;
  if (kind === 'phoneState') return 'android.permission.READ_PHONE_STATE';
  if (kind !== 'photoLibrary') return undefined;
  return Platform.Version >= 33 ? 'android.permission.READ_MEDIA_IMAGES' : 'android.permission.READ_EXTERNAL_STORAGE';
}

const androidStatus = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

export async function checkPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const name = androidName(kind);
  if (name) return (await PermissionsAndroid.check(name)) ? 'granted' : 'denied';
  const ability = abilities[kind];
  return ability ? statusOf(await ability.check()) : 'granted';
}

/** Asks the person, unless they have allowed it or refused for good. */
export const requestPermission = (kind: PermissionKind): Promise<PermissionStatus> =>
  inTurn(async () => {
    const status = await checkPermission(kind);
    if (status !== 'denied') return status;
    const name = androidName(kind);
    if (name) return androidStatus[await PermissionsAndroid.request(name)];
    const ability = abilities[kind];
    return ability ? statusOf(await ability.request()) : 'granted';
  });

/** Asks for all that Android wants before an app may look for Bluetooth devices. */
export async function requestBluetooth(): Promise<PermissionAnswers> {
  if (Platform.OS !== 'android') return {};
  const answers = await inTurn(() =>
    PermissionsAndroid.requestMultiple([
      'android.permission.BLUETOOTH_SCAN',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.ACCESS_FINE_LOCATION',
      'android.permission.BLUETOOTH_ADVERTISE',
      'android.permission.ACCESS_COARSE_LOCATION',
    ]),
  );
  return Object.fromEntries(Object.entries(answers).map(([name, answer]) => [name, androidStatus[answer]]));
}

/** The app's own page in the phone's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
