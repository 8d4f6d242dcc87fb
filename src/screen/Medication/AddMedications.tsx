import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ArrowRing } from '@/components/conversation/ArrowRing';
import { AnswerBubble, QuestionBubble } from '@/components/conversation/Bubbles';
import { Choices, YesNo } from '@/components/conversation/Choices';
import { CustomText } from '@/components/CustomText';
import { Network } from '@/components/Network';
import { PopupCard } from '@/components/PopupCard';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useSingleRun } from '@/components/useSingleRun';
import { Spinner } from '@/components/Spinner';
import { TextField } from '@/components/TextField';
import { colorSchemes } from '@/components/theme';
import {
  answersOf,
  closingQuestion,
  isAnswered,
  medicineEntry,
  nextQuestion,
  noAnswers,
  questionsFor,
  reminderTimes,
  slots,
  toggled,
  toldPercent,
  units,
  weekdays,
} from '@/domain/medicineAnswers';
import type { MedicineAnswers, Question, ReminderTime } from '@/domain/medicineAnswers';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { AddMedicationsData, updateMedicationsData } from '@/services/requests/medications';
import { useAppDispatch, useAppSelector } from '@/store';
import { medicineSubject, storePlan } from './subject';
import { useMedicineSearch } from './useMedicineSearch';

const texts: Record<Question, string> = {
  DrugName: 'Search for your medicine',
  DosageAmount: 'What is the dosage amount?',
  MedicationTime: 'Select medication time',
  MedicationEveryDay: 'Do you take medicine daily?',
  MedicationWeekDays: 'What is the frequency?',
  MedicationReminder: 'Would you like to set a reminder for this medication?',
  ReminderOption: 'When do you want to be reminded?',
  AddAnother: 'Would you like to add another medicine?',
};

const OTHER_DAY =
  'P.S. If you have added the medicine for another day, excluding today, then this medicine will be displayed in the list for that day.';

const asOptions = (list: readonly string[]) => list.map((text) => ({ key: text, text }));
const reminderOptions = Object.entries(reminderTimes).map(([key, text]) => ({ key, text }));

function answerLines(question: Question, answers: MedicineAnswers): string[] {
  switch (question) {
    case 'DrugName':
      return [answers.drugName];
    case 'DosageAmount':
      return [`${answers.amount} ${answers.unit}`.trim()];
    case 'MedicationTime':
      return answers.timings;
    case 'MedicationEveryDay':
      return [answers.daily ?? ''];
    case 'MedicationWeekDays':
      return answers.days;
    case 'MedicationReminder':
      return [answers.reminder ?? ''];
    case 'ReminderOption':
      return [answers.reminderTime ? reminderTimes[answers.reminderTime] : ''];
    case 'AddAnother':
      return [answers.another ?? ''];
  }
}

interface Message {
  text: string;
  more?: string;
  /** While a request runs the message can't be closed. */
  waiting?: boolean;
  /** Closing it leads on to the list of medicines. */
  done?: boolean;
}

