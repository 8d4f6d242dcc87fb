import { Platform, Pressable, StyleSheet } from 'react-native';
import { CustomText } from '../CustomText';
import { colorSchemes } from '../theme';

/** Tells that a list can be pulled down to load it anew. A browser can't be pulled, so there the words themselves do it. */
export const PullHint = ({ onRefresh }: { onRefresh: () => void }) => (
  <Pressable disabled={Platform.OS !== 'web'} accessibilityRole="button" onPress={onRefresh} style={styles.hint}>
    <CustomText desc="Pull to refresh" p3 regular center textColor={colorSchemes.brownishGrey} />
  </Pressable>
);

const styles = StyleSheet.create({ hint: { minHeight: 36, justifyContent: 'center' } });
