import { render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { CustomText } from './CustomText';
import type { CustomTextProps } from './CustomText';

beforeEach(() => {
  const size = { width: 375, height: 812, scale: 2, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
});

const cases: [string, CustomTextProps, object][] = [
  ['a size with a colour', { h4: true, textColor: '#0c608a' }, { fontSize: 18, color: '#0c608a' }],
  ['a colour without a size', { textColor: '#0c608a' }, {}],
  ['two sizes', { p4: true, p3: true, textColor: 'red' }, { fontSize: 13, color: 'red' }],
  ['two faces', { italic: true, bold: true }, { fontFamily: 'NunitoSans-Italic' }],
  ['a style over flags', { h4: true, textColor: 'red', style: { color: 'white' } }, { fontSize: 18, color: 'white' }],
];

test.each(cases)('%s', (_, props, style) => {
  render(<CustomText desc="Hello" {...props} />);
  expect(StyleSheet.flatten(screen.getByText('Hello').props.style)).toEqual(style);
});

test.each([
  ['header', 'My Reports '],
  ['text', ' My Reports '],
] as const)('a blank before a %s', (accessibilityRole, shown) => {
  render(<CustomText desc=" My Reports " accessibilityRole={accessibilityRole} />);
  expect(screen.getByRole(accessibilityRole).props.children).toBe(shown);
});
