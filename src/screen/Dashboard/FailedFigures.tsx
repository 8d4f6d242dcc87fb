/*
 * Fills the room of a card with a centred notice and a retry link in one colour, which a caller
 * can change to suit its background; the loading itself is left to the onRetry it passes in.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

/** Says in a card's own place that its figures couldn't be loaded. */
export function FailedFigures({ colour = colorSchemes.black, onRetry }: { colour?: string; onRetry: () => unknown }) {
  return (
    <View style={styles.notice}>
      <CustomText desc="These figures couldn't be loaded." h5 semibold center textColor={colour} />
      <Button label="Try again" kind="link" colour={colour} icon="refresh" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
