import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { Calendar } from '@/components/pickers/Calendar';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { isoDate } from '@/domain/cycle/cycles';
import { instantOf } from '@/domain/time/dateWindows';
import { LONGEST_PERIOD } from '@/domain/cycle/cycleMarking';
import { populateGeneralData, symptomsData } from '@/domain/cycle/symptoms';
import { toggled } from '@/domain/basics/toggled';
import { useIsSmallPhone } from '@/components/appWindow';
import { useConclude } from '@/components/useConclude';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import { submitFirstThreeQuestions, submitGeneralHealthQuestions } from '@/services/requests/cycles';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import type { CycleImage } from './getImages';
import { useToday } from '@/shared/cycle/useToday';
import { useAppSelector } from '@/store';
import { firstDay } from './calendarSpan';
import { DateCard } from './DateCard';
import { DaysWheel } from './DaysWheel';
import { MedicationStep } from './MedicationStep';
import { StepBar } from './StepBar';
import { SymptomList } from './SymptomList';

type StepName = 'periodStart' | 'cycleLength' | 'bleeding' | 'periodSymptoms' | 'medication';

const steps: readonly { key: StepName; image: CycleImage; question: string; hint?: string }[] = [
  {
    key: 'periodStart',
    image: 'calendarImage',
    question: 'When did your last period start ?',
    hint: "Don't remeber the exact date? That's okay just enter an approximate date or try and think of a holiday or special occasion around that time",
  },
  {
    key: 'cycleLength',
    image: 'typicalCycleImage',
    question: 'How long is your typical cycle ?',
    hint: 'Your cycle starts on the first day of your periods ends day before your next period',
  },
  { key: 'bleeding', image: 'typicalCycleImage', question: 'How many days does your bleeding usually last?' },
  {
    key: 'periodSymptoms',
    image: 'symptomsAndMoodsQuestionImage',
    question: 'Do you regularly experience any period symptoms?',
  },
  { key: 'medication', image: 'medicationImage', question: 'Are you on any hormonal medication at the moment?' },
];

const USUAL_CYCLE = 31;
const USUAL_BLEEDING = 5;

/** Asks once what the tracker begins with. */
export function TrackerSetUp() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const participantId = useAppSelector((state) => state.product.profileDetails.id) ?? '';
  const today = useToday();
  const isSmallPhone = useIsSmallPhone();
  const [place, setPlace] = useState(0);
  const [start, setStart] = useState<string>();
  const [cycleLength, setCycleLength] = useState(USUAL_CYCLE);
  const [periodLasts, setPeriodLasts] = useState(USUAL_BLEEDING);
  const [confirms, setConfirms] = useState(false);
  const [expanded, setExpanded] = useState(false);
  const [symptoms, setSymptoms] = useState(symptomsData);
  const [search, setSearch] = useState('');
  const [medicines, setMedicines] = useState<readonly string[]>([]);
  const step = steps[place];
  if (!step) return null;

  const saveLastPeriod = async () => {
    const answers = { participantId, periodStartDate: start ?? '', cycleLength, periodLasts };
    const answer = await submitFirstThreeQuestions(answers);
    if (answer.ok) setPlace(3);
    return conclude(answer, { what: 'period', otherwise: ({ reason }) => reason });
  };
  const finish = async () => {
    const answer = await submitGeneralHealthQuestions({
      participantId,
      symptoms: populateGeneralData(symptoms),
      medicines: [...medicines],
    });
    conclude(answer, { what: 'set-up', then: () => navigation.finishAt('PeriodTrackerDisplay') });
  };

  const next: Record<StepName, () => unknown> = {
    periodStart: () => (start ? setPlace(1) : showToast('Please select a value', 'long')),
    cycleLength: () => {
      setPeriodLasts(USUAL_BLEEDING);
      setPlace(2);
    },
    bleeding: () =>
      periodLasts < cycleLength
        ? setConfirms(true)
        : showToast('Your cycle days are lesser than your period days. Please recheck the values', 'long'),
    periodSymptoms: () => setPlace(4),
    medication: finish,
  };
  const back = () => {
    if (place === 0) navigation.goBack();
    else setPlace(place - 1);
    if (step.key === 'bleeding') setCycleLength(USUAL_CYCLE);
  };

  const controls: Record<StepName, () => React.ReactNode> = {
    periodStart: () => (
      <Calendar
        chosen={start === undefined ? undefined : new Date(instantOf(start))}
        earliest={firstDay}
        latest={new Date(instantOf(today))}
        titleForm="MMM yyyy"
        onChoose={(date) => setStart(isoDate(date))}
        lookOf={(date) => ({
          content: <DateCard date={date} closed={isoDate(date) > today} chosen={isoDate(date) === start} />,
        })}
      />
    ),
    cycleLength: () => (
      <DaysWheel key="cycle" label="Cycle length" last={90} value={cycleLength} onChange={setCycleLength} />
    ),
    bleeding: () => (
      <DaysWheel
        key="bleeding"
        label="Days of bleeding"
        last={LONGEST_PERIOD}
        value={periodLasts}
        onChange={setPeriodLasts}
      />
    ),
    periodSymptoms: () => (
      <View style={styles.card}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={expanded}
          onPress={() => setExpanded(!expanded)}
          style={styles.cardHead}
        >
          <CustomText desc="Symptoms" h5 bold textColor={Colors.newThemeBlue} style={styles.cardTitle} />
          <CustomImage source={expanded ? 'downArrowImage' : 'nextImage'} size={28} />
        </Pressable>
        {expanded && <SymptomList entries={symptoms} onChange={setSymptoms} />}
      </View>
    ),
    medication: () => (
      <MedicationStep
        text={search}
        onText={setSearch}
        chosen={medicines}
        onToggle={(name) => setMedicines(toggled(medicines, name))}
      />
    ),
  };

  return (
    <>
      <FormPage
        key={step.key}
        home
        title="Period Tracker"
        onBack={navigation.goBack}
        colour={Colors.newThemeBlue}
        right={<CustomText desc={`${place + 1}/${steps.length}`} h4 bold textColor={Colors.white} />}
        top={<StepBar steps={steps.length} current={place} />}
        footer={
          <ButtonRow>
            {step.key !== 'periodSymptoms' && (
              <Button
                label={place === 0 ? 'Go back' : 'Prev'}
                kind="outlined"
                colour={Colors.newThemeBlue}
                onPress={back}
              />
            )}
            <Button label="Next" colour={Colors.newThemeBlue} onPress={next[step.key]} />
          </ButtonRow>
        }
      >
        <View style={styles.head}>
          {/* Its room is what the latest weeks of the calendar need. */}
          {!isSmallPhone && (
            <View style={styles.picture}>
              <CustomImage source={step.image} size={40} />
            </View>
          )}
          <CustomText accessibilityRole="header" desc={step.question} h4 bold center textColor={Colors.black} />
          {step.hint && <CustomText desc={step.hint} p2 regular center textColor={Colors.shutleGray} />}
        </View>
        {controls[step.key]()}
      </FormPage>
      {confirms && (
        <AskingPopup
          picture={<CustomImage source="popUpImage" size={30} />}
          question={`Your cycle length is recorded as ${cycleLength} days and your usual flow days are ${periodLasts} days. Please confirm.`}
          working="Saving your answers"
          colour={Colors.newThemeBlue}
          onYes={saveLastPeriod}
          onClose={() => setConfirms(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 10 },
  picture: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lavendarMist,
  },
  card: { paddingHorizontal: 14, borderRadius: 14, borderWidth: 1, borderColor: Colors.gray200 },
  cardHead: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  cardTitle: { flex: 1 },
});
