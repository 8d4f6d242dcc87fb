import { StyleSheet, View } from 'react-native';
import { Applause } from '@/assets/pictures/applause';
import { DrOndra } from '@/assets/pictures/drOndra';
import { TargetCurve } from '@/assets/pictures/targetCurve';
import { useAppWindow } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { answerTo, targetMonths, targetSentence } from '@/domain/assessments/summary';
import type { AnyProgress, GlucoseTarget } from '@/services/records';
import { CustomCards } from './CustomCards';
import { BackLink, Contacts } from './SummaryControls';
import { useSummaryWays } from './useSummaryWays';
import type { SummaryWays } from './useSummaryWays';

export interface NonIdrsSummaryProps extends SummaryWays {
  summary: AnyProgress;
}

/** Today's glucose and where it should be in half a year; without a test there are no values to show. */
function TargetChart({ target, value }: { target: GlucoseTarget; value?: string }) {
  const width = useAppWindow().width * 0.88;
  const [now, later] = targetMonths();
  const shows = target.graphType !== 4;
  const label = (text: string, place: object) => (
    <CustomText desc={text} p2 bold textColor={colorSchemes.white} style={[styles.label, place]} />
  );
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={shows ? targetSentence(target, value) : `${target.type ?? 'Glucose'} from ${now} to ${later}`}
      style={{ width }}
    >
      <TargetCurve width={width} />
      <View style={[styles.axis, { width: width * 0.6, left: 12 - width * 0.3, top: width * 0.34 }]}>
        <CustomText desc={target.type ?? ''} p3 regular center textColor={colorSchemes.white} />
      </View>
      {shows && label(value ?? '', { left: width * 0.2, top: width * 0.07 })}
      {shows && label(target.targetString ?? '', { right: width * 0.06, top: width * 0.42 })}
      <View style={styles.months}>
        {[now, later].map((month) => (
          <CustomText key={month} desc={month} p2 regular textColor={colorSchemes.white} />
        ))}
      </View>
    </View>
  );
}

/** The result of somebody whose diabetes is known: a doctor, or a target for the next half year. */
export default function NonIdrsSummary({ summary, ...from }: NonIdrsSummaryProps) {
  const ways = useSummaryWays(from);
  const endCode = summary.endCode?.toLowerCase();
  const target = (endCode === 'end4' && summary.targetRangeResponse) || undefined;
  const graph = target?.graphType ?? 0;
  const isKnown = [1, 2, 3, 4].includes(graph);
  const headline = graph === 2 ? target?.medicineRecommendation : target?.bgRecommendation;

  return (
    <View style={styles.summary}>
      {endCode === 'end5' && (
        <>
          <CustomText desc={summary.recommendationMessage} h4 bold center textColor={colorSchemes.white} />
          <DrOndra size={160} />
          <CustomText desc="Don't worry!" h4 bold center textColor={colorSchemes.white} />
          <CustomText desc="Our doctor is just a click away!" h5 regular center textColor={colorSchemes.white} />
          <Button label="Connect" onPress={() => ways.connect('consult')} style={styles.wide} />
        </>
      )}
      {endCode === 'end4' && Boolean(summary.confidenceLevel) && (
        <CustomCards confidencewhitecard nonIdrs confidencecategory={summary.confidenceLevel?.toLowerCase()} />
      )}
      {target && isKnown && (
        <>
          <CustomText desc={headline ?? ''} h5 bold center textColor={colorSchemes.white} />
          {graph === 2 ? (
            <Applause size={180} />
          ) : (
            <TargetChart target={target} value={answerTo(summary, 'bloodGlucoseLevel')} />
          )}
          {graph === 3 && (
            <CustomCards
              medicationbluecard
              cardbgcolor="#5D65D0"
              medicationRecomendMsg={target.medicineRecommendation ?? ''}
              medicaitonStopped={target.medicationStopped === true}
            />
          )}
          <Button label="Learn" onPress={ways.openPlans} style={styles.wide} />
          <Contacts connect={ways.connect} events="NonIdrsSummaryDRA" />
        </>
      )}
      <BackLink {...ways} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { width: '88%', alignSelf: 'center', alignItems: 'center', gap: 18, paddingVertical: 20 },
  wide: { alignSelf: 'stretch' },
  label: { position: 'absolute' },
  axis: { position: 'absolute', transform: [{ rotate: '270deg' }] },
  months: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 24 },
});
