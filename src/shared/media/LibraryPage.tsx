/*
 * Lays out a page as a coloured header over a white sheet that fills the rest and holds the
 * children. All header props except the colour are passed straight on.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { ScreenHeaderProps } from '@/components/ScreenHeader';
import { colorSchemes, themeColour } from '@/components/theme';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

/** A page of the libraries: a coloured header, and below it a white sheet with round corners. */
export function LibraryPage({ children, colour, ...header }: ScreenHeaderProps & { children: ReactNode }) {
  const indigo = useAppSelector(isIndigoEdition);
  // A colour given by the caller wins over the edition's. Page and header share it, so it also
  // shows behind the sheet's round corners.
  const ground = colour ?? themeColour(indigo);
  return (
    <View style={[styles.page, { backgroundColor: ground }]}>
      <ScreenHeader {...header} colour={ground} />
      <View style={styles.sheet}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 26,
    borderTopRightRadius: 26,
    backgroundColor: colorSchemes.white,
  },
});
