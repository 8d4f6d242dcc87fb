import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { DimensionValue } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import type { CustomTextProps } from '@/components/CustomText';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { cardShadow, colorSchemes } from '@/components/theme';
import { signOut } from '@/store/signOut';

interface StatusPageProps {
  colour?: string;
  message: string;
  /** Size and weight of the message. */
  text: Pick<CustomTextProps, 'h4' | 'h5' | 'regular' | 'semibold'>;
  width: DimensionValue;
  /** Stands above the message. */
  above?: ReactNode;
  button?: { label: string; onPress: () => unknown };
  /** Offers to sign in as somebody else, where the page has no other way out. */
  canLogOut?: boolean;
  children?: ReactNode;
}

/** One message under the logo. The phone's back button does nothing here. */
export function StatusPage({
  colour = colorSchemes.appThemeblue,
  message,
  text,
  width,
  above,
  button,
  canLogOut = false,
  children,
}: StatusPageProps) {
  return (
    <View style={[styles.page, { backgroundColor: colour }]}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.block, { width }]}>
          {above}
          <CustomText accessibilityRole="header" desc={message} {...text} center textColor={colorSchemes.white} />
          {button && <Button {...button} style={styles.button} />}
          {canLogOut && <Button label="Log out" kind="link" colour={colorSchemes.white} onPress={() => signOut()} />}
        </View>
      </ScrollView>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  block: { alignItems: 'center', gap: 32 },
  button: { minWidth: '50%', ...cardShadow },
});
