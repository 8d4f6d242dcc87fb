import { ScrollView, StyleSheet, View } from 'react-native';
import { FitnessLevelMark } from '@/assets/pictures/exercising';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

interface SummaryProps {
  title: string;
  desc: string;
  /** The level in words. */
  iconType: string | null;
}

const levels: Partial<Record<string, 'average' | 'good'>> = {
  medium: 'average',
  average: 'average',
  high: 'good',
  good: 'good',
};

/** What a fitness test has come to. */
export function TestSummary({ title, desc, iconType }: SummaryProps) {
  const { width, height } = useAppWindow();
  return (
    <View style={styles.summary}>
      <CustomText accessibilityRole="header" desc={title} h3 bold center textColor={colorSchemes.white} />
      {iconType !== null && (
        <FitnessLevelMark level={levels[iconType.toLowerCase()] ?? 'low'} width={width * 0.3} height={height * 0.08} />
      )}
      <CustomText desc={iconType ?? ''} h2 bold center textColor={colorSchemes.white} />
      <ScrollView nestedScrollEnabled style={styles.message}>
        <CustomText desc={desc} h4 regular center textColor={colorSchemes.white} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a low phone the message gives way to what stands below.
  summary: { flex: 1, alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  message: { alignSelf: 'stretch', flexGrow: 0 },
});
