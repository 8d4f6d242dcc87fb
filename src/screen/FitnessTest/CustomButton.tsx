import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { colorSchemes } from '@/components/theme';

export interface CustomButtonProps {
  /** The label. */
  desc: string;
  actionPress: () => unknown;
  width?: number;
  backgroundColor?: string;
  disabled?: boolean;
}

/** A button that is hit on a mat and out of breath. */
export const CustomButton = ({
  desc,
  actionPress,
  width,
  backgroundColor = colorSchemes.appButtonTheme,
  disabled,
}: CustomButtonProps) => (
  <Button
    label={desc}
    large
    onPress={actionPress}
    colour={backgroundColor}
    disabled={disabled}
    style={[styles.button, { width }]}
  />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', minHeight: 60, paddingHorizontal: 12, borderRadius: 4 },
});
