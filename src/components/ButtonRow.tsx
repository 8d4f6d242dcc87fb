import { cloneElement } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ButtonProps } from './Button';

interface ButtonRowProps {
  children: readonly (ReactElement<ButtonProps> | false)[];
  style?: StyleProp<ViewStyle>;
}

/** Buttons beside one another, all equally wide. */
export const ButtonRow = ({ children, style }: ButtonRowProps) => (
  <View style={[styles.row, style]}>
    {children.map((button) => button && cloneElement(button, { key: button.props.label, style: styles.button }))}
  </View>
);

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});
