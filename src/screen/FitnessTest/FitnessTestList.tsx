import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { fitnessTestOf } from '@/domain/assessments/fitness';
import { fancyTimeFormat } from '@/domain/assessments/list';
import { useAppNavigation } from '@/routes';
import type { AssessmentListItem } from '@/services/records';
import { AssessmentCard } from '@/shared/assessments/AssessmentCard';
import { NoAssessments } from '@/shared/assessments/NoAssessments';
import { beginAssessment } from '@/shared/assessments/exchange';
import { usePhysicalAssessments } from '@/shared/assessments/usePhysicalAssessments';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { useAppDispatch } from '@/store';
import { storeHealthCampAssessmentOBj } from '@/store/actions';

interface AssessmentCardTypeProps {
  item: AssessmentListItem;
  onTake: (retake: boolean) => unknown;
  onViewReport: () => void;
}

/** A fitness test: how hard it is, how long it takes, and what can be done with it. */
function AssessmentCardType({ item, onTake, onViewReport }: AssessmentCardTypeProps) {
  const title = item.assessmentType?.split(':')[1] ?? '';
  return (
    <AssessmentCard
      title={title}
      capitals
      buttons={
        // A test that was left halfway has no result yet, and goes on.
        item.previousResponse?.testResult
          ? [
              { label: 'View report', onPress: onViewReport },
              { label: 'Retake', kind: 'link', onPress: () => onTake(true) },
            ]
          : [{ label: 'Take test', onPress: () => onTake(false) }]
      }
    >
      <View style={styles.facts}>
        <View style={styles.chip}>
          <CustomText desc={item.intensityLevel?.toUpperCase()} p3 bold textColor={colorSchemes.white} />
        </View>
        <Icon name="history" size={20} />
        <CustomText desc={fancyTimeFormat(item.defaultTime)} p2 semibold textColor={colorSchemes.greyBlack} />
      </View>
      <CustomText accessibilityRole="header" desc={title} h4 bold textColor={colorSchemes.black} />
    </AssessmentCard>
  );
}

/** The fitness tests alone, each with a way straight into it. */
export default function FitnessTestList() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { list, loading, failure, reload } = usePhysicalAssessments();
  const [starting, setStarting] = useState(false);

  const take = async (item: AssessmentListItem, retake: boolean) => {
    if (starting) return;
    setStarting(true);
    await beginAssessment('fitness', item.assessmentId ?? '', retake);
    setStarting(false);
    // A test that could not be started says so itself.
    const test = fitnessTestOf(item.assessmentType);
    if (test && navigation.isFocused()) navigation.navigate(test.route);
  };
  const viewReport = (item: AssessmentListItem) => {
    const test = fitnessTestOf(item.assessmentType);
    dispatch(storeHealthCampAssessmentOBj(item));
    if (test) navigation.navigate(test.route, { viewReport: true });
  };

  return (
    <View style={styles.page}>
      <LogoHeader backHandler={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" desc="Fitness Test" h3 bold textColor={colorSchemes.white} />
        {list
          .filter(({ assessmentType }) => fitnessTestOf(assessmentType))
          .map((item, place) => (
            <AssessmentCardType
              key={item.assessmentId ?? place}
              item={item}
              onTake={(retake) => take(item, retake)}
              onViewReport={() => viewReport(item)}
            />
          ))}
        {list.length === 0 && !loading && <NoAssessments failure={failure} onRetry={reload} />}
      </ScrollView>
      {(loading || starting) && <Waiting over colour={colorSchemes.appButtonTheme} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: { width: '88%', alignSelf: 'center', gap: 14, paddingVertical: 20 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12, backgroundColor: colorSchemes.appThemeblue },
});
