/*
 * Renders the weighing page with a finished reading and a save that succeeds at once, then checks
 * that the goal is told.
 */
import { screen } from '@testing-library/react-native';
import { press, showScreen } from '../../../tests/showScreen';
import { WeighingUnderWay } from './WeighingUnderWay';

test('whoever comes back to the scale reads how far the goal is, and can go on to the details', async () => {
  const nothing = () => undefined;
  const saved = { ok: true, body: {}, status: 200 } as const;
  const navigation = await showScreen(() => (
    <WeighingUnderWay
      waits={false}
      weight={72.5}
      isFull
      reading={{}}
      measuring="Measuring"
      onBack={nothing}
      onRetry={nothing}
      save={async () => saved}
      onNoDetails={nothing}
    />
  ));
  // The page counts as left before "Save" is pressed; the goal must show all the same.
  navigation.isFocused = () => false;
  await press('Save');
  expect(screen.getByText(/goal/i)).toBeTruthy();
});