/** Asks about medicines one question at a time, and sends them together. */
export default function AddMedications() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { medicineData: entry } = useRouteParameters('AddMedications');
  const editing = entry !== undefined && Object.keys(entry).length > 0;
  const signedInId = useAppSelector((state) => state.product.profileDetails.id);
  const email = useAppSelector((state) => medicineSubject(state)?.email);
  const coach = useAppSelector((state) => medicineSubject(state)?.coach ?? false);
  const [answers, setAnswers] = useState(() => (editing ? answersOf(entry) : noAnswers));
  const [startUnit] = useState(answers.unit);
  const [current, setCurrent] = useState<Question>(() => (editing ? closingQuestion(answers, editing) : 'DrugName'));
  /** An answer that was reopened; no other can be changed until it is confirmed. */
  const [changing, setChanging] = useState(false);
  const [collected, setCollected] = useState<MedicineAnswers[]>([]);
  const [typed, setTyped] = useState('');
  const [message, setMessage] = useState<Message>();
  const scroll = useRef<ScrollView>(null);
  const { medicines, nothingFound, searching, search } = useMedicineSearch(editing ? '' : typed);
  const asked = questionsFor(answers, editing);
  const shown = asked.slice(0, Math.max(asked.indexOf(current), changing || editing ? asked.length - 1 : 0) + 1);

  useEffect(() => captureEvent('Add_Medications_screen_landed'), []);

  const change = (next: Partial<MedicineAnswers>) => setAnswers((before) => ({ ...before, ...next }));

  const finish = (outcome: { data: Parameters<typeof storePlan>[0]; status: number } | undefined, success: string) => {
    if (!outcome) {
      setMessage({ text: 'Error adding Medications. Check you internet connection' });
      return;
    }
    dispatch(storePlan(outcome.data, coach));
    setMessage(
      outcome.status === 406
        ? { text: 'You have already added the medicine for that time. Please check the list again.', done: true }
        : { text: success, more: OTHER_DAY, done: true },
    );
  };

  const send = async (medicinesToAdd: MedicineAnswers[]) => {
    if (!email) return;
    setMessage({ text: 'Adding your medicines. Please hold on...', waiting: true });
    if (editing) {
      const {
        dosage: _dosage,
        createdBy: _createdBy,
        updatedBy: _updatedBy,
        ...medication
      } = medicineEntry(answers, signedInId);
      const body = { email, updatedBy: signedInId ?? '', medication: { drugId: entry.drugId, ...medication } };
      finish(await updateMedicationsData(body), 'Medications updated successfully');
    } else {
      const medication = medicinesToAdd.map((one) => medicineEntry(one, signedInId));
      finish(await AddMedicationsData({ email, medication }), 'Medications added successfully');
    }
  };

  const [next] = useSingleRun(() => {
    if (!isAnswered(current, answers)) {
      setMessage({ text: 'Please provide your answer' });
      return undefined;
    }
    setChanging(false);
    const following = nextQuestion(answers, editing);
    const closing = closingQuestion(answers, editing);
    if (current === 'AddAnother' && answers.another === 'Yes') {
      setCollected([...collected, answers]);
      setAnswers({ ...noAnswers, unit: answers.unit });
      setTyped('');
      setCurrent('DrugName');
    } else if (following) {
      setCurrent(following);
    } else if (current === closing || (editing && current === 'MedicationReminder')) {
      return send([...collected, answers]);
    } else {
      setCurrent(closing);
    }
    return undefined;
  });

  const reopen = (question: Question) => {
    if (question === 'DrugName') {
      setAnswers({ ...noAnswers, unit: answers.unit });
      setTyped('');
    } else {
      setChanging(true);
    }
    setCurrent(question);
  };

  const input = () => {
    switch (current) {
      case 'DrugName':
        return (
          <View style={styles.search}>
            <TextField
              label="Medicine"
              placeholder="Type the name"
              value={typed}
              autoFocus
              onChangeText={(text) => {
                setTyped(text);
                change({ drugName: '', drugForm: '' });
              }}
            />
            {searching && <Spinner />}
            {!searching && medicines.length > 0 && (
              <Choices
                options={medicines.map(({ drugName = '' }, place) => ({ key: String(place), text: drugName }))}
                chosen={medicines.flatMap(({ drugName, drugForm }, place) =>
                  answers.drugName !== '' && drugName === answers.drugName && (drugForm ?? '') === answers.drugForm
                    ? [String(place)]
                    : [],
                )}
                onChoose={(place) => {
                  const medicine = medicines[Number(place)];
                  change({ drugName: medicine?.drugName ?? '', drugForm: medicine?.drugForm ?? '' });
                }}
              />
            )}
            {!searching && nothingFound && typed.trim() !== '' && (
              <CustomText desc="No Medications Found" p1 regular center textColor={colorSchemes.greyBlack} />
            )}
            <Network refresh={() => void search()} />
          </View>
        );
      case 'DosageAmount':
        return (
          <View style={styles.search}>
            <TextField
              label="Dosage"
              placeholder="Enter dosage"
              value={answers.amount}
              keyboard="decimal-pad"
              maxLength={8}
              autoFocus
              onChangeText={(amount) => change({ amount })}
              onSubmitEditing={next}
            />
            <Choices
              options={asOptions([...new Set([...units, startUnit])])}
              chosen={[answers.unit]}
              onChoose={(unit) => change({ unit })}
            />
          </View>
        );
      case 'MedicationTime':
        return (
          <Choices
            several
            options={asOptions(slots)}
            chosen={answers.timings}
            onChoose={(slot) => change({ timings: toggled(answers.timings, slot) })}
          />
        );
      case 'MedicationWeekDays':
        return (
          <Choices
            several
            options={asOptions(weekdays)}
            chosen={answers.days}
            onChoose={(day) => change({ days: toggled(answers.days, day) })}
          />
        );
      case 'ReminderOption':
        return (
          <Choices
            options={reminderOptions}
            chosen={answers.reminderTime ? [answers.reminderTime] : []}
            onChoose={(time) => change({ reminderTime: time as ReminderTime })}
          />
        );
      default:
        return null;
    }
  };

  const yesNo = {
    MedicationEveryDay: (
      <YesNo
        chosen={answers.daily}
        onChoose={(daily) => change({ daily, ...(daily !== answers.daily && { days: [] }) })}
      />
    ),
    MedicationReminder: (
      <YesNo
        chosen={answers.reminder}
        onChoose={(reminder) => change({ reminder, ...(reminder === 'No' && { reminderTime: undefined }) })}
      />
    ),
    AddAnother: <YesNo chosen={answers.another} onChoose={(another) => change({ another })} />,
  }[current as string];

  const header = (
    <ScreenHeader title="Medication" subtitle="Please enter details about your medicines" onBack={navigation.goBack} />
  );
  if (!email) {
    return (
      <View style={styles.page}>
        {header}
        <Spinner />
      </View>
    );
  }

  return (
    <View style={styles.page}>
      {header}
      <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.page}>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => {
            if (!changing) scroll.current?.scrollToEnd({ animated: true });
          }}
          contentContainerStyle={styles.talk}
        >
          {collected.map((medicine, place) => (
            <AnswerBubble key={place} lines={[`${medicine.drugName}, ${medicine.amount} ${medicine.unit}`]} />
          ))}
          {shown.map((question) => {
            const open = question === current;
            if (!open && !isAnswered(question, answers) && !(editing && question === 'DosageAmount')) return null;
            const fixed = changing || (editing && question === 'DrugName');
            return (
              <View key={question} style={styles.exchange}>
                <QuestionBubble text={texts[question]} />
                {open ? (
                  input()
                ) : (
                  <AnswerBubble
                    lines={answerLines(question, answers)}
                    onChange={fixed ? undefined : () => reopen(question)}
                  />
                )}
              </View>
            );
          })}
        </ScrollView>
        <View style={styles.bottom}>
          {yesNo}
          <ArrowRing percent={toldPercent(answers, editing, current, changing)} onPress={next} />
        </View>
      </KeyboardAvoidingView>
      <PopupCard visible={message !== undefined}>
        {message?.waiting && <Spinner />}
        <CustomText desc={message?.text} h5 semibold center textColor={colorSchemes.black} />
        {message?.more !== undefined && (
          <CustomText desc={message.more} p2 regular center textColor={colorSchemes.greyBlack} />
        )}
        {!message?.waiting && (
          <Button
            label="Okay"
            onPress={() => {
              setMessage(undefined);
              if (message?.done) navigation.navigate('MedicationScreen', { screenName: '' });
            }}
          />
        )}
      </PopupCard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  talk: { gap: 20, padding: 16, paddingBottom: 32 },
  exchange: { gap: 12 },
  search: { gap: 12 },
  bottom: {
    gap: 14,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 20,
    borderTopWidth: 1,
    borderTopColor: colorSchemes.lightGreyE5,
  },
});
