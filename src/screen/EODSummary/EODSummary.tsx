import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LogFood } from '@/shared/food/LogFood';
import { BlockingSpinner } from '@/components/BlockingSpinner';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { DatePicker } from '@/components/DateTimePicker';
import { EmptyState } from '@/components/EmptyState';
import { Icon } from '@/components/Icon';
import { useBack } from '@/components/useBack';
import { useOnFocus } from '@/components/useOnFocus';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import { allMarked, allTaken, dosesOf, marksOf, selfTestsOf, storedMarks, withMark } from '@/domain/dayMarks';
import type { Mark, MarkedItem, MarkStatus } from '@/domain/dayMarks';
import { getCorrectSource } from '@/domain/daySummary';
import { endOfDayRecord, isTypedByHand, sleepProblem, summariseDay } from '@/domain/endOfDay';
import type { EndOfDaySection } from '@/domain/endOfDay';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showConnectionAlert } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { getDevicePriorityList } from '@/services/requests/devices';
import { saveEndOfDay } from '@/services/requests/endOfDay';
import { useAppDispatch, useAppSelector } from '@/store';
import { addBackGroundNotificationStatus } from '@/store/actions';
import { isIndigoEdition, loadGoals } from '@/store/selectors';
import { MarksSection } from './MarksSection';
import { SectionCard, SourceLine } from './SectionCard';
import { SleepSection } from './SleepSection';
import { StepsSection } from './StepsSection';
import { useDay } from './useDay';

type Section = 'Sleep' | 'Nutrition' | 'Fitness' | 'Medication' | 'SelfTest';

const sections: readonly string[] = ['Sleep', 'Nutrition', 'Fitness', 'Medication', 'SelfTest'];
const isSection = (type: string | undefined): type is Section => sections.includes(type ?? '');

/** What the participant has changed and not yet saved, or saved since the day was loaded. */
interface Changes {
  bedTime?: Date;
  wakeTime?: Date;
  steps?: number;
  doses?: Mark[];
  tests?: Mark[];
  dosesUnsaved?: boolean;
  saved?: Partial<Record<EndOfDaySection, boolean>>;
}

/** One day to review and correct: sleep, food, steps, medicines and self-tests. */
export default function EODSummary() {
  const { date, type } = useRouteParameters('EODSummary');
  // A notification may name another day or section while the page is open.
  return <Day key={`${String(date)} ${type}`} date={date} type={type} />;
}

