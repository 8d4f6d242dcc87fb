/*
 * Lays out a search page from parts the caller supplies: the field, something beside it, the count
 * and the results. It does no searching and keeps no state, so the caller must keep `count` in
 * step with the results it passes as children.
 */
import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from '@/components/insets';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { SpokenArea } from '@/components/SpokenArea';
import { colorSchemes } from '@/components/theme';

interface SearchPageProps {
  onBack: () => void;
  field: ReactNode;
  /** Stands beside the field. */
  right?: ReactNode;
  /** How many things were found. */
  count: number;
  /**
   * Placed straight below the count with no scrolling of its own, so a long list has to bring its
   * own.
   */
  children: ReactNode;
}

/** A page that searches a library: back, the field, the number of results, and the results. */
export function SearchPage({ onBack, field, right, count, children }: SearchPageProps) {
  // Without a provider of insets the context may be empty, and the page then starts at the very
  // top.
  const statusBar = useContext(SafeAreaInsetsContext)?.top ?? 0;
  // One text for both eye and ear: it is shown, and also given to the spoken area around it.
  const found = `${count} results found`;
  return (
    <KeyboardRoom style={[styles.page, { paddingTop: statusBar }]}>
      <View style={styles.top}>
        <IconButton
          icon="chevron-left"
          label="Back"
          size={36}
          colour={colorSchemes.appThemeblue}
          onPress={onBack}
          style={styles.back}
        />
        <View style={styles.field}>{field}</View>
        {right}
      </View>
      <SpokenArea says={found} style={styles.count}>
        <CustomText desc={found} p2 semibold textColor={colorSchemes.greyBlack} />
      </SpokenArea>
      {children}
    </KeyboardRoom>
  );
}

/**
 * The field takes the width that the back button and `right` leave over.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12, paddingRight: 16 },
  back: { width: 46, height: 46 },
  field: { flex: 1 },
  count: { paddingHorizontal: 20, paddingBottom: 10 },
});
