import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { CustomText } from './CustomText';
import { EmptyState } from './EmptyState';
import { colorSchemes } from './theme';

interface LoadFailureProps {
  text: string;
  /** Without it the page offers another way on. */
  onRetry?: () => unknown;
  /** Stands for a part of the page, within a card or under other controls. */
  small?: boolean;
  /** Of the small words. */
  colour?: string;
}

/** What couldn't be loaded, and the way to try again. */
export function LoadFailure({ text, onRetry, small = false, colour = colorSchemes.black }: LoadFailureProps) {
  const action = onRetry && { label: 'Try again', onPress: onRetry };
  if (!small) return <EmptyState text={text} action={action} />;
  return (
    <View style={styles.small}>
      <CustomText desc={text} p1 semibold center textColor={colour} />
      {action && <Button {...action} kind="link" icon="refresh" colour={colour} />}
    </View>
  );
}

const styles = StyleSheet.create({ small: { flexShrink: 1, alignItems: 'center' } });
