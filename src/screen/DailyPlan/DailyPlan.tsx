/*
 * Shows today's plan either as a list or as cards, with a switch between the two and a picker that
 * leads to another day of the week. On focus the life plan gate is asked first, and its callback
 * sets the view from upcomingEventData in the store. Other screens use that value to say which
 * view they want on return; Diet does so when it is left. The present day feeds both the picker's
 * range and the key of the card view.
 */
import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { max } from 'date-fns/max';
import { startOfWeek } from 'date-fns/startOfWeek';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useBars } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { DatePicker } from '@/components/pickers/DateTimePicker';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { useFreshPlan } from '@/shared/lifePlan/useFreshPlan';
import { useLifePlanGate } from '@/shared/lifePlan/useLifePlanGate';
import { usePresentDay } from '@/components/useNow';
import { useOnFocus } from '@/components/useOnFocus';
import { colorSchemes, themeColour } from '@/components/theme';
import { ownTitle } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeUpcomingEventData } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { DayList } from './DayList';
import { Timeline } from './Timeline';

/** Each mode is named after the view that the switch leads to. */
type Mode = 'Timeline' | 'Overview';

/**
 * Gives the mode to switch to and also the heading, since a mode bears the name of the view not
 * shown: in mode 'Timeline' the heading reads "Overview", the button "Timeline", and DayList is
 * drawn.
 */
const otherView: Record<Mode, Mode> = { Timeline: 'Overview', Overview: 'Timeline' };

/** The days that can be picked: Monday to Sunday after the start of the week on a Sunday. */
export function pickableWeek(today: Date): { earliest: Date; latest: Date } {
  // On Saturday 2024-05-04 the week starts on Sunday 04-28, which gives Monday 04-29. On Sunday
  // 05-05 it starts that same day, which gives 05-06, so the earliest day can lie after today.
  const monday = addDays(startOfWeek(today, { weekStartsOn: 0 }), 1);
  // The end of the day keeps every hour of the last Sunday within the range.
  return { earliest: monday, latest: endOfDay(addDays(monday, 6)) };
}

/** The participant's day: a list that follows the clock, or a timeline of cards. */
export default function DailyPlan() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { top } = useBars();
  const indigo = useAppSelector(isIndigoEdition);
  const firstName = useAppSelector((state) => state.product.profileDetails?.firstName ?? '');
  const wanted = useAppSelector((state) => state.product.upcomingEventData);
  const [mode, setMode] = useState<Mode>('Timeline');
  const [pickingDay, setPickingDay] = useState(false);
  useFreshPlan();
  const { needLifePlan, popup } = useLifePlanGate();
  // Timeline is keyed by this date, so a new day mounts it afresh and drops the state it held for
  // the day before.
  const today = usePresentDay();
  // On a Sunday this week begins tomorrow. The picker therefore starts from the later of today and
  // the earliest day, or its value would lie outside its own range.
  const week = pickableWeek(today);

  useOnFocus(() =>
    needLifePlan({ title: 'Daily Plan', imageType: 'dailyplan' }, () => {
      // Any stored value but 'Overview' leads to the list. A view chosen with the switch lasts
      // only until this callback runs again.
      setMode(wanted === 'Overview' ? 'Overview' : 'Timeline');
      // The wish is used up once it has been followed; otherwise each later focus would open the
      // cards again.
      dispatch(storeUpcomingEventData('Timeline'));
    }),
  );

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo), paddingTop: top }]}>
      <View style={styles.header}>
        <CustomText
          accessibilityRole="header"
          desc={ownTitle(firstName, 'Daily Plan')}
          title2
          bold
          numberOfLines={1}
          textColor={colorSchemes.white}
          style={styles.title}
        />
        <IconButton
          icon="calendar"
          label="Pick another day"
          size={28}
          colour={colorSchemes.white}
          onPress={() => setPickingDay(true)}
        />
      </View>
      <View style={styles.sheet}>
        <View style={styles.heading}>
          <CustomText accessibilityRole="header" desc={otherView[mode]} h4 bold textColor={colorSchemes.black} />
          <Pressable
            nativeID={mode}
            accessibilityRole="button"
            accessibilityLabel={`Show the ${mode.toLowerCase()}`}
            onPress={() => setMode(otherView[mode])}
            style={styles.switch}
          >
            <Icon name="swap-horizontal" size={20} colour={colorSchemes.appButtonTheme} />
            <CustomText desc={mode} p1 bold textColor={colorSchemes.appButtonTheme} />
          </Pressable>
        </View>
        {mode === 'Timeline' ? <DayList /> : <Timeline key={today.toDateString()} />}
      </View>
      {pickingDay && (
        <DatePicker
          title="Pick a day"
          value={max([today, week.earliest])}
          {...week}
          onCancel={() => setPickingDay(false)}
          onConfirm={(date) => {
            // Closed before leaving, so that the picker does not still stand open when the
            // participant comes back to this page.
            setPickingDay(false);
            captureEvent('DailyPlan_Filter_Date');
            navigation.navigate('SelectedDailyPlan', { date });
          }}
        />
      )}
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingVertical: 14 },
  title: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.white,
  },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 12,
  },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 8 },
});
