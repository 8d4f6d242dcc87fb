import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';

const ROW = 52;
/** The part of the window that rows may take; the question stays in view above them. */
const PART = 0.46;

/** A box for rows to tick. Where they don't all fit, half a row at its end shows that there are more. */
export function TickBox({ rows, children }: { rows: number; children: ReactNode }) {
  const { height } = useAppWindow();
  const fitting = Math.floor((height * PART) / ROW - 0.5) + 0.5;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.box, { height: Math.min(rows, fitting) * ROW }]}
      contentContainerStyle={styles.rows}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, borderRadius: 20, backgroundColor: colorSchemes.white },
  rows: { paddingHorizontal: 8 },
});
