import { format } from 'date-fns/format';
import { formatISO } from 'date-fns/formatISO';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Capsule } from '@/assets/pictures/capsule';
import { Injection } from '@/assets/pictures/injection';
import { Syrup } from '@/assets/pictures/syrup';
import { Tablet } from '@/assets/pictures/tablet';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { LoadFailure } from '@/components/LoadFailure';
import { IconButton } from '@/components/IconButton';
import { useBack } from '@/components/useBack';
import { useOnFocus } from '@/components/useOnFocus';
import { useOnReturn } from '@/components/useOnReturn';
import { PopupCard } from '@/components/popups/PopupCard';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Spinner } from '@/components/Spinner';
import { cardShadow, colorSchemes, themeColour } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useNow } from '@/components/useNow';
import { writtenClock, clockText } from '@/domain/time/clocks';
import { dosesOf } from '@/domain/day/dayMarks';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { settings } from '@/platform/settings';
import { captureEvent } from '@/services/analytics';
import { showAlert } from '@/services/notices';
import type { DayMedication } from '@/services/records';
import { DeleteMedicationsData } from '@/services/requests/medications';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLifePlanMedicationsForDay, storeUpcomingEventData } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { isStillSubject, medicineSubject, storePlan } from './subject';

const forms = { Tablet, Capsule, Injection, Syrup };

const MINUTE = 60_000;

/** Later than any for a time without a clock. */
const secondOfDay = (clock: ReturnType<typeof writtenClock>) =>
  clock ? (clock.hours * 60 + clock.minutes) * 60 + clock.seconds : Infinity;
const clockOf = (time: Date) => ({ hours: time.getHours(), minutes: time.getMinutes(), seconds: time.getSeconds() });

const pictureOf = (form: string | null | undefined) => forms[form?.trim() as keyof typeof forms] ?? Tablet;

