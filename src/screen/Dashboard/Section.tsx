import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { UnLockButton } from '@/shared/lifePlan/UnLockButton';
import { colorSchemes } from '@/components/theme';
import { EXPLORE_AFTER_ONBOARDING } from '@/shared/lifePlan/useLifePlanGate';

interface SectionProps {
  title: string;
  ref?: Ref<View>;
  children: ReactNode;
}

/** A part of the page under a heading. */
export function Section({ title, ref, children }: SectionProps) {
  return (
    <View ref={ref} style={styles.section}>
      <CustomText accessibilityRole="header" desc={title} h4 bold textColor={colorSchemes.black} />
      {children}
    </View>
  );
}

/** Stands in a card for people who have no life plan yet. */
export function OnboardingPrompt({ colour = colorSchemes.black }: { colour?: string }) {
  return (
    <View style={styles.prompt}>
      <CustomText desc={EXPLORE_AFTER_ONBOARDING} h5 semibold center textColor={colour} />
      <UnLockButton />
    </View>
  );
}

const PAGE_MARGIN = 16;

/** Cards side by side: they run to the page's edges, the first one in line with what stands above. */
export const cardRow = StyleSheet.create({
  list: { marginHorizontal: -PAGE_MARGIN },
  content: { gap: 12, paddingHorizontal: PAGE_MARGIN },
});

const styles = StyleSheet.create({
  section: { gap: 12 },
  prompt: { alignItems: 'center', gap: 18, paddingVertical: 12 },
});
