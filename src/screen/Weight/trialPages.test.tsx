/*
 * Renders three weight screens through showScreen and checks the figures and navigation they end
 * up with. Each test starts from a profile dispatched to the shared store. The first test moves a
 * fake clock to get through the scan and the reading, while the second waits in real time.
 */
import { act, screen } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import BridgeTrial from './BridgeTrial';
import ScaleTrial from './ScaleTrial';
import QuenbySettings from './QuenbySettings';

/**
 * The async advance lets promise callbacks run between timers, and act applies the state changes
 * they cause.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  store.dispatch(addProfileDetails({ age: 48, gender: 'Female', fitness: { heightInCentimetersScale: 162 } }));
});
// The next test waits 1500 real milliseconds and would hang on a clock left fake.
afterEach(() => jest.useRealTimers());

// The clock is faked only once the screen is shown. The expected BMI fits the profile's 162 cm:
// 71.2 / 1.62² = 27.13.
it('a scale that is found is connected, and its values are worked out', async () => {
  await showScreen(ScaleTrial);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  expect(screen.getByText('No peripherals')).toBeTruthy();
  await press('Scan Bluetooth (off)');
  await pass(3000);
  expect(screen.getByText('Device Name : SICTECH_BLE')).toBeTruthy();
  await press('Get Data');
  await pass(5000);
  expect(screen.getByText('Raw Weight : 712')).toBeTruthy();
  expect(screen.getByText('BMI : 27.1')).toBeTruthy();
});

it('the read-out shows what the other scale tells, for its test user', async () => {
  await showScreen(BridgeTrial, { version: 2 });
  expect(screen.getByText('Try Again')).toBeTruthy();
  await act(() => new Promise((resolve) => setTimeout(resolve, 1500)));
  expect(screen.getByText('Body Weight : 71.2')).toBeTruthy();
});

// The height handed over is '178', not the 162 of the stored profile.
it('the settings open the read-out', async () => {
  const navigation = await showScreen(QuenbySettings);
  await press('Quenby Version 1');
  expect(navigation.navigate).toHaveBeenCalledWith(
    'DataViewV2',
    expect.objectContaining({ version: 1, heightValue: '178' }),
  );
});