/** Today's doses by the clock, to change, remove and add. */
export default function TodaysDoses() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const { screenName } = useRouteParameters('MedicationScreen');
  const indigo = useAppSelector(isIndigoEdition);
  const user = useAppSelector((state) => state.auth.user);
  const subjectId = useAppSelector((state) => medicineSubject(state)?.id);
  const email = useAppSelector((state) => medicineSubject(state)?.email ?? '');
  const coach = useAppSelector((state) => medicineSubject(state)?.coach ?? false);
  const { medicineData, medicineDataLoading } = useAppSelector((state) => state.medicineData);
  const [removing, setRemoving] = useState<DayMedication>();
  const [deleting, setDeleting] = useState(false);
  /** Whose list of which day was answered last, and whether it came. */
  const [answered, setAnswered] = useState<{ of: string; came: boolean }>();
  const clocks = medicineData.map(({ time }) => secondOfDay(writtenClock(time)));
  const now = useNow(
    MINUTE,
    (time) => `${time.toDateString()} ${clocks.filter((clock) => clock <= secondOfDay(clockOf(time))).length}`,
  );
  const weekday = format(now, 'EEEE');
  const today = medicineData.filter(({ day }) => day?.trim() === weekday);
  const shown = `${subjectId} ${now.toDateString()}`;
  const isKnown = answered?.of === shown && !deleting;
  const busy = !isKnown || medicineDataLoading;
  const isDefaultPlan = settings.defaultPlanAccounts.some((account) => account !== '' && account === email);

  const load = async () => {
    if (!subjectId) return;
    const came = await dispatch(getLifePlanMedicationsForDay({ userId: subjectId, date: formatISO(new Date()) }));
    if (came !== undefined) setAnswered({ of: shown, came });
  };
  useOnFocus(load);
  useOnReturn(load);
  // Another person's medicines are others, and so are those of the day that begins at midnight.
  const loadedFor = useRef(shown);
  const loadShown = useEffectEvent(load);
  useEffect(() => {
    if (loadedFor.current === shown) return;
    loadedFor.current = shown;
    void loadShown();
  }, [shown]);
  const landed = useEffectEvent(() => captureEvent('MedicationScreen_Landed', user));
  useEffect(() => landed(), []);

  const leave = (byPhone = false) => {
    if (screenName) dispatch(storeUpcomingEventData('Overview'));
    if (coach && !byPhone) navigation.goBack();
    else navigation.navigate('Life');
  };
  useBack(() => leave(true));

  const remove = async (dose: DayMedication) => {
    setRemoving(undefined);
    setDeleting(true);
    const removal = await DeleteMedicationsData({ email, obj: [dose] }, () => isStillSubject(email));
    if (removal.ok) dispatch(storePlan(removal.body, { email, coach }));
    conclude(removal, {
      what: 'medicine',
      done: 'deleted',
      otherwise: ({ status }) =>
        showAlert(
          status === undefined
            ? 'An Error occurred while deleting Medication Please check your network and try again'
            : 'Error Deleting Medication',
        ),
    });
    // Also after a failure: the dose may be gone although the new plan never came. By now a coach may
    // have opened somebody else, whose list this isn't.
    if (isStillSubject(email)) await load();
    setDeleting(false);
  };

  const doseCard = (dose: DayMedication, place: number) => {
    const [item] = dosesOf(now, [dose]);
    if (!item) return null;
    const Picture = pictureOf(dose.drugType);
    const clock = clockText(dose.time, ' ');
    const past = secondOfDay(writtenClock(dose.time)) <= secondOfDay(clockOf(now));
    return (
      <View key={`${dose.drugId}${dose.time}${place}`} style={[styles.card, past ? styles.past : cardShadow]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Change ${item.title}, ${clock}`}
          onPress={() => navigation.navigate('AddMedications', { screenName: 'AddMedications', medicineData: dose })}
          style={styles.dose}
        >
          <Picture size={52} />
          <View style={styles.words}>
            <CustomText desc={item.title} h5 semibold textColor={colorSchemes.black} />
            <CustomText desc={clock} p1 regular textColor={colorSchemes.greyBlack} />
          </View>
        </Pressable>
        <IconButton
          icon="delete-outline"
          label={`Delete ${item.title}, ${clock}`}
          size={26}
          colour="#c2323f"
          onPress={() => {
            captureEvent('Medication_Delete_Medication_clicked');
            setRemoving(dose);
          }}
          style={styles.delete}
        />
      </View>
    );
  };

  const byClock = [...today].sort((one, other) =>
    (one.time ?? '~').slice(11, 16).localeCompare((other.time ?? '~').slice(11, 16)),
  );

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScreenHeader
        title="Medication"
        below={<ParticipantName />}
        onBack={() => leave()}
        right={
          <IconButton
            icon="plus"
            label="Add a medicine"
            size={26}
            colour={colorSchemes.white}
            onPress={() => {
              captureEvent('Medication_Add_new_medication_clicked');
              navigation.navigate('AddMedications');
            }}
            style={styles.add}
          />
        }
      />
      <ScrollView style={[styles.sheet, isDefaultPlan && styles.notOwn]} contentContainerStyle={styles.content}>
        <View style={styles.day}>
          <CustomText accessibilityRole="header" desc="Today" h4 bold textColor={colorSchemes.black} />
          {isKnown && busy && <Spinner size="small" />}
          <CustomText desc={format(now, 'MMMM d yyyy')} p1 semibold textColor={colorSchemes.greyBlack} />
        </View>
        <CustomText
          desc="Set daily reminders for future medication. Medication is self-declared as per your physician’s plan."
          p2
          regular
          textColor={colorSchemes.greyBlack}
        />
        {!busy && !answered?.came && (
          <LoadFailure
            text="The medicines couldn't be loaded. Check your internet connection and try again."
            onRetry={load}
          />
        )}
        {isKnown ? byClock.map(doseCard) : <Spinner />}
        {!busy && answered?.came && today.length === 0 && <EmptyState text="No medication scheduled for today." />}
      </ScrollView>
      <PopupCard visible={removing !== undefined} asks>
        <CustomText
          desc="Are you sure you want to delete following medications ?"
          h5
          semibold
          center
          textColor={colorSchemes.black}
        />
        <CustomText desc={removing?.drugName} h5 regular center textColor={colorSchemes.black} />
        <ButtonRow>
          <Button label="No" onPress={() => setRemoving(undefined)} />
          <Button label="Yes" kind="outlined" onPress={() => (removing ? remove(removing) : undefined)} />
        </ButtonRow>
      </PopupCard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  add: { borderRadius: 22, backgroundColor: colorSchemes.appButtonTheme },
  sheet: { flex: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: colorSchemes.white },
  notOwn: { opacity: 0.2 },
  content: { gap: 14, padding: 18, paddingBottom: 48 },
  day: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  card: { flexDirection: 'row', alignItems: 'center', borderRadius: 18, backgroundColor: colorSchemes.white },
  past: { opacity: 0.5, backgroundColor: colorSchemes.whiteSix },
  dose: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12 },
  words: { flex: 1, gap: 2 },
  delete: { width: 52, height: 60 },
});
