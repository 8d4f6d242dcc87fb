import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FormScroll } from '@/components/fields/FormFrame';
import { SheetPage } from '@/components/SheetPage';
import type { SheetPageProps } from '@/components/SheetPage';
import { ParticipantName } from '@/shared/participant/ParticipantName';

/** A page of food to fill in, with its strip at the lower edge. */
export const FoodPage = ({ bar, children, ...page }: SheetPageProps & { bar: ReactNode }) => (
  <SheetPage below={<ParticipantName />} {...page}>
    <FormScroll style={styles.scroll} contentContainerStyle={styles.form}>
      {children}
    </FormScroll>
    {bar}
  </SheetPage>
);

const styles = StyleSheet.create({ scroll: { flex: 1 }, form: { flexGrow: 1, gap: 20, padding: 20 } });
