import { useState } from 'react';
import { useNow } from '@/components/useNow';
import { isReading, readingRecord, readingWarning } from '@/domain/readings/selfTests';
import type { SelfTest, TypedValues } from '@/domain/readings/selfTests';
import { readsAsNumber } from '@/domain/people/signInChecks';
import { isAnswerLost } from '@/services/ask';
import { submitReading } from '@/services/requests/readings';
import { useAppSelector } from '@/store';
import { regionUnits, signedInEmail } from '@/store/selectors';

/** Tests that the form empties for, once a reading is stored; others keep their value. */
const emptied: readonly SelfTest['name'][] = ['blood glucose', 'blood pressure', 'weight'];
const REFUSED = 400;

/** What somebody types of a self-test: it stays until the server has it. */
export function useReadingForm(test: SelfTest, plannedType: string | undefined) {
  const email = useAppSelector(signedInEmail);
  const inPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  const [testType, setTestType] = useState(plannedType);
  const [typed, setTyped] = useState<TypedValues>({});
  const [remark, setRemark] = useState<string>();
  /** Until a time is chosen, a reading is of the present. */
  const [chosenTime, setTime] = useState<Date>();
  const now = useNow(60_000);
  /** What may have arrived although no answer came: sent again, it is still the reading of that time. */
  const [unanswered, setUnanswered] = useState<{ typed: TypedValues; time: Date }>();
  const time = chosenTime ?? (unanswered?.typed === typed ? unanswered.time : now);
  /** What the newest try to submit has found empty. */
  const [missing, setMissing] = useState<readonly string[]>([]);
  /** Why the server doesn't take these values. */
  const [refused, setRefused] = useState<{ typed: TypedValues; reason: string }>();
  /** How many readings are on their way. */
  const [sending, setSending] = useState(0);

  const needsType = test.name === 'blood glucose';
  const warned = test.fields.map((field) => {
    const text = typed[field.name] ?? '';
    return { ...field, text, warning: readingWarning(field, text) };
  });
  const doubtful = warned.find(({ warning }) => warning !== '') ?? warned.at(-1);
  const fields = warned.map((field) => {
    const lacks = field.text === '' && missing.includes(field.name) ? field.missing : undefined;
    const reason = field === doubtful && refused?.typed === typed ? refused.reason : undefined;
    return { ...field, error: lacks ?? reason ?? field.warning };
  });

  return {
    inPounds,
    needsType,
    testType,
    lacksType: missing.includes('testType'),
    chooseType(chosen: string) {
      setTestType(chosen);
      setMissing(missing.filter((name) => name !== 'testType'));
    },
    fields,
    isReadable: fields.every(({ text }) => readsAsNumber(text)),
    type: (name: keyof TypedValues, text: string) => setTyped({ ...typed, [name]: text }),
    remark,
    setRemark,
    time,
    setTime,
    isSending: sending > 0,

    /** Whether it can be sent; what is missing is marked. */
    check(): boolean {
      const lacksType = needsType && !testType;
      const empty = fields.filter(({ text }) => text === '').map(({ name }) => name);
      setMissing([...empty, ...(lacksType ? ['testType'] : [])]);
      return !lacksType && fields.every(({ text }) => isReading(text));
    },

    /** Sends the reading, and makes room for the next one once it is stored. */
    async send() {
      const details = { time, remark: remark ?? '', testType, inPounds };
      setSending((count) => count + 1);
      const answer = await submitReading(email, readingRecord(test, typed, details));
      setSending((count) => count - 1);
      if (isAnswerLost(answer)) setUnanswered({ typed, time });
      if (!answer.ok) {
        if (answer.status === REFUSED) setRefused({ typed, reason: answer.reason });
        return answer;
      }
      setUnanswered(undefined);
      // What has been typed since is another reading.
      if (remark) setRemark((now) => (now === remark ? '' : now));
      if (emptied.includes(test.name)) setTyped((now) => (now === typed ? {} : now));
      setTime((now) => (now === chosenTime ? undefined : now));
      return answer;
    },
  };
}