function Day({ date: routeDate, type }: { date?: Date | string | number; type?: string }) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const user = useAppSelector((state) => state.auth.user);
  const profile = useAppSelector((state) => state.product.profileDetails);
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const day = useDay(routeDate === undefined ? new Date() : new Date(routeDate));
  const [sources, setSources] = useState({ sleep: '', fitness: '' });
  const [changes, setChanges] = useState<Changes>({});
  const [open, setOpen] = useState<Section | undefined>(isSection(type) ? type : undefined);
  const [pickingDay, setPickingDay] = useState(false);
  const [loggingFood, setLoggingFood] = useState(false);
  const [uploading, setUploading] = useState(false);
  const scroll = useRef<ScrollView>(null);
  // The lower sections are wanted in sight while the day is still filling the page, and left alone after the first touch.
  const followsEnd = useRef(type === 'Medication' || type === 'SelfTest');

  const shown = summariseDay(day.record ?? {}, day.date, sources, loadGoals(plan ?? null));
  const stored = storedMarks(day.record ?? {});
  const plannedDoses = dosesOf(day.date, day.doses ?? []);
  const plannedTests = selfTestsOf(day.date, plan?.smregime);
  const typesSleep = isTypedByHand(sources.sleep);
  const typesSteps = isTypedByHand(sources.fitness);
  const bedTime = (typesSleep && changes.bedTime) || shown.bedTime;
  const wakeTime = (typesSleep && changes.wakeTime) || shown.wakeTime;
  const steps = (typesSteps ? changes.steps : undefined) ?? shown.steps;
  const doses = changes.doses ?? marksOf(stored.doses, plannedDoses);
  const tests = changes.tests ?? stored.tests;
  const change = (next: Changes) => setChanges((before) => ({ ...before, ...next }));

  const openDay = (date: Date) => {
    if (!isSameDay(date, day.date)) setChanges({});
    return day.load(date);
  };

  const loadSources = async () => {
    const answer = await getDevicePriorityList(profile?.id ?? '');
    // Otherwise the sources known so far stay.
    if (!answer.ok) return;
    const first = (kind: string) =>
      answer.body.find((entry) => entry._id?.trim().toLowerCase() === kind)?.deviceList?.[0]?.name;
    setSources((before) => ({ sleep: first('sleep') ?? before.sleep, fitness: first('fitness') ?? before.fitness }));
  };

  useOnFocus(() => {
    void loadSources();
    void day.load(day.date);
  });
  const landed = useEffectEvent(() => captureEvent('EODScreen_Landed', user));
  useEffect(() => landed(), []);

  const leave = () => {
    dispatch(addBackGroundNotificationStatus({ type: 'EOD_Background', status: false }));
    navigation.goBack();
  };
  useBack(() => leave());

  const save = async (section: EndOfDaySection) => {
    const date = day.date;
    if (section === 'sleep') {
      const problem = sleepProblem(bedTime, wakeTime, new Date(), date);
      if (problem) {
        showToast(problem, 'long');
        return;
      }
    }
    setUploading(true);
    const answer = await saveEndOfDay(
      endOfDayRecord(date, {
        email: user?.email ?? '',
        medication: doses,
        test: tests,
        stepsTaken: steps,
        calories: shown.calories,
        token: await getfirebaseToken(),
        type: section,
        bedTime,
        wakeTime,
        person: profile ?? {},
      }),
    );
    setUploading(false);
    if (answer.ok) {
      captureEvent(`EODSummary_Submitted -${section}`, user);
      setChanges((before) => ({
        ...before,
        ...(section === 'selfmedication' && { dosesUnsaved: false }),
        saved: { ...before.saved, [section]: true },
      }));
      setOpen(undefined);
    } else if (answer.status === undefined) {
      sendLog(' EOD api err', { error: answer.reason });
      showConnectionAlert();
    } else {
      showToast('Error uploading Data');
    }
  };

  const markDose = (item: MarkedItem, status: MarkStatus) =>
    change({ doses: withMark(doses, item, status), dosesUnsaved: true });
  const markTest = (item: MarkedItem, status: MarkStatus) => change({ tests: withMark(tests, item, status) });

  const loaded = day.record !== undefined;
  const saveButton = (section: EndOfDaySection) => (
    <Button label="Save" disabled={!loaded} onPress={() => save(section)} />
  );
  const saveOrSource = (typed: boolean, section: EndOfDaySection, hasValue = true) =>
    typed ? (
      hasValue && saveButton(section)
    ) : (
      <Button label="Change source" kind="outlined" onPress={() => navigation.navigate('Settings')} />
    );
  const card = (section: Section) => ({
    open: open === section,
    onToggle: () => setOpen(open === section ? undefined : section),
  });

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScreenHeader title="Summarise Your Day " onBack={leave} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Pick a date, now ${format(day.date, 'EEE, d MMM yyyy')}`}
        onPress={() => setPickingDay(true)}
        style={styles.day}
      >
        <View style={styles.words}>
          <CustomText desc="You are summarizing your daily activities for" p2 regular textColor={colorSchemes.white} />
          <CustomText desc={format(day.date, 'EEE, d MMM yyyy')} h4 bold textColor={colorSchemes.white} />
        </View>
        <Icon name="calendar" size={28} colour={colorSchemes.white} />
      </Pressable>
      <KeyboardAvoidingView
        behavior={Platform.OS === 'ios' ? 'padding' : undefined}
        onStartShouldSetResponderCapture={() => {
          followsEnd.current = false;
          return false;
        }}
        style={styles.sheet}
      >
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => {
            if (followsEnd.current) scroll.current?.scrollToEnd({ animated: false });
          }}
          contentContainerStyle={styles.content}
        >
          {day.loading && <Spinner />}
          {!loaded && !day.loading && (
            <EmptyState
              text="This day couldn't be loaded. Nothing can be saved until it is."
              action={{ label: 'Try again', onPress: () => day.load(day.date) }}
            />
          )}
          <SectionCard
            {...card('Sleep')}
            icon="sleep"
            ground="#dbf0fb"
            title="Sleep"
            description="Track your sleep time."
            logged={shown.sleepLogged || (typesSleep && (changes.saved?.sleep ?? false))}
          >
            <SleepSection day={day.date} bedTime={bedTime} wakeTime={wakeTime} locked={!typesSleep} onChange={change} />
            {saveOrSource(typesSleep, 'sleep')}
            {shown.summary.SleepPercentage !== 0 && <SourceLine source={getCorrectSource(sources.sleep)} />}
          </SectionCard>
          <SectionCard
            {...card('Nutrition')}
            icon="food-apple-outline"
            ground="#e7e0ff"
            title="Nutrition"
            description="Calories calculated on the basis of food items added."
            logged={shown.foodLogged}
          >
            <CustomText desc={`${shown.calories} kcal`} title bold center textColor={colorSchemes.black} />
            <Button
              label="Add Food Item"
              kind="outlined"
              icon="plus"
              onPress={() => {
                captureEvent('EODSummary_Add_Food_Button_clicked');
                setLoggingFood(true);
              }}
            />
            {shown.summary.DietPercentage !== 0 && <SourceLine source={shown.summary.calSource} />}
          </SectionCard>
          <SectionCard
            {...card('Fitness')}
            icon="run"
            ground="#e6edfe"
            title="Fitness"
            description="Log your daily step count."
            logged={shown.stepsLogged || (typesSteps && (changes.saved?.steps ?? false))}
          >
            <StepsSection
              steps={steps}
              locked={!typesSteps}
              onChange={(typed) => change({ steps: typed })}
              onType={() => captureEvent('EODSummary_Steps_Entered', user)}
            />
            {saveOrSource(typesSteps, 'steps', steps !== 0)}
            {shown.summary.FitnessPercentage !== 0 && shown.summary.stepsSource !== '' && (
              <SourceLine source={getCorrectSource(sources.fitness)} />
            )}
          </SectionCard>
          <SectionCard
            {...card('Medication')}
            icon="pill"
            ground="#ffe880"
            title="Medication Adherence "
            description="Enter your medicine intake."
            logged={allTaken(doses, plannedDoses)}
          >
            <MarksSection items={plannedDoses} marks={doses} onMark={markDose} />
            {plannedDoses.length > 0 && changes.dosesUnsaved && saveButton('selfmedication')}
            {day.doses?.length === 0 && (
              <Button
                label="Add"
                kind="outlined"
                icon="plus"
                onPress={() => {
                  captureEvent('EODSummary_Add_Medication_Button_clicked');
                  navigation.navigate('AddMedications');
                }}
              />
            )}
            {!day.doses && !day.loading && (
              <EmptyState
                text="Your medicines couldn't be loaded."
                action={{ label: 'Try again', onPress: () => day.load(day.date) }}
              />
            )}
          </SectionCard>
          <SectionCard
            {...card('SelfTest')}
            icon="test-tube"
            ground="#fde6d9"
            title=" Self-Awareness"
            description="Enter your self-awareness results."
            logged={stored.tests.length > 0 || (changes.saved?.selftest ?? false)}
          >
            <MarksSection items={plannedTests} marks={tests} onMark={markTest} />
            {allMarked(tests, plannedTests) && saveButton('selftest')}
            {plannedTests.length === 0 && (
              <Button
                label="Add"
                kind="outlined"
                icon="plus"
                onPress={() => navigation.navigate('NewDeviceReading', { screenName: '' })}
              />
            )}
          </SectionCard>
        </ScrollView>
      </KeyboardAvoidingView>
      {pickingDay && (
        <DatePicker
          title="Pick a date"
          value={day.date}
          latest={new Date()}
          onCancel={() => setPickingDay(false)}
          onConfirm={(date) => {
            setPickingDay(false);
            captureEvent('EODSummary_Change_Date_clicked');
            void openDay(date);
          }}
        />
      )}
      <LogFood
        visible={loggingFood}
        onClose={() => setLoggingFood(false)}
        only="text"
        day={day.date}
        screenName="Eod"
      />
      <BlockingSpinner visible={uploading} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  day: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingBottom: 16 },
  words: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.whiteSix,
  },
  content: { gap: 14, padding: 16, paddingBottom: 100 },
});
