/*
 * Draws one challenge per case and compares its buttons and texts. The cases cover the three types
 * with a layout, a type without one, and a card without headings. The buttons are compared as a
 * full list, so one too many fails as well.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { DashboardProduct } from '@/services/records';
import { store } from '@/store';
import { ChallengeBanner } from './ChallengeBanner';

// The banner asks for navigation while drawing; nothing is pressed here, so an empty object will
// do.
jest.mock('@/routes', () => ({ useAppNavigation: () => ({}) }));

const button = {
  primaryButton: { text: 'Details', actionType: 'DETAIL' },
  secondaryButton: { text: 'Go', actionType: 'LEADERBOARD' },
};
/**
 * Six in the morning UTC falls on the same date from six hours behind UTC eastward, so the dates
 * shown hardly depend on the machine's zone.
 */
const texts = {
  heading1: 'Lighter',
  heading2: 'Eight weeks',
  productButton: 'NOT_STARTED',
  challengeStartDate: '2024-03-05T06:00:00Z',
  challengeEndDate: '2024-03-19T06:00:00Z',
};

/**
 * Each button's spoken name ends with the heading, which tells the cards of a row apart.
 */
const named = ['Details, Lighter', 'Go, Lighter'];

// Weight has both headings but no layout, so its picture has no button. With an empty heading1 the
// card is one button, named by its title.
test.each<[string, DashboardProduct, string[], string[]]>([
  ['steps', { type: 'STEP', ...texts, button }, named, ['Lighter', 'Eight weeks']],
  ['an event', { type: 'STEP_WEIGHT_EVENT', ...texts, button }, named, ['Lighter', 'Starts 05/03/24']],
  ['food', { type: 'FAQ', ...texts, button }, named, ['Lighter', 'Eight weeks 05/03 to 19/03']],
  ['weight alone', { type: 'WEIGHT', ...texts, button }, [], []],
  ['no headings', { type: 'WEIGHT', title: 'Lighter', heading1: '', button }, ['Lighter'], []],
])('the card for %s', (_, challenge, buttons, shown) => {
  const picture = { ...challenge, bannerImage: 'https://tavo.example/picture.png' };
  render(
    <Provider store={store}>
      <ChallengeBanner challenge={picture} width={300} onChat={jest.fn()} />
    </Provider>,
  );
  expect(screen.queryAllByRole('button').map((one) => String(one.props.accessibilityLabel))).toEqual(buttons);
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
  // Where no text is expected, heading2 must not turn up either; the picture is left to say it.
  if (shown.length === 0) expect(screen.queryByText('Eight weeks')).toBeNull();
});
