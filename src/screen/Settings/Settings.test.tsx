import { act } from '@testing-library/react-native';
import type { Answer } from '@/services/ask';
import type { LifePlan } from '@/services/records';
import { getLifePlan } from '@/services/requests/plans';
import { store } from '@/store';
import { setProductData } from '@/store/actions';
import { showScreen } from '../../../tests/showScreen';
import Settings from './Settings';

jest.mock('@/services/requests/plans');
jest.mock('./DataPrioritization', () => ({ DataPrioritization: () => null }));

test('a plan that comes late doesn’t undo what has been switched meanwhile', async () => {
  let answer: (plan: Answer<LifePlan>) => void = () => undefined;
  jest.mocked(getLifePlan).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const link = (active: number) => ({ id: 'asha', healthConnectAuth: { active, updatedAt: null } });
  store.dispatch(setProductData(link(0)));
  await showScreen(Settings);
  await act(async () => void store.dispatch(setProductData(link(1))));
  await act(async () => answer({ ok: true, status: 200, body: link(0) }));
  expect(store.getState().product.productData?.healthConnectAuth?.active).toBe(1);
});
