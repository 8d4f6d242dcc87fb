/*
 * Renders the weight banner and checks the words on it: the unit for a region, a reading that
 * isn't there, and the age of a reading on a page left open. The helper show fills the store
 * before it renders, as the banner takes everything but the weights from there.
 */
import { act, screen } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails, storeRemoteSourceList, setDashboardDetailData, setProductData } from '@/store/actions';
import { showScreen } from '../../../tests/showScreen';
import { WeightBanner } from './WeightBanner';

const plan = { fitnessGoal: [{ kpi: 'weight', target: [{ duration: '90 days', value: 70 }] }] };

/**
 * Copies the store's first source and turns it into a partner that uses pounds; the remaining
 * fields stay as the type wants them. It needs the store to start with at least one source.
 */
const american = store
  .getState()
  .product.remoteSourceList.slice(0, 1)
  .map((source) => ({ ...source, partnerShortCode: 'VIMBRACARE', regionConfig: { weight: 'lbs' } }));

const show = (partnerShortCode: string | undefined, weights: Parameters<typeof WeightBanner>[0]['weights']) => {
  store.dispatch(addProfileDetails({ id: 'grace', partnerShortCode }));
  store.dispatch(storeRemoteSourceList(american));
  store.dispatch(setProductData({ lifePlanRequests: plan }));
  // No weightChallengeResponse is given, so the banner takes its second form, with goal and
  // weight.
  store.dispatch(setDashboardDetailData({ showBannerForKZT: true }));
  return showScreen(() => <WeightBanner weights={weights} needLifePlan={(_, action) => action()} />);
};

// 70 kg is about 154.3 lbs and 72.4 kg about 159.61 lbs: the goal is expected as a whole number,
// the current weight with its decimals.
test.each([
  [undefined, 'Goal: 70kg', 'Current Weight: 72.4kg'],
  ['VIMBRACARE', 'Goal: 154lbs', 'Current Weight: 159.61lbs'],
])('a participant of %s reads goal and weight in one unit', async (partner, goal, weight) => {
  await show(partner, [{ reading: 72.4, time: Date.now() }]);
  expect(screen.getByText(goal)).toBeTruthy();
  expect(screen.getByText(weight)).toBeTruthy();
});

test('a weight on its way, or a measurement without one, is not shown as a figure', async () => {
  // Undefined weights stand for a load still under way. The second render below has an entry with
  // a time but a null reading, which must not turn into a figure either.
  await show(undefined, undefined);
  expect(screen.getByText('Track Current Weight')).toBeTruthy();
  expect(screen.queryByText('No last log')).toBeNull();
  screen.unmount();
  await show(undefined, [{ reading: null, time: Date.now() }]);
  expect(screen.getByText('Track Current Weight')).toBeTruthy();
});

test('after a day on the open page, a weight is a day old', async () => {
  // Starts at 22:00, so the 25 hours below end at 23:00 the next day, one whole day later. The
  // three functions named in doNotFake stay real, so pending asynchronous work can still finish.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 22), doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await show(undefined, [{ reading: 72.4, time: Date.now() }]);
  expect(screen.getByText('Last Logged: Today')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(25 * 60 * 60 * 1000));
  expect(screen.getByText('Last Logged: 1 Day ago')).toBeTruthy();
  jest.useRealTimers();
});
