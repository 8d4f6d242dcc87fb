import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { CustomText } from './CustomText';
import { colorSchemes } from './theme';

interface EmptyStateProps {
  text: string;
  action?: { label: string; onPress: () => unknown };
  picture?: ReactNode;
}

/** What a screen shows in place of a list that holds nothing. */
export function EmptyState({ text, action, picture }: EmptyStateProps) {
  return (
    <View style={styles.notice}>
      {picture}
      <CustomText desc={text} h5 regular center textColor={colorSchemes.greyBlack} />
      {action && <Button label={action.label} onPress={action.onPress} kind="outlined" />}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32 },
});
