/*
 * Checks that the wheel shows the quantity it is given, even one outside its usual numbers, and
 * returns to it when a reported change is not taken over.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { QuantityWheel } from './QuantityWheel';

test.each([
  [0.25, '0.5'],
  [1, '1.5'],
  [50, undefined],
])('the wheel stands at %s, which it may lack, and follows what is refused', (quantity, next) => {
  const report = jest.fn();
  const wheel = (now: number) => <QuantityWheel label="Quantity" quantity={now} onQuantity={report} />;
  const expectShown = () =>
    expect(screen.getByLabelText('Quantity')).toHaveAccessibilityValue({ text: String(quantity) });
  render(wheel(quantity));
  expectShown();
  fireEvent(screen.getByLabelText('Quantity'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(report.mock.calls).toEqual(next ? [[Number(next)]] : []);
  // The same quantity again plays a parent that refused the change.
  screen.rerender(wheel(quantity));
  expectShown();
});
