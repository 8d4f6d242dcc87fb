import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';

const ROW = 52;
/** What the header, a question of one line and the ring need. */
const AROUND = 240;

interface TickBoxProps {
  rows: number;
  /** The height of what else has to stand in view. */
  beside?: number;
  children: ReactNode;
}

/** A box for rows to tick. Where they don't all fit, half a row at its end shows that there are more. */
export function TickBox({ rows, beside = 0, children }: TickBoxProps) {
  const { height } = useAppWindow();
  const room = (height - AROUND - beside) / ROW;
  const shown = rows <= room ? rows : Math.floor(room - 0.5) + 0.5;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.box, { height: shown * ROW }]}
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
