import { ScrollView, StyleSheet, View } from 'react-native';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useRouteParameters } from '@/routes';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { FitnessResult } from './FitnessResult';

/** What came of a fitness test. Only its own buttons leave it. */
export default function SuccessScreenAssessment() {
  const { data, title = '', reporttype = 'fitness' } = useRouteParameters('SuccessScreenAssessment');
  useBack(() => undefined);
  return (
    <View style={styles.page}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <ScrollView contentContainerStyle={styles.content}>
        <FitnessResult title={title} progress={data?.previousResponse} report={reporttype} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: {
    width: '88%',
    flexGrow: 1,
    alignSelf: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 16,
  },
});
