import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, Image } from 'react-native';
import { OpenScreenContext, type AppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { LogoHeader } from './LogoHeader';

jest.mock('@/store', () => ({ useAppSelector: jest.fn() }));

const signedInThrough = (partnerShortCode: string) => {
  const product = {
    source: '',
    profileDetails: { partnerShortCode },
    remoteSourceList: [{ partnerShortCode: 'CLINIC', cobrandingLogoURL: 'https://clinic.example/logo.png' }],
  };
  jest.mocked(useAppSelector).mockImplementation((select) => select({ product } as never));
};
const logos = () => [screen.queryByLabelText('Tavo.fit') !== null, screen.UNSAFE_queryByType(Image) !== null];

test('the maker’s logo makes room once the partner’s has been loaded', () => {
  signedInThrough('');
  render(<LogoHeader backHandler={() => {}} />);
  expect(logos()).toEqual([true, false]);

  signedInThrough('clinic');
  screen.rerender(<LogoHeader backHandler={() => {}} />);
  expect(logos()).toEqual([true, true]);
  fireEvent(screen.UNSAFE_getByType(Image), 'loadEnd');
  expect(logos()).toEqual([false, true]);
});

test('the phone’s back button calls the newest handler and nothing else, until the header is gone', () => {
  signedInThrough('');
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove });
  const [first, second] = [jest.fn(), jest.fn()];
  render(<LogoHeader hideBack backHandler={first} />);
  screen.rerender(<LogoHeader hideBack backHandler={second} />);
  const [, pressed] = listen.mock.calls[0]!;
  expect(listen).toHaveBeenCalledTimes(1);
  expect(pressed(undefined as never)).toBe(true);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);

  screen.unmount();
  expect(remove).toHaveBeenCalled();
});

test('pages opened above a tab with this header keep their own way back', () => {
  signedInThrough('');
  const listen = jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove: jest.fn() });
  listen.mockClear();
  const handler = jest.fn();
  const navigation = { isFocused: () => false } as AppNavigation;
  render(
    <OpenScreenContext value={{ navigation }}>
      <LogoHeader hideBack backHandler={handler} />
    </OpenScreenContext>,
  );
  expect(listen.mock.calls[0]![1](undefined as never)).toBe(false);
  expect(handler).not.toHaveBeenCalled();
});
