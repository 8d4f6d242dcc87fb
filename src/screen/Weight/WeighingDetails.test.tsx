/*
 * Renders the details page for a weighing that follows one of 72 kg and looks the difference up by
 * its accessibility label.
 */
import { screen } from '@testing-library/react-native';
import { weightData } from '@/domain/weight/weighings';
import { showScreen } from '../../../tests/showScreen';
import WeighingDetails from './WeighingDetails';

// The middle case guards the sign: -0.04 rounds to zero and must not appear as "-0.0".
it.each([
  [71.3, '-0.7 kg'],
  [71.96, '0.0 kg'],
  [72.06, '0.1 kg'],
])('%s kg after 72 kg is a difference of %s', async (reading, text) => {
  const time = '2026-03-04T06:45:00Z';
  await showScreen(WeighingDetails, { weightData: weightData({ reading, time }, { reading: 72, time }, 68) });
  expect(screen.getByLabelText(`Difference ${text}`)).toBeTruthy();
});
