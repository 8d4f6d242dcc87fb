import { ActivityIndicator } from 'react-native';
import { colorSchemes } from './theme';

interface SpinnerProps {
  colour?: string;
  size?: 'small' | 'large' | number;
  label?: string;
}

export function Spinner({ colour = colorSchemes.appThemeblue, size = 'large', label = 'Loading' }: SpinnerProps) {
  return <ActivityIndicator color={colour} size={size} accessibilityLabel={label} />;
}
