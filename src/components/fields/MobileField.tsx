import { StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { LatePhoneField } from './LatePhoneField';
import type { PhoneFieldProps } from './PhoneField';
import { colorSchemes } from '../theme';

type MobileFieldProps = Omit<PhoneFieldProps, 'defaultCountry' | 'autoFocus'> & { label: string };

/** A field of a form for a mobile number, Indian unless another country is chosen. */
export const MobileField = ({ label, ...field }: MobileFieldProps) => (
  <View style={styles.field}>
    <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} />
    <LatePhoneField {...field} label={label.replace('*', '')} autoFocus={false} defaultCountry="IN" />
  </View>
);

const styles = StyleSheet.create({ field: { gap: 6 } });
