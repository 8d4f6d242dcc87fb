import { Text } from 'react-native';
import type { TextProps } from 'react-native';

/** A text that gets smaller until it fits its lines. */
export const FittedText = (props: TextProps) => <Text adjustsFontSizeToFit {...props} />;
