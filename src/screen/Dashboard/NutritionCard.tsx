import { useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogFood } from '@/shared/food/LogFood';
import { Button } from '@/components/Button';
import { useAppWindow } from '@/components/appWindow';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { LoadFailure } from '@/components/LoadFailure';
import { Spinner } from '@/components/Spinner';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';
import { isGoal } from '@/domain/day/planGoals';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType } from '@/store/actions';
import { OnboardingPrompt } from './Section';

interface NutritionCardProps {
  figures: DaySummary | undefined;
  /** Whether something may have been eaten since. */
  outdated: boolean;
  loading: boolean;
  onRetry: () => unknown;
  ref: Ref<View>;
}

const SWEEP = 270;

function Gauge({ figures, size }: { figures: DaySummary; size: number }) {
  const percent = Math.trunc(figures.DietPercentage) || 0;
  const above = percent > 100;
  const hasGoal = isGoal(figures.DietCalGoals);
  return (
    <ProgressRing
      label={`${figures.consumedDietCal}${hasGoal ? ` of ${figures.DietCalGoals}` : ''} kilocalories eaten`}
      size={size}
      sweep={SWEEP}
      lineWidth={7}
      cap={3}
      percent={above ? percent - 100 : percent}
      colour={above ? '#8ad1f5' : colorSchemes.appThemeblue}
      trackColour={above ? colorSchemes.appThemeblue : '#d0edfb'}
      trackWidth={above ? 7 : 3}
    >
      {above && <Icon name="alert-circle-outline" size={20} colour={colorSchemes.appThemeblue} />}
      <CustomText
        desc={figures.consumedDietCal}
        title
        bold
        textColor={above ? colorSchemes.appThemeblue : colorSchemes.black}
      />
      <CustomText
        desc={hasGoal ? `of the\ntarget\n${figures.DietCalGoals} kcal` : 'kcal'}
        p2
        regular
        center
        textColor={colorSchemes.greyBlack}
      />
    </ProgressRing>
  );
}

/** Today's calories against the day's goal, and the two ways to log food. */
export function NutritionCard({ figures, outdated, loading, onRetry, ref }: NutritionCardProps) {
  const navigation = useAppNavigation();
  const gaugeSize = useAppWindow().width * 0.5;
  const dispatch = useAppDispatch();
  const hasPlan = useAppSelector((state) => Boolean(state.product.productData?.lifePlanRequests));
  const user = useAppSelector((state) => state.auth.user);
  const [logsFood, setLogsFood] = useState(false);

  const openDiary = () => {
    captureEvent('Dashboard_Nutrition_Tracker_View_Details_clicked', user);
    dispatch(addFoodType({ time: new Date().toISOString(), category: 'Breakfast' }));
    navigation.navigate('MyFoodTracker');
  };

  return (
    <View ref={ref} style={styles.card}>
      <CustomText
        accessibilityRole="header"
        desc="Today's Calorie Consumption"
        h5
        bold
        center
        textColor={colorSchemes.black}
      />
      {!hasPlan ? (
        <OnboardingPrompt />
      ) : (
        <>
          <View style={[styles.gauge, { minHeight: gaugeSize }]}>
            {figures && <Gauge figures={figures} size={gaugeSize} />}
            {!figures && loading && <Spinner />}
            {(figures ? outdated : !loading) && (
              <LoadFailure
                small
                text={figures ? "The newest figure couldn't be loaded." : "These figures couldn't be loaded."}
                onRetry={onRetry}
              />
            )}
          </View>
          <View style={styles.buttons}>
            <Button
              label="View Details"
              accessibilityLabel="View Details, food"
              kind="outlined"
              onPress={openDiary}
              style={styles.button}
            />
            <Button
              label="Add Food Item"
              icon="plus"
              onPress={() => {
                captureEvent('Dashboard_Add_Food_Item_clicked');
                setLogsFood(true);
              }}
              style={styles.button}
            />
          </View>
        </>
      )}
      {hasPlan && (
        <LogFood
          visible={logsFood}
          onClose={() => setLogsFood(false)}
          screenName="Dashboard"
          onWay={(way) => {
            captureEvent(`Dashboard_Track_via_${way === 'text' ? 'Text' : 'Photo'}_clicked`);
            captureEvent('Dashboard_Nutrition_Tracker_Add_Food_Item_clicked', user);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 18, borderRadius: 24, backgroundColor: colorSchemes.white, ...cardShadow },
  gauge: { alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, minHeight: 46, paddingHorizontal: 10 },
});
