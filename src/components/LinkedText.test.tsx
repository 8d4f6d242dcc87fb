import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { LinkedText } from './LinkedText';

test('addresses and the given phrase can be tapped, wherever they stand', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const press = jest.fn();
  render(
    <LinkedText desc="Tap here (or tap here) for www.tavo.example." phrase={{ text: 'tap here', onPress: press }} p1 />,
  );
  const links = screen.getAllByRole('link');
  expect(links).toHaveLength(3);
  links.forEach((link) => fireEvent.press(link));
  expect(press).toHaveBeenCalledTimes(2);
  expect(open.mock.calls).toEqual([['https://www.tavo.example']]);
});
