import { useState } from 'react';
import { Image, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { IntensityMark } from '@/assets/pictures/assessmentMarks';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useOnFocus } from '@/components/useOnFocus';
import { webAddress } from '@/components/WebPage/webAddress';
import { DRS } from '@/domain/assessments/endCodes';
import type { RiskResult } from '@/domain/assessments/endCodes';
import { cardButtons, cardOf, fancyTimeFormat, getBtnStatus } from '@/domain/assessments/list';
import type { CardButton } from '@/domain/assessments/list';
import { useAppNavigation } from '@/routes';
import type { AssessmentListItem } from '@/services/records';
import { AssessmentCard } from '@/shared/assessments/AssessmentCard';
import { NoAssessments } from '@/shared/assessments/NoAssessments';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import IdrsSummary from './IdrsSummary';
import NonIdrsSummary from './NonIdrsSummary';
import { useAssessmentList } from './useAssessmentList';
import { useOpenAssessment } from './useOpenAssessment';

const intensities = { low: 'low', moderate: 'middle', high: 'high' } as const;

interface AssessmentsProps {
  item: AssessmentListItem;
  onPress: (button: CardButton) => unknown;
}

/** The card of one assessment: how long it takes, and what can be done next. */
function Assessments({ item, onPress }: AssessmentsProps) {
  const { title, kind } = cardOf(item);
  const picture = webAddress(item.assessmentLogo);
  const level = intensities[item.intensityLevel?.toLowerCase() as keyof typeof intensities];
  const buttons = cardButtons[getBtnStatus(item)] ?? [];
  return (
    <AssessmentCard
      title={title}
      buttons={buttons.map((label) => ({
        label,
        kind: label === 'See Result' ? 'outlined' : 'filled',
        onPress: () => onPress(label),
      }))}
    >
      <View style={styles.row}>
        {picture && <Image accessible={false} source={{ uri: picture }} resizeMode="contain" style={styles.picture} />}
        <View style={styles.words}>
          <CustomText accessibilityRole="header" desc={title} h5 bold textColor={colorSchemes.black} />
          <View style={styles.facts}>
            <View style={styles.clock}>
              <Icon name="clock-outline" size={16} />
            </View>
            {kind === 'mental' ? (
              <CustomText desc="Takes 45 secs" p3 regular textColor={colorSchemes.greyBlack} />
            ) : (
              <>
                <CustomText
                  desc={`Takes ${fancyTimeFormat(item.defaultTime)} mins   |  `}
                  p3
                  regular
                  textColor={colorSchemes.greyBlack}
                />
                <View style={styles.fact}>
                  {level && <IntensityMark level={level} size={16} />}
                  <CustomText desc=" Intensity" p3 regular textColor={colorSchemes.greyBlack} />
                </View>
              </>
            )}
          </View>
        </View>
      </View>
    </AssessmentCard>
  );
}

/** All health assessments, and what the person can do next with each. */
export default function AssessmentHub() {
  const navigation = useAppNavigation();
  const { list, reportReady, loading, failure, reload, openReport } = useAssessmentList();
  const [result, setResult] = useState<RiskResult>();
  const risk = list[0]?.previousResponse;
  const showRisk = () => {
    const kind = DRS({ previousResponse: { endCode: risk?.endCode } });
    if (kind) setResult(kind);
  };
  const open = useOpenAssessment(showRisk);
  const [starting, setStarting] = useState(false);
  /** One start at a time: a second card waits for the first. */
  const start = async (item: AssessmentListItem, button: CardButton) => {
    if (starting) return;
    setStarting(true);
    await open(item, button);
    setStarting(false);
  };

  useOnFocus(() => setResult(undefined));
  // The phone's key does nothing over the list; a browser's button goes back as everywhere.
  useBack(() => {
    if (Platform.OS !== 'web') return list.length > 0;
    setResult(undefined);
    return result !== undefined;
  });

  const summary = {
    summary: risk ?? {},
    returnScreenName: 'AssessmentCamp',
    handleSummary: () => setResult(undefined),
  };
  const leave = () => navigation.resetTo('Life');
  return (
    <View style={styles.page}>
      {list.length > 0 && <LogoHeader hideBack backHandler={() => undefined} />}
      {result === undefined && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Health Assessment, back to the dashboard"
          onPress={leave}
          style={styles.bar}
        >
          <Icon name="chevron-left" size={36} colour={colorSchemes.white} />
          <CustomText accessibilityRole="header" desc="Health Assessment" h3 bold textColor={colorSchemes.white} />
        </Pressable>
      )}
      <ScrollView key={result ?? 'list'} contentContainerStyle={styles.content}>
        {result === '1' && <IdrsSummary {...summary} step1DefaultData={risk?.extraAppTempData} />}
        {result === '2' && <NonIdrsSummary {...summary} />}
        {result === undefined && (
          <View style={styles.list}>
            {reportReady && <Button label="Download holistic health report" icon="download" onPress={openReport} />}
            {list.map((item, place) => (
              <Assessments key={item.assessmentId ?? place} item={item} onPress={(button) => start(item, button)} />
            ))}
            {list.length === 0 && !loading && <NoAssessments failure={failure} onRetry={reload} />}
          </View>
        )}
      </ScrollView>
      {(loading || starting) && <Waiting over colour={colorSchemes.appButtonTheme} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  bar: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  content: { flexGrow: 1 },
  list: { width: '90%', alignSelf: 'center', gap: 14, paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 56, height: 56 },
  words: { flex: 1, gap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 4 },
  clock: { marginRight: 4 },
});
