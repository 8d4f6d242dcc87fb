/*
 * Checks that both ranks on the card show a dash for a missing or zero rank, and the number
 * otherwise.
 */
import { screen } from '@testing-library/react-native';
import { showScreen } from '../../../tests/showScreen';
import { OwnCard } from './OwnCard';

test.each([
  ['0', '-'],
  [0, '-'],
  [undefined, '-'],
  ['12', '12'],
])('the rank %j reads %s', async (participantRank, text) => {
  // The ?? null matters: an undefined walkathonRank would make the card show steps, and the second
  // text would not be found.
  await showScreen(() => (
    <OwnCard section={{ participantRank }} walkathonRank={participantRank ?? null} onWalkathon={() => undefined} />
  ));
  // A plain string must match the whole text, so '-' doesn't also hit the walkathon line.
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByText(`Walkathon Rank : ${text}`)).toBeTruthy();
});
