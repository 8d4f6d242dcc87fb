import { fireEvent, render, screen } from '@testing-library/react-native';
import type * as ReactNative from 'react-native';
import { Linking } from 'react-native';
import { WebPage } from './index.native';

// The view itself is the phone's. What matters here is what it is told.
jest.mock('react-native-webview', () => {
  const { View } = jest.requireActual<typeof ReactNative>('react-native');
  return { WebView: (props: object) => <View testID="page" {...props} /> };
});

it('loads pages of the web, and opens the dialler for a tap alone', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPage url="https://tavo.example/terms" onLoaded={() => undefined} />);
  const page = screen.getByTestId('page');
  const go = (url: string) =>
    (page.props as { onShouldStartLoadWithRequest: (to: object) => boolean }).onShouldStartLoadWithRequest({ url });
  expect(page.props).toMatchObject({ originWhitelist: ['*'] });
  expect([go('https://tavo.example/privacy'), go('tel:+914400000000'), go('bank://pay')]).toEqual([true, false, false]);
  expect(open).not.toHaveBeenCalled();

  fireEvent(page, 'touchEnd');
  expect([go('tel:+914400000000'), go('bank://pay')]).toEqual([false, false]);
  expect(open.mock.calls).toEqual([['tel:+914400000000']]);
});
