import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

const PAID = 'This is paid for already. The button below shows it to you, and nothing more is charged.';

/** Stands at the top of a cart that has been paid for, as on another phone, or without the app's hearing of it. */
export const PaidNotice = () => (
  <View accessibilityRole="alert" style={styles.notice}>
    <CustomText desc={PAID} p1 semibold textColor={colorSchemes.blackTwo} />
  </View>
);

const styles = StyleSheet.create({ notice: { padding: 14, borderRadius: 14, backgroundColor: '#E7F5EC' } });
