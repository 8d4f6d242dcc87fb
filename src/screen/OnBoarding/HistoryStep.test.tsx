import { act, fireEvent, screen } from '@testing-library/react-native';
import { pressBack } from '@/platform/backButton';
import { store } from '@/store';
import { setSteps1Data, setStepss2Data } from '@/store/actions';
import { showScreen } from '../../../tests/showScreen';
import HistoryStep from './HistoryStep';

const fetched = jest.spyOn(global, 'fetch').mockReturnValue(new Promise(() => undefined));

const tap = async (...labels: string[]) => {
  for (const name of [...labels, 'Next']) {
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
    await act(async () => fireEvent.press(screen.getByLabelText(name)));
  }
};

test('a notification that passes over the first steps leads to the greeting, and nobody is created', async () => {
  const { replace } = await showScreen(HistoryStep);
  expect(replace).toHaveBeenCalledWith('Welcome');
  expect(fetched).not.toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ method: 'POST' }));
});

test('there is no way back while the plan is being made', async () => {
  void store.dispatch(setSteps1Data({ step1Completed: true }));
  void store.dispatch(setStepss2Data({ step2Completed: true }));
  const { navigate } = await showScreen(HistoryStep);
  await tap('None of the above or Don`t know');
  await tap('Not on medicine');
  await tap('Somewhat');
  await tap();
  expect(screen.getByText(/we're loading your data/)).toBeTruthy();
  expect(pressBack()).toBe(true);
  expect(navigate).not.toHaveBeenCalled();
});
