import * as device from '@/platform/device';
import { checkPermission, openAppSettings, requestBluetooth, requestPermission } from '@/platform/permissions';
import type { PermissionKind, PermissionStatus } from '@/platform/permissions';
import { clearNotices, currentNotices } from './notices';
import {
  checkBluetoothPermissions,
  handleCamPermissions,
  handleGalleryPermissions,
  handleLocationPermissions,
} from './permissions';

jest.mock('@/platform/permissions', () => ({
  checkPermission: jest.fn(),
  requestPermission: jest.fn(),
  requestBluetooth: jest.fn(),
  openAppSettings: jest.fn(),
}));

/** What the phone says; a kind that is missing makes the question fail. */
type Answers = Partial<Record<PermissionKind, PermissionStatus>>;

const answering =
  (answers: Answers) =>
  async (kind: PermissionKind): Promise<PermissionStatus> => {
    const answer = answers[kind];
    if (!answer) throw new Error(`No answer about ${kind}`);
    return answer;
  };

const flows = {
  camera: handleCamPermissions,
  gallery: handleGalleryPermissions,
  location: handleLocationPermissions,
};

const goesOn = { goesOn: true, opensSettings: false, says: undefined };
const stays = { goesOn: false, opensSettings: false, says: undefined };
const sendsToSettings = (says?: string) => ({ goesOn: false, opensSettings: true, says });

beforeEach(() => {
  clearNotices();
  jest.mocked(openAppSettings).mockReset().mockRejectedValue(new Error('No such page'));
});

test.each<
  [device.PlatformKind, keyof typeof flows, Answers, Answers, ReturnType<typeof sendsToSettings> | typeof goesOn]
>([
  ['android', 'camera', { camera: 'granted', photoLibrary: 'granted' }, {}, goesOn],
  ['android', 'camera', { camera: 'granted', photoLibrary: 'denied' }, { photoLibrary: 'granted' }, goesOn],
  [
    'android',
    'camera',
    { camera: 'granted', photoLibrary: 'blocked' },
    { photoLibrary: 'blocked' },
    sendsToSettings('Permissions blocked.File and media permissions reqired'),
  ],
  ['android', 'camera', { camera: 'denied', photoLibrary: 'granted' }, { camera: 'granted' }, goesOn],
  [
    'android',
    'camera',
    { camera: 'denied', photoLibrary: 'denied' },
    { camera: 'granted', photoLibrary: 'granted' },
    goesOn,
  ],
  [
    'android',
    'camera',
    { camera: 'denied', photoLibrary: 'denied' },
    { camera: 'granted', photoLibrary: 'denied' },
    stays,
  ],
  ['android', 'camera', { camera: 'denied', photoLibrary: 'blocked' }, { camera: 'granted' }, sendsToSettings()],
  ['android', 'camera', { camera: 'denied' }, { camera: 'denied' }, { ...stays, says: 'Permissions denied' }],
  ['android', 'camera', { camera: 'denied' }, {}, sendsToSettings()],
  ['android', 'camera', { camera: 'blocked' }, {}, sendsToSettings('Permissions blocked')],
  ['android', 'camera', {}, {}, sendsToSettings()],
  ['ios', 'camera', { camera: 'limited' }, {}, goesOn],
  ['ios', 'camera', { camera: 'denied' }, { camera: 'granted' }, goesOn],
  ['ios', 'camera', { camera: 'blocked' }, { camera: 'blocked' }, sendsToSettings('Permissions blocked')],
  [
    'android',
    'gallery',
    { photoLibrary: 'denied' },
    { photoLibrary: 'blocked' },
    sendsToSettings('Permissions blocked'),
  ],
  ['android', 'gallery', { photoLibrary: 'limited' }, { photoLibrary: 'denied' }, stays],
  ['android', 'gallery', {}, { photoLibrary: 'granted' }, goesOn],
  ['ios', 'gallery', { photoLibrary: 'limited' }, {}, goesOn],
  ['ios', 'gallery', { photoLibrary: 'denied' }, { photoLibrary: 'denied' }, sendsToSettings('Permissions denied')],
  ['android', 'location', { location: 'limited' }, {}, goesOn],
  ['android', 'location', { location: 'denied' }, { location: 'granted' }, sendsToSettings('Permissions denied')],
  ['ios', 'location', {}, {}, stays],
])('%s, %s: %j, then %j', async (platform, flow, checked, requested, outcome) => {
  device.setPlatformKind(platform);
  jest.mocked(checkPermission).mockImplementation(answering(checked));
  jest.mocked(requestPermission).mockImplementation(answering(requested));
  const next = jest.fn();
  await flows[flow](next);
  const [notice] = currentNotices();
  expect({
    goesOn: next.mock.calls.length === 1,
    opensSettings: jest.mocked(openAppSettings).mock.calls.length === 1,
    says: notice?.kind === 'toast' ? notice.text : undefined,
  }).toEqual(outcome);
});

const POSITION = 'android.permission.ACCESS_FINE_LOCATION';
const SCAN = 'android.permission.BLUETOOTH_SCAN';

test.each<[device.PlatformKind, number, Partial<Record<string, PermissionStatus>>, boolean]>([
  ['android', 34, { [POSITION]: 'granted', [SCAN]: 'denied' }, true],
  ['android', 34, { [POSITION]: 'blocked', [SCAN]: 'granted' }, false],
  ['android', 22, { [POSITION]: 'denied' }, true],
  ['ios', 0, {}, true],
])('%s %i may look for scales after %j: %s', async (platform, level, answers, allowed) => {
  device.setPlatformKind(platform);
  jest.spyOn(device, 'apiLevel').mockReturnValueOnce(level);
  jest.mocked(requestBluetooth).mockResolvedValueOnce(answers);
  expect(await checkBluetoothPermissions()).toBe(allowed);
});
