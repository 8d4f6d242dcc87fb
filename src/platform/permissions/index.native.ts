import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { Permission } from 'react-native';
import type { PermissionKind, PermissionStatus } from './types';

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

/** Permissions that only Android knows. */
const androidOnly: Partial<Record<PermissionKind, Permission[]>> = {
  phoneState: [PermissionsAndroid.PERMISSIONS.READ_PHONE_STATE!],
  bluetooth: [
    PermissionsAndroid.PERMISSIONS.BLUETOOTH_SCAN!,
    PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT!,
    PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION!,
    PermissionsAndroid.PERMISSIONS.BLUETOOTH_ADVERTISE!,
    PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION!,
  ],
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
};

async function checkAndroid(permissions: Permission[]): Promise<PermissionStatus> {
  const answers = await Promise.all(permissions.map((permission) => PermissionsAndroid.check(permission)));
  return answers.every(Boolean) ? 'granted' : 'denied';
}

async function requestAndroid(permissions: Permission[]): Promise<PermissionStatus> {
  const answers = Object.values(await PermissionsAndroid.requestMultiple(permissions));
  if (answers.includes('never_ask_again')) return 'blocked';
  return answers.includes('denied') ? 'denied' : 'granted';
}

export async function checkPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const ability = abilities[kind];
  if (ability) return statusOf(await ability.check());
  return Platform.OS === 'android' ? checkAndroid(androidOnly[kind] ?? []) : 'granted';
}

export async function requestPermission(kind: PermissionKind): Promise<PermissionStatus> {
  const ability = abilities[kind];
  if (ability) return statusOf(await ability.request());
  return Platform.OS === 'android' ? requestAndroid(androidOnly[kind] ?? []) : 'granted';
}

/** The app's own page in the phone's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
