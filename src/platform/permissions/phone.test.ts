import { PermissionsAndroid, Platform } from 'react-native';
import { requestBluetooth, requestPermission } from './index.native';

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [32, 'android.permission.READ_EXTERNAL_STORAGE'],
  [33, 'android.permission.READ_MEDIA_IMAGES'],
])('at API level %i pictures need %s', async (level, name) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  expect(await requestPermission('photoLibrary')).toBe('blocked');
  expect(request).toHaveBeenCalledWith(name);
});

test('scales need five permissions, each with an answer of its own', async () => {
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (names) => {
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
