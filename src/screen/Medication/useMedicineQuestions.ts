import { useState } from 'react';
import { useSingleRun } from '@/components/useSingleRun';
import {
  answersOf,
  closingQuestion,
  isAnswered,
  medicineEntry,
  nextQuestion,
  noAnswers,
  questionsFor,
} from '@/domain/day/medicineAnswers';
import type { MedicineAnswers, MedicineQuestion } from '@/domain/day/medicineAnswers';
import type { Answer } from '@/services/ask';
import type { DayMedication, LifePlan } from '@/services/records';
import { ADDED_BEFORE, AddMedicationsData, updateMedicationsData } from '@/services/requests/medications';
import { useAppDispatch, useAppSelector } from '@/store';
import { isStillSubject, medicineSubject, storePlan } from './subject';

const OTHER_DAY =
  'P.S. If you have added the medicine for another day, excluding today, then this medicine will be displayed in the list for that day.';

interface Message {
  text: string;
  more?: string;
  /** While a request runs the message can't be closed. */
  waiting?: boolean;
  /** Closing it leads on to the list of medicines. */
  done?: boolean;
}

/** The answers about one medicine or several, and their way to the server. A given entry is changed, else medicines are added. */
export function useMedicineQuestions(entry: DayMedication | undefined) {
  const dispatch = useAppDispatch();
  const editing = entry !== undefined && Object.keys(entry).length > 0;
  const signedInId = useAppSelector((state) => state.product.profileDetails.id);
  const email = useAppSelector((state) => medicineSubject(state)?.email);
  const coach = useAppSelector((state) => medicineSubject(state)?.coach ?? false);
  const [answers, setAnswers] = useState(() => (editing ? answersOf(entry) : noAnswers));
  const [startUnit] = useState(answers.unit);
  const [current, setCurrent] = useState<MedicineQuestion>(() =>
    editing ? closingQuestion(answers, editing) : 'DrugName',
  );
  /** An answer that was reopened; no other can be changed until it is confirmed. */
  const [changing, setChanging] = useState(false);
  const [collected, setCollected] = useState<MedicineAnswers[]>([]);
  const [typed, setTyped] = useState('');
  const [message, setMessage] = useState<Message>();
  const asked = questionsFor(answers, editing);
  const shown = asked.slice(0, Math.max(asked.indexOf(current), changing || editing ? asked.length - 1 : 0) + 1);

  const change = (next: Partial<MedicineAnswers>) => setAnswers((before) => ({ ...before, ...next }));

  const finish = (email: string, outcome: Answer<LifePlan>, success: string) => {
    if (!outcome.ok) {
      const refused = editing ? 'Error updating Medications.' : 'Error adding Medications.';
      const lost = 'Error adding Medications. Check you internet connection';
      setMessage({ text: outcome.status === undefined ? lost : refused });
      return;
    }
    dispatch(storePlan(outcome.body, { email, coach }));
    setMessage(
      outcome.status === ADDED_BEFORE
        ? { text: 'You have already added the medicine for that time. Please check the list again.', done: true }
        : { text: success, more: OTHER_DAY, done: true },
    );
  };

  const send = async (medicinesToAdd: MedicineAnswers[]) => {
    if (!email) return;
    const isWanted = () => isStillSubject(email);
    setMessage({ text: 'Adding your medicines. Please hold on...', waiting: true });
    if (editing) {
      const {
        dosage: _dosage,
        createdBy: _createdBy,
        updatedBy: _updatedBy,
        ...medication
      } = medicineEntry(answers, signedInId);
      const body = { email, updatedBy: signedInId ?? '', medication: { drugId: entry.drugId, ...medication } };
      finish(email, await updateMedicationsData(body, isWanted), 'Medications updated successfully');
    } else {
      const medication = medicinesToAdd.map((one) => medicineEntry(one, signedInId));
      finish(email, await AddMedicationsData({ email, medication }, isWanted), 'Medications added successfully');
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

  const reopen = (question: MedicineQuestion) => {
    if (question === 'DrugName') {
      setAnswers({ ...noAnswers, unit: answers.unit });
      setTyped('');
    } else {
      setChanging(true);
    }
    setCurrent(question);
  };

  /** Back from a medicine that is only begun to the one before, which isn't sent yet. False where there is none. */
  const stepBack = () => {
    const before = collected.at(-1);
    if (!before || current === 'AddAnother') return false;
    setCollected(collected.slice(0, -1));
    setAnswers({ ...before, another: undefined });
    setCurrent('AddAnother');
    setChanging(false);
    return true;
  };

  const type = (text: string) => {
    setTyped(text);
    change({ drugName: '', drugForm: '' });
  };

  return {
    /** Whether it is known whose medicines these are. */
    ready: email !== undefined,
    editing,
    answers,
    change,
    /** The unit that the medicine had at first. */
    startUnit,
    current,
    changing,
    collected,
    /** The questions that stand on the page, the open one among them. */
    shown,
    typed,
    type,
    next,
    stepBack,
    reopen,
    message,
    closeMessage: () => setMessage(undefined),
  };
}
