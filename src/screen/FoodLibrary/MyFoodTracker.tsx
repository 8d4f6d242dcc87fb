import { format } from 'date-fns/format';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { DatePicker } from '@/components/pickers/DateTimePicker';
import { Icon } from '@/components/Icon';
import { PeriodLetters } from '@/components/pickers/PeriodLetters';
import { PeriodPopup } from '@/components/pickers/PeriodPopup';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes, themeColour } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { weekWindow } from '@/domain/time/dateWindows';
import { mealTime } from '@/domain/food/mealChoice';
import type { FoodPeriod } from '@/domain/food/nutritionChart';
import { isKZTUser } from '@/domain/people/partners';
import { inMonth, inYear, monthInYear } from '@/domain/readings/periodChoice';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { LogFood } from '@/shared/food/LogFood';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { store, useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { DailyFoodView } from './DailyFoodView';
import { FoodGraphView } from './FoodGraphView';

const letters = [
  { name: 'WEEKLY', letter: 'W', title: 'Week' },
  { name: 'MONTHLY', letter: 'M', title: 'Month' },
  { name: 'YEARLY', letter: 'Y', title: 'Year' },
] as const;

const periodNames = { WEEKLY: 'Week', MONTHLY: 'Month', YEARLY: 'Year' } as const;

const weekText = (date: Date) =>
  weekWindow(date)
    .map((instant) => format(instant, 'MMM dd'))
    .join(' - ');

const texts: Record<FoodPeriod, (date: Date) => string> = {
  WEEKLY: weekText,
  MONTHLY: (date) => format(date, 'MMM yyyy'),
  YEARLY: (date) => format(date, 'yyyy'),
};

/** The day that food was chosen or logged for last. */
const chosenDay = () => mealTime(store.getState().foodLibrary.addFoodType.time);

/** What is chosen, with a pencil to change it. */
function Choice({ title, text, onPress }: { title: string; text: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${title}: ${text}`}
      onPress={onPress}
      style={styles.choice}
    >
      <CustomText desc={title} p2 regular textColor={colorSchemes.white} />
      <View style={styles.chosen}>
        <CustomText desc={text} h4 bold textColor={colorSchemes.white} />
        <Icon name="pencil-outline" size={20} colour={colorSchemes.white} />
      </View>
    </Pressable>
  );
}

/** What was eaten: a day's log, or the graphs of a week, a month or a year. */
export default function MyFoodTracker() {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  const logTitle = useAppSelector((state) => (isKZTUser(state.product) ? 'Daily Calorie Log' : 'Daily Food Log'));
  const [view, setView] = useState<'DAILYFOODVIEW' | 'GRAPH'>('DAILYFOODVIEW');
  const [day, setDay] = useState(chosenDay);
  const [period, setPeriod] = useState<FoodPeriod>('WEEKLY');
  const [shown, setShown] = useState(() => ({ WEEKLY: new Date(), MONTHLY: new Date(), YEARLY: new Date() }));
  /** The month that the popup is at; its graph shows once the month itself is chosen. */
  const [month, setMonth] = useState(() => startOfMonth(new Date()));
  const [open, setOpen] = useState<'day' | 'period' | 'food'>();
  const close = () => setOpen(undefined);
  const show = (date: Date) => setShown({ ...shown, [period]: date });

  const landed = useEffectEvent(() => captureEvent('My_Food_Tracker_screen_landed'));
  useEffect(() => landed(), []);
  // After a meal was logged for a day, that day is shown.
  useOnFocus(() => {
    if (store.getState().foodLibrary.addFoodType.time) setDay(chosenDay());
  });

  const isDay = view === 'DAILYFOODVIEW';
  const ground = { backgroundColor: themeColour(indigo) };
  return (
    <View style={styles.page}>
      <ScrollView style={ground} contentContainerStyle={styles.scrolled}>
        <ScreenHeader
          title="My Food Tracker"
          below={<ParticipantName />}
          // What was begun before goes on: the summary of a day, a coach's participant.
          onBack={() => (navigation.canGoBack() ? navigation.goBack() : navigation.navigate('Life'))}
        />
        <View style={styles.head}>
          {isDay ? (
            <Choice title="Day Selected" text={format(day, 'MMM d, yyyy')} onPress={() => setOpen('day')} />
          ) : (
            <>
              <Choice
                title={`${periodNames[period]} Selected`}
                text={texts[period](shown[period])}
                onPress={() => setOpen('period')}
              />
              <PeriodLetters periods={letters} chosen={period} onChoose={setPeriod} />
            </>
          )}
        </View>
        <Pressable
          nativeID={view}
          accessibilityRole="button"
          onPress={() => setView(isDay ? 'GRAPH' : 'DAILYFOODVIEW')}
          style={({ pressed }) => [styles.other, pressed && styles.pressed]}
        >
          <Icon name={isDay ? 'chart-line' : 'food'} colour={colorSchemes.white} />
          <CustomText
            desc={isDay ? 'Nutrition Data' : logTitle}
            h5
            bold
            textColor={colorSchemes.white}
            style={styles.otherName}
          />
          <Icon name="chevron-right" colour={colorSchemes.white} />
        </Pressable>
        <View style={styles.card}>
          <CustomText
            accessibilityRole="header"
            desc={isDay ? logTitle : 'Nutrition Data'}
            h4
            bold
            textColor={colorSchemes.black}
            style={styles.title}
          />
          {isDay ? (
            <DailyFoodView date={day} />
          ) : (
            <FoodGraphView key={`${period} ${texts[period](shown[period])}`} renderView={period} date={shown[period]} />
          )}
        </View>
      </ScrollView>
      {isDay && (
        <View style={styles.add}>
          <Button
            label="Add Food"
            icon="plus"
            kind="outlined"
            onPress={() => {
              captureEvent('MyFoodTracker_Add_Food_button_clicked');
              setOpen('food');
            }}
          />
        </View>
      )}
      {open === 'day' && (
        <DatePicker
          title="Pick a date"
          value={day}
          latest={new Date()}
          onCancel={close}
          onConfirm={(chosen) => {
            close();
            setDay(chosen);
          }}
        />
      )}
      <PeriodPopup
        visible={open === 'period'}
        period={period}
        date={period === 'MONTHLY' ? month : shown[period]}
        dayText={(date) => format(date, 'dd/MM/yyyy')}
        onDay={show}
        onMonth={(chosen) => {
          const next = inMonth(month, chosen);
          setMonth(next);
          show(next);
        }}
        onYear={(year) => {
          if (period === 'YEARLY') show(inYear(shown.YEARLY, year));
          else setMonth(startOfMonth(monthInYear(month, year)));
        }}
        onClose={close}
      />
      <LogFood visible={open === 'food'} onClose={close} day={day} screenName="MyFoodTracker" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  scrolled: { flexGrow: 1 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
  },
  choice: { minHeight: 52, justifyContent: 'center' },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  other: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    margin: 16,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  otherName: { flex: 1 },
  pressed: { opacity: 0.7 },
  card: {
    flex: 1,
    padding: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.white,
  },
  title: { paddingBottom: 12 },
  add: { position: 'absolute', left: 0, right: 0, bottom: 24, alignItems: 'center', pointerEvents: 'box-none' },
});
