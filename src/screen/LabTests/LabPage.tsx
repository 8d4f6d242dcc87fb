import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { FormFrame, FormScroll } from '@/components/fields/FormFrame';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { Waiting } from '@/components/Waiting';
import { colorSchemes, themeColour } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

interface LabPageProps {
  heading?: string;
  hideBack?: boolean;
  /** Shows that a request runs, without keeping anything out of reach. */
  busy?: boolean;
  /** Stays in reach while the page scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A step on the way to a lab test. */
export function LabPage({ heading, hideBack, busy = false, footer, children }: LabPageProps) {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <FormFrame>
      <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
        <LogoHeader backHandler={navigation.goBack} hideBack={hideBack} />
        <KeyboardRoom style={styles.sheet}>
          <FormScroll contentContainerStyle={styles.content}>
            {heading !== undefined && (
              <CustomText accessibilityRole="header" desc={heading} h4 bold textColor={colorSchemes.black} />
            )}
            {children}
          </FormScroll>
          {footer && <View style={styles.footer}>{footer}</View>}
          {busy && <Waiting over />}
        </KeyboardRoom>
      </View>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    flex: 1,
    marginTop: 16,
    overflow: 'hidden',
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    backgroundColor: colorSchemes.white,
  },
  content: { flexGrow: 1, gap: 14, padding: 24 },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
});
