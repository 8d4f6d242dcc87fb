import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import SleepTimePicker from './SleepTimePicker';

test('all wheels show the position to which any of them is turned', () => {
  jest.useFakeTimers();
  render(<SleepTimePicker />);
  const shown = () => screen.getAllByRole('adjustable').map((wheel) => wheel.props['aria-valuetext'] as string);
  expect(shown()).toEqual(['01', '01', 'am', '01', '01', 'am']);

  fireEvent(screen.UNSAFE_getAllByType(ScrollView)[0]!, 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { y: 150 } },
  });
  act(() => jest.runAllTimers());
  expect(shown()).toEqual(['04', '04', 'pm', '04', '04', 'pm']);
});
