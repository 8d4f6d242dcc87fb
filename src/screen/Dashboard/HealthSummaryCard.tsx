import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useAppWindow } from '@/components/appWindow';
import { Pentagon } from '@/components/charts/Pentagon';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { LoadFailure } from '@/components/LoadFailure';
import { colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { OnboardingPrompt } from './Section';

interface FiguresCardProps {
  figures: DaySummary | undefined;
  loading: boolean;
  onRetry: () => unknown;
}

/** Today's five scores at a glance. */
export function HealthSummaryCard({ figures, loading, onRetry }: FiguresCardProps) {
  const navigation = useAppNavigation();
  const { width } = useAppWindow();
  const hasPlan = useAppSelector((state) => Boolean(state.product.productData?.lifePlanRequests));
  const user = useAppSelector((state) => state.auth.user);

  if (!hasPlan) {
    return (
      <View style={styles.card}>
        <CustomText accessibilityRole="header" desc="Health Summary" h3 bold center textColor={colorSchemes.white} />
        <OnboardingPrompt colour={colorSchemes.white} />
      </View>
    );
  }
  const button = (label: string, event: string, open: () => void) => (
    <Button
      key={label}
      label={label}
      onPress={() => {
        captureEvent(event, user);
        open();
      }}
      style={styles.button}
    />
  );
  return (
    <View style={styles.card}>
      <View style={styles.figures}>
        {figures ? (
          <>
            <Pentagon width={width * 0.48} height={200} dotHeight={3} {...figures} />
            <CustomText
              accessibilityRole="header"
              desc="View your health summary"
              h3
              bold
              adjustfont
              textColor={colorSchemes.white}
              style={styles.title}
            />
          </>
        ) : loading ? (
          <Spinner colour={colorSchemes.white} />
        ) : (
          <LoadFailure small text="These figures couldn't be loaded." colour={colorSchemes.white} onRetry={onRetry} />
        )}
      </View>
      <View style={styles.buttons}>
        {button('View Progress', 'Dashboard_View_Progress_clicked', () =>
          navigation.navigate('GoalOverView', { screenName: 'DeviceReading', testName: 'weight' }),
        )}
        {button('Enter Health Data', 'Dashboard_Enter_Health_Data_clicked', () =>
          navigation.navigate('NewDeviceReading', { screenName: '' }),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 24, backgroundColor: colorSchemes.appThemeblue },
  figures: { minHeight: 200, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, flexBasis: 110, minHeight: 44, paddingHorizontal: 6 },
});
