/*
 * Shows the events of one chosen day and lets the reader narrow them by kind. The route gives the
 * day, the store gives the plan, and the filter is the screen's own state. The events are worked
 * out from these three at each render, so a new filter or a changed plan shows without further
 * steps. Meals and exercise can be opened for that day, while the other kinds are just listed.
 */
import { format } from 'date-fns/format';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Tablet } from '@/assets/pictures/tablet';
import { CustomText } from '@/components/CustomText';
import { useOpenEvent } from '@/shared/lifePlan/openEvent';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { eventsOf, regimeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent, Regime } from '@/domain/day/lifePlanDay';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { useAppSelector } from '@/store';
import { PlanFilters } from './PlanFilters';
import type { PlanFilter } from './PlanFilters';
import { PlanRows } from '@/shared/lifePlan/PlanRows';
import type { RowBehaviour } from '@/shared/lifePlan/PlanRows';

/** What can be done for another day. */
const openable: readonly Regime[] = ['dietRegime', 'fitnessRegime'];

/** The plan of a chosen day of the week. */
export default function SelectedDailyPlan() {
  const navigation = useAppNavigation();
  const openEvent = useOpenEvent();
  // The date can arrive as text or as a Date, and is made a Date below before it is used.
  const { date = new Date() } = useRouteParameters('SelectedDailyPlan');
  // Undefined as long as the store holds no product data. It is passed on like that, and the
  // notice stands in when no events come of it.
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const [filter, setFilter] = useState<PlanFilter>('all');
  const day = new Date(date);
  const events = eventsOf(plan, day, filter);

  // Decides per event what its row can do. An empty behaviour leaves a row without handlers, so a
  // medicine (rxRegime), for one, gets neither press nor "more".
  const behaviourOf = (event: LifePlanEvent): RowBehaviour => {
    if (!openable.includes(regimeOf(event))) return {};
    // The chosen day goes along, as the event itself doesn't tell openEvent which date the reader
    // is looking at.
    const open = () => openEvent(event, { day });
    // The row and its "more" control share one handler and so lead to the same page.
    return { onPress: open, onMore: open };
  };

  return (
    <View style={styles.page}>
      <ScreenHeader title={`Your Daily Plan for ${format(day, 'EEEE')}`} onBack={navigation.goBack} />
      <PlanFilters chosen={filter} onChoose={setFilter} />
      <ScrollView contentContainerStyle={styles.list}>
        <CustomText accessibilityRole="header" desc="Events" h4 bold textColor={colorSchemes.black} />
        {events.length === 0 ? (
          <CustomText
            desc="You don't have the selected event for this day!"
            h5
            regular
            center
            textColor={colorSchemes.greyBlack}
            style={styles.notice}
          />
        ) : (
          <PlanRows events={events} behaviourOf={behaviourOf} dash="- " formless={Tablet} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  list: { gap: 8, paddingHorizontal: 16, paddingBottom: 48 },
  notice: { paddingVertical: 40 },
});
