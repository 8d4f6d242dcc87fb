import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/store';
import ReferralFAQ from './ReferralFAQ';

jest.mock('@/routes', () => ({
  useAppNavigation: () => ({ isFocused: () => true, addListener: () => () => undefined }),
}));

test.each([
  [
    'the own questions, two of them open, without a file',
    new Response('', { status: 404 }),
    [true, true, false, false],
  ],
  [
    'the questions of the file, all of them closed',
    new Response(JSON.stringify([{ quesion: 'Who?', answer: 'Everybody.' }])),
    [false],
  ],
])('shows %s', async (_, reply, open) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(reply);
  render(
    <Provider store={store}>
      <ReferralFAQ />
    </Provider>,
  );
  const rows = await screen.findAllByRole('button', { name: /^\d \. / });
  expect(rows.map((row) => row.props.accessibilityState?.expanded ?? row.props['aria-expanded'])).toEqual(open);
});
