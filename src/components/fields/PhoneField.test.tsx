import { fireEvent, render, screen } from '@testing-library/react-native';
import { WithLayers } from '../../../tests/WithLayers';
import PhoneField, { isMobileNumber } from './PhoneField';

test.each([
  ['+919000000200', 'Country, India', '9000000200', true],
  ['+971501234567', 'Country, United Arab Emirates', '501234567', true],
  ['+447400123456', 'Country, United Kingdom', '7400123456', true],
  ['+91 12', 'Country, India', '12', false],
])('a stored %s is shown with its own country', (stored, country, digits, valid) => {
  const onValid = jest.fn();
  render(<PhoneField value={stored} defaultCountry="IN" onChange={() => undefined} onValid={onValid} />);
  screen.getByLabelText(country);
  expect(screen.getByPlaceholderText('Mobile number').props.value).toBe(digits);
  expect(onValid).toHaveBeenLastCalledWith(valid ? stored : undefined);
});

test('another country chosen behind the digits is told', () => {
  const onChange = jest.fn();
  const onValid = jest.fn();
  const field = <PhoneField value="" defaultCountry="IN" onChange={onChange} onValid={onValid} />;
  render(field, { wrapper: WithLayers });
  fireEvent.changeText(screen.getByLabelText('Mobile number'), '501234567');
  fireEvent.press(screen.getByRole('combobox', { name: 'Country, India' }));
  fireEvent.changeText(screen.getByLabelText('Search'), 'emirates');
  fireEvent.press(screen.getByRole('radio', { name: /Emirates/ }));
  expect(onChange).toHaveBeenLastCalledWith('+971501234567', '501234567');
  expect(onValid).toHaveBeenLastCalledWith('+971501234567');
});

test.each([
  ['9000000200', true],
  ['+971501234567', true],
  ['12345', false],
  ['none', false],
])('%s as a mobile number: %s', (text, valid) => expect(isMobileNumber(text)).toBe(valid));
