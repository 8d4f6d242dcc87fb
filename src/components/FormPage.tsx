import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { ScreenHeader } from './ScreenHeader';
import { colorSchemes, themeColour } from './theme';

export interface FormPageProps {
  title?: string;
  subtitle?: string;
  onBack?: () => void;
  /** Stays in reach at the bottom while the form scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page to fill in: header, and a white sheet that keeps the focused field above the keyboard. */
export function FormPage({ title, subtitle, onBack, footer, children }: FormPageProps) {
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScreenHeader title={title} subtitle={subtitle} onBack={onBack} />
      <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.sheet}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
        {footer !== undefined && <View style={styles.footer}>{footer}</View>}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    backgroundColor: colorSchemes.white,
  },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 32, paddingBottom: 32, gap: 20 },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
});
