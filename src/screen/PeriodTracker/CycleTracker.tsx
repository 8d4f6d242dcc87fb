import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { HeaderControl } from '@/components/HeaderControl';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { Colors } from '@/shared/cycle/colours';
import { DayStrip } from '@/shared/cycle/DayStrip';
import { CycleLength } from './CycleLength';
import { CycleRing } from './CycleRing';
import { NotedDay } from './NotedDay';
import { Legend } from './Legend';
import { Marking } from './Marking';
import { MonthView } from './MonthView';
import { Outlook } from './Outlook';
import { useTracker } from './useTracker';

/** Where a day falls in the participant's cycle, as a day or as a month. */
export function CycleTracker() {
  const navigation = useAppNavigation();
  const { calendarView = true } = useRouteParameters('PeriodTrackerDisplay');
  const [showsDay, setShowsDay] = useState(calendarView);
  const tracker = useTracker();
  const { today, day, choose, cycles, markedDates, failure, reload, log, dateWiseHealthRange } = tracker;
  const days = { today, selectedDate: day, markedDates, dateWiseHealthRange, onSelectDate: choose };

  return (
    <View style={styles.page}>
      <ScreenHeader
        home
        title={showsDay ? 'Period Tracker' : undefined}
        onBack={() => navigation.resetTo('Life')}
        colour={Colors.newThemeBlue}
        right={
          <HeaderControl
            icon={showsDay ? 'calendar-month-outline' : 'calendar'}
            label={showsDay ? 'Show the month' : 'Show the day'}
            step={showsDay ? 'month' : 'day'}
            onPress={() => setShowsDay(!showsDay)}
          />
        }
      />
      <LinearGradient colors={['#FFF4FB', '#F1FFFA']} style={styles.page}>
        <ScrollView key={String(showsDay)} contentContainerStyle={styles.content}>
          {showsDay ? <DayStrip key={today} noOfDays={300} {...days} /> : <MonthView {...days} />}
          {failure !== undefined && <LoadFailure text="Your cycle couldn't be loaded." onRetry={reload} />}
          {showsDay && failure === undefined && (
            <>
              <CycleRing day={day} today={today} cycles={cycles} markedDates={markedDates} />
              {cycles && <Outlook day={day} cycles={cycles} markedDates={markedDates} />}
              {cycles && <CycleLength tracker={tracker} cycles={cycles} />}
            </>
          )}
          <Marking tracker={tracker} />
          {day <= today && failure === undefined && (
            <NotedDay
              key={day}
              log={log}
              waits={!cycles}
              onOpen={() =>
                navigation.navigate('SymptomsAndMoods', {
                  selectedDate: day,
                  periodTrackerData: cycles ?? {},
                  calendarView: showsDay,
                })
              }
            />
          )}
          <Legend />
        </ScrollView>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingTop: 12, paddingBottom: 32 },
});
