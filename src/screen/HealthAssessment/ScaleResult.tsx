import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { cardNames, nameOf, nutritionNames } from '@/domain/assessments/names';
import { useRouteParameters } from '@/routes';
import type { AnyProgress } from '@/services/records';
import { ResultControls } from '@/shared/assessments/ResultControls';
import { healthCoaches } from '@/shared/careTeam/openChat';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { CustomCards } from './CustomCards';

const kinds = {
  stress: {
    names: cardNames,
    event: 'HealthAssessmentScreen_Meet_your_counsellor',
    roles: healthCoaches,
    report: 'mental',
  },
  nutrition: {
    names: nutritionNames,
    event: 'NutritionSuccess_Meet_your_Nutritionist',
    roles: ['nutritionist'],
    report: 'nutrition',
  },
} as const;

/** What came of the stress or the nutrition assessment. Only its own buttons leave it. */
function ScaleResult({ kind, progress }: { kind: keyof typeof kinds; progress: AnyProgress }) {
  const { names, ...controls } = kinds[kind];
  useBack(() => undefined);
  const band = progress.testResult?.toLowerCase();
  return (
    <View style={styles.page}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <ScrollView contentContainerStyle={styles.content}>
        {/* An attempt under way has no band yet. */}
        {Boolean(band) &&
          (kind === 'stress' ? (
            <CustomCards whiteboxcard whiteboxtext="Overall stress level" riskcategory={band} />
          ) : (
            <CustomCards nutritionWhiteboxcard nutritionWhiteboxtext="Overall diet status" riskcategory={band} />
          ))}
        <View style={styles.grid}>
          {(progress.categoryResult ?? []).map(({ category, result }, place) => {
            const name = nameOf(names, category);
            const wide = name === 'Water';
            return (
              <CustomCards
                key={`${category} ${place}`}
                stressAssessmentCard
                widthval={wide ? 88 : 42}
                stressWidth={wide ? 50 : 20}
                stressHeight={wide ? 10 : 13}
                cattext={name}
                titletext={result ?? ''}
                riskcategory={result?.toLowerCase()}
              />
            );
          })}
        </View>
        <CustomText desc={progress.fullTestMessage ?? ''} h5 regular center textColor={colorSchemes.white} />
        <ResultControls {...controls} />
      </ScrollView>
    </View>
  );
}

export function SuccessScreen() {
  const { assessmentData } = useRouteParameters('SuccessScreen');
  return <ScaleResult kind="stress" progress={assessmentData ?? {}} />;
}

export function NutritionSuccessScreen() {
  const { assessmentData } = useRouteParameters('NutritionSuccessScreen');
  return <ScaleResult kind="nutrition" progress={assessmentData ?? {}} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: { width: '88%', alignSelf: 'center', alignItems: 'center', gap: 18, paddingVertical: 20 },
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
