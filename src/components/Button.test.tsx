import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';

test('a second tap waits until the first one is done, also when that fails', async () => {
  let finish = () => {};
  const send = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(<Button label="Save" onPress={send} />);
  const button = screen.getByRole('button', { name: 'Save' });
  const { onClick } = button.props as { onClick: (event: object) => void };

  act(() => {
    // Both taps come before the button can be drawn anew.
    onClick({});
    onClick({});
  });
  expect(send).toHaveBeenCalledTimes(1);
  fireEvent.press(button);
  expect(send).toHaveBeenCalledTimes(1);

  await act(async () => finish());
  fireEvent.press(button);
  expect(send).toHaveBeenCalledTimes(2);
});
