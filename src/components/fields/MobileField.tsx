import { lazy, Suspense, useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { FormContext } from './faults';
import { colorSchemes } from '../theme';

/** The number plans of all countries come with the field. */
const PhoneField = lazy(() => import('./PhoneField'));

/** Stands in the field's place until it has been fetched. The form isn't checked before. */
function Fetching() {
  const form = useContext(FormContext);
  useEffect(() => form?.awaitField(), [form]);
  return <View style={styles.loading} />;
}

interface MobileFieldProps {
  label: string;
  placeholder?: string;
  value: string;
  onChange: (number: string, digits: string) => void;
  /** Told the number when it is a mobile number that can exist, else nothing. */
  onValid: (number: string | undefined) => void;
  /** Any number of a country will do. */
  landlineToo?: boolean;
  error?: string;
}

/** A field of a form for a mobile number, Indian unless another country is chosen. */
export const MobileField = ({ label, ...field }: MobileFieldProps) => (
  <View style={styles.field}>
    <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} />
    <Suspense fallback={<Fetching />}>
      <PhoneField {...field} label={label.replace('*', '')} autoFocus={false} defaultCountry="IN" />
    </Suspense>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 6 },
  loading: { height: 64 },
});
