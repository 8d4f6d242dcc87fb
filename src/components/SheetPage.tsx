import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { ScreenHeader } from './ScreenHeader';
import { colorSchemes, themeColour } from './theme';

export interface SheetPageProps {
  title?: string;
  subtitle?: string;
  onBack?: () => void;
  /** Stands on the coloured ground between the header and the sheet. */
  top?: ReactNode;
  children: ReactNode;
}

/** A page whose content lies on a white sheet, below its header and above the keyboard. */
export function SheetPage({ title, subtitle, onBack, top, children }: SheetPageProps) {
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScreenHeader title={title} subtitle={subtitle} onBack={onBack} />
      {top}
      <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.sheet}>
        {children}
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
});
