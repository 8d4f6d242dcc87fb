import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormScroll } from './fields/FormFrame';
import { SheetPage } from './SheetPage';
import type { SheetPageProps } from './SheetPage';

export interface FormPageProps extends SheetPageProps {
  /** Stays in reach at the bottom while the form scrolls. */
  footer?: ReactNode;
}

/** A page to fill in: header, and a white sheet that keeps the focused field above the keyboard. */
export function FormPage({ footer, children, ...page }: FormPageProps) {
  return (
    <SheetPage {...page}>
      <FormScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </FormScroll>
      {footer !== undefined && <View style={styles.footer}>{footer}</View>}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 32, paddingBottom: 32, gap: 20 },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
});
