import { StyleSheet, View } from 'react-native';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useRouteParameters } from '@/routes';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { FitnessResult } from './FitnessResult';

/** What came of a fitness test. Only its own buttons leave it. */
export default function TestResultPage() {
  const { data, title = '', reporttype = 'fitness' } = useRouteParameters('SuccessScreenAssessment');
  useBack(() => undefined);
  return (
    <View style={styles.page}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <FitnessResult title={title} progress={data?.previousResponse} report={reporttype} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
});
