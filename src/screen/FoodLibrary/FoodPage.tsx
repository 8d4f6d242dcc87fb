import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SheetPage } from '@/components/SheetPage';
import type { SheetPageProps } from '@/components/SheetPage';
import { ParticipantName } from '@/shared/participant/ParticipantName';

/** A page of food to fill in, with its strip at the lower edge. */
export const FoodPage = ({ bar, children, ...page }: SheetPageProps & { bar: ReactNode }) => (
  <SheetPage below={<ParticipantName />} {...page}>
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.form}>
      {children}
    </ScrollView>
    {bar}
  </SheetPage>
);

const styles = StyleSheet.create({ scroll: { flex: 1 }, form: { flexGrow: 1, gap: 20, padding: 20 } });
