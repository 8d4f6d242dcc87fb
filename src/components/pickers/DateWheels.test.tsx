import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DateWheels, nearestDay, wheelsOf } from './DateWheels';

const [earliest, latest] = [new Date(1906, 2, 10), new Date(2026, 1, 23)];

function BirthDate({ onChange }: { onChange: (date: Date) => void }) {
  const [value, setValue] = useState(new Date(2025, 2, 31));
  const change = (date: Date) => {
    setValue(date);
    onChange(date);
  };
  return <DateWheels value={value} latest={latest} onChange={change} />;
}

test('a birth date is never in the future, and always exists', () => {
  const changed = jest.fn();
  render(<BirthDate onChange={changed} />);
  const turn = (wheel: string, actionName: string) =>
    fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } });
  turn('Month', 'decrement');
  turn('Year', 'increment');
  expect(changed.mock.calls).toEqual([[new Date(2025, 1, 28)], [new Date(2026, 1, 23)]]);
});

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
