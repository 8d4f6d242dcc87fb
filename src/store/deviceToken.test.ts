import { ipAddress } from '@/platform/device';
import { nfcSupported } from '@/platform/nfc';
import { store } from '.';
import { storeUserLocationMap } from './actions/stored';
import { deviceTokenRecord } from './deviceToken';

jest.mock('@/platform/device', () => ({
  ...jest.requireActual('@/platform/device'),
  ipAddress: jest.fn(),
}));
jest.mock('@/platform/nfc', () => ({ ...jest.requireActual('@/platform/nfc'), nfcSupported: jest.fn() }));

test('the record of a phone stands although some of its facts can not be had', async () => {
  jest.mocked(ipAddress).mockRejectedValueOnce(new Error('no network'));
  jest.mocked(nfcSupported).mockRejectedValueOnce(new Error('no reader'));
  store.dispatch(storeUserLocationMap({ latitude: '', longitude: '', cityName: 'Chennai', stateName: 'Tamil Nadu' }));
  expect(await deviceTokenRecord('asha@tavo.example')).toMatchObject({
    email: 'asha@tavo.example',
    ipAddress: '',
    nfcSupported: false,
    city: 'Chennai',
    state: 'Tamil Nadu',
  });
});
