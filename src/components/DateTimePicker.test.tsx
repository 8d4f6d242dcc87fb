import { fireEvent, render, screen } from '@testing-library/react-native';
import { BirthDatePicker, DatePicker, TimePicker } from './DateTimePicker';
import { nearestDay, wheelsOf } from './DateWheels';

const evening = new Date(2026, 11, 23, 20, 15);
const turn = (wheel: string, actionName: string) =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } });

test('another day keeps the time, another time keeps the day', () => {
  const confirm = jest.fn();
  const picker = { title: 'Pick a date', value: evening, onConfirm: confirm, onCancel: jest.fn() };
  render(<DatePicker {...picker} />);
  fireEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  fireEvent.press(screen.getByRole('button', { name: 'Monday, 30 November 2026' }));
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  screen.unmount();
  render(<TimePicker {...picker} />);
  turn('AM or PM', 'decrement');
  turn('Minute', 'increment');
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(confirm.mock.calls).toEqual([[new Date(2026, 10, 30, 20, 15)], [new Date(2026, 11, 23, 8, 16)]]);
});

test('a birth date is never in the future, and always exists', () => {
  const confirm = jest.fn();
  render(
    <BirthDatePicker
      title="Date of birth"
      value={new Date(2025, 11, 31)}
      latest={evening}
      onConfirm={confirm}
      onCancel={jest.fn()}
    />,
  );
  turn('Year', 'increment');
  turn('Month', 'decrement');
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(confirm.mock.calls).toEqual([[new Date(2026, 10, 23)]]);
});

const [earliest, latest] = [new Date(1906, 2, 10), new Date(2026, 1, 23)];

test.each([
  [2024, 1, 31, new Date(2024, 1, 29)],
  [2025, 1, 29, new Date(2025, 1, 28)],
  [2026, 11, 31, new Date(2026, 1, 23)],
  [1906, 0, 1, new Date(1906, 2, 10)],
])('the day nearest to %s-%s-%s', (year, month, day, nearest) =>
  expect(nearestDay(year, month, day, earliest, latest)).toEqual(nearest),
);

test('the wheels offer no day outside the bounds', () => {
  const { years, months, days } = wheelsOf(latest, earliest, latest);
  expect([years[0], years.at(-1), months, days.length]).toEqual([1906, 2026, [0, 1], 23]);
});
