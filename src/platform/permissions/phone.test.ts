/*
 * Checks the phone's permission questions on Android, with the system's dialogs replaced by mocks.
 * Each test sets what the phone would answer, then compares the status that comes back and the
 * questions that were put. No Android permission is held at the start, so a request has something
 * to ask for.
 */
import * as Notifications from 'expo-notifications';
import { PermissionsAndroid, Platform } from 'react-native';
import { requestBluetooth, requestPermission } from './index.native';

jest.mock('expo-notifications', () => ({ getPermissionsAsync: jest.fn(), requestPermissionsAsync: jest.fn() }));

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [32, 'android.permission.READ_EXTERNAL_STORAGE'],
  [33, 'android.permission.READ_MEDIA_IMAGES'],
])('at API level %i pictures need %s', async (level, name) => {
  // The two rows stand on either side of a border: level 32 still asks for the storage permission,
  // 33 for the one for images.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  expect(await requestPermission('photoLibrary')).toBe('blocked');
  expect(request).toHaveBeenCalledWith(name);
});

test('scales need five permissions, each with an answer of its own', async () => {
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (names) => {
    // The first name alone is refused, so one answer given to all five, or shifted by a place,
    // would fail. It also holds BLUETOOTH_SCAN to the first place.
    const answers = names.map((name, index) => [name, index === 0 ? 'denied' : 'granted']);
    return Object.fromEntries(answers) as Awaited<ReturnType<typeof PermissionsAndroid.requestMultiple>>;
  });
  expect(await requestBluetooth()).toEqual({
    'android.permission.BLUETOOTH_SCAN': 'denied',
    'android.permission.BLUETOOTH_CONNECT': 'granted',
    'android.permission.ACCESS_FINE_LOCATION': 'granted',
    'android.permission.BLUETOOTH_ADVERTISE': 'granted',
    'android.permission.ACCESS_COARSE_LOCATION': 'granted',
  });
});

const answer = (granted: boolean, canAskAgain: boolean) =>
  ({ granted, canAskAgain }) as Notifications.NotificationPermissionsStatus;

test.each([
  ['who may still be asked is', answer(false, true), 'granted', 1],
  ['who has refused for good is not', answer(false, false), 'blocked', 0],
  ['who has allowed it is not', answer(true, true), 'granted', 0],
])('%s asked for notifications', async (_, known, status, times) => {
  jest.mocked(Notifications.getPermissionsAsync).mockResolvedValue(known);
  // The reset drops the calls of the row before, so that `times` counts this row's questions
  // alone.
  jest.mocked(Notifications.requestPermissionsAsync).mockReset().mockResolvedValue(answer(true, true));
  expect(await requestPermission('notifications')).toBe(status);
  expect(Notifications.requestPermissionsAsync).toHaveBeenCalledTimes(times);
});

test('a question waits for the answer to the one before, also to one that fails', async () => {
  const settle: (() => void)[] = [];
  // The question stays open until the test itself rejects it through `settle`.
  jest
    .spyOn(PermissionsAndroid, 'request')
    .mockImplementation(() => new Promise((_, reject) => settle.push(() => reject(new Error('no window')))));
  jest.mocked(Notifications.getPermissionsAsync).mockResolvedValue(answer(false, true));
  jest.mocked(Notifications.requestPermissionsAsync).mockReset().mockResolvedValue(answer(true, true));
  const answers = Promise.allSettled([requestPermission('phoneState'), requestPermission('notifications')]);
  // Gives the second question time to come too early; without this pause the check below could
  // pass for no reason.
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(settle).toHaveLength(1);
  expect(Notifications.requestPermissionsAsync).not.toHaveBeenCalled();
  settle[0]?.();
  expect((await answers).map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
});
