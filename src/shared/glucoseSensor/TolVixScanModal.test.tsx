import { act, fireEvent, screen } from '@testing-library/react-native';
import { nfcReader } from '@/platform/nfc';
import { store } from '@/store';
import { setDashboardDetailData } from '@/store/actions';
import { showScreen } from '../../../tests/showScreen';
import { TolVixScanModal } from './TolVixScanModal';

afterEach(() => jest.restoreAllMocks());

test('a double tap reads the sensor once', async () => {
  jest.spyOn(global, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  jest.spyOn(nfcReader, 'isEnabled').mockResolvedValue(true);
  const scan = jest.spyOn(nfcReader, 'scan').mockReturnValue(new Promise(() => undefined));
  store.dispatch(setDashboardDetailData({ nfcDetail: { participantDeviceInfo: { deviceStatus: 1 } } }));
  await showScreen(() => <TolVixScanModal bannerVisible handleInfoScreen={() => undefined} />);
  await act(async () => {
    const banner = screen.getByRole('button', { name: 'Scan Sensor' });
    fireEvent.press(banner);
    fireEvent.press(banner);
    await new Promise((resolve) => setTimeout(resolve, 20));
  });
  expect(scan).toHaveBeenCalledTimes(1);
});
