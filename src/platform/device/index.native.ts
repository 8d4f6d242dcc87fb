import NetInfo from '@react-native-community/netinfo';
import * as Application from 'expo-application';
import { BackHandler, Platform } from 'react-native';
import type { PlatformKind } from './types';

export type { PlatformKind } from './types';

export const platformKind = (): PlatformKind => (Platform.OS === 'ios' ? 'ios' : 'android');
export const setPlatformKind = (_kind: PlatformKind) => {};

export const apiLevel = () => (Platform.OS === 'android' ? Number(Platform.Version) : 0);
export const buildNumber = () => Number.parseInt(Application.nativeBuildVersion ?? '0', 10) || 0;

export async function ipAddress(): Promise<string> {
  const { details } = await NetInfo.fetch();
  return details && 'ipAddress' in details && typeof details.ipAddress === 'string' ? details.ipAddress : '';
}

export const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

export const exitApp = () => BackHandler.exitApp();
