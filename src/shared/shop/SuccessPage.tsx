import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import type { ButtonProps } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes, themeColour } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

interface SuccessPageProps {
  picture: ReactNode;
  title: string;
  titleColour?: string;
  text: string;
  /** The only way on. */
  button: Pick<ButtonProps, 'label' | 'onPress' | 'kind'>;
  /** What was bought or booked. */
  children: ReactNode;
}

/** Thanks for an order or a booking. There is no way back from it into the cart. */
export function SuccessPage({
  picture,
  title,
  titleColour = colorSchemes.white,
  text,
  button,
  children,
}: SuccessPageProps) {
  const indigo = useAppSelector(isIndigoEdition);
  useBack(() => true);
  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.top}>
          {picture}
          <CustomText accessibilityRole="header" desc={title} title bold center textColor={titleColour} />
          <CustomText desc={text} h5 regular center textColor={colorSchemes.white} />
        </View>
        <View style={styles.sheet}>
          {children}
          <View style={styles.space} />
          <Button {...button} />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  top: { alignItems: 'center', gap: 8, paddingHorizontal: 24, paddingTop: 48, paddingBottom: 24 },
  sheet: {
    flexGrow: 1,
    gap: 18,
    padding: 20,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    backgroundColor: colorSchemes.white,
  },
  space: { flexGrow: 1 },
});
