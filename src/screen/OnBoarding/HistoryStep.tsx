import { useEffect, useState } from 'react';
import { useBack } from '@/components/useBack';
import { birthDay } from '@/domain/questionnaire/aboutYou';
import {
  answerLines,
  noHistoryYet,
  openQuestion,
  historyQuestionText,
  percentTold,
  reopenHistory,
  shownQuestions,
  step3Record,
  tapHistory,
} from '@/domain/questionnaire/diseaseHistory';
import type { HistoryKey } from '@/domain/questionnaire/diseaseHistory';
import { useAppNavigation } from '@/routes';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { sendPartialData } from '@/services/requests/assessments';
import { holdLifePlan, sendQuestionnaire } from '@/shared/lifePlan/creation';
import Loading from '@/shared/status/Loading';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { increaseProgress, setStepss3Data, setStepss3DataMem, storeBegunHistory } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { HistoryControl } from './HistoryControl';
import { QuestionnairePage } from './QuestionnairePage';
import { useLanding } from './useStep';

/** The questions about somebody's conditions; the last tap sends the whole questionnaire. */
function DiseaseHistoryTalk() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const { step1Data, step2Data, programCode, kztOnbaordingUser } = useAppSelector((state) => state.onBoardingReducer);
  const [history, setHistory] = useState(() => store.getState().begunAssessments.history ?? noHistoryYet);
  const [message, setMessage] = useState<string>();
  const [sending, setSending] = useState(false);

  useLanding(3);
  useEffect(() => {
    const { history: begun } = store.getState().begunAssessments;
    if (begun) void dispatch(increaseProgress(percentTold(begun)));
  }, [dispatch]);
  const back = () => {
    void dispatch(increaseProgress(100));
    navigation.navigate('Step2');
  };
  // While the plan is being made there is no way back to the answers.
  useBack(() => {
    if (!sending) back();
  });

  const send = async () => {
    const coordinator =
      Object.keys(kztOnbaordingUser).length > 0
        ? { HealthCoordinator: kztOnbaordingUser.TavoFitHealthCoordinatorId }
        : null;
    const record = step3Record(history, { coordinator, programCode });
    const { dob } = step1Data;
    // The first step may have been told before a flight.
    const born = dob && { dob: birthDay(dob).getTime() };
    const answers = { ...step1Data, ...born, ...step2Data, ...record };
    void dispatch(increaseProgress(100));
    void dispatch(setStepss3Data(record));
    void dispatch(setStepss3DataMem(answers));
    setSending(true);
    const phoneNumber = step1Data.mobile ?? '';
    void sendPartialData({ step: 'Step3', email, phoneNumber, data: { finalObj: record } });

    const outcome = await sendQuestionnaire(answers);
    if (outcome === 'refused' || outcome === 'created') dispatch(storeBegunHistory(null));
    if (outcome === 'refused') navigation.resetTo('ShowMessageScreen');
    if (outcome === 'created') {
      navigation.resetTo('Diagnosis');
      void holdLifePlan();
    }
    if (outcome === 'failed') {
      setSending(false);
      showToast(SOMETHING_WENT_WRONG, 'long');
    }
  };

  const tap = (before = history) => {
    const tapped = tapHistory(before);
    setHistory(tapped.history);
    dispatch(storeBegunHistory(tapped.history));
    setMessage(tapped.message);
    if (tapped.progress) void dispatch(increaseProgress(tapped.progress));
    if (tapped.finished) void send();
  };
  const change = (key: HistoryKey) => {
    const opened = reopenHistory(history, key);
    setHistory(opened.history);
    setMessage(opened.message);
  };

  if (sending) return <Loading />;

  const open = openQuestion(history);
  const rows = shownQuestions(history).map((key) => ({
    key,
    question: historyQuestionText(key),
    lines: answerLines(history, key),
    onChange: key === open || (history.editing && key !== 'covid') ? undefined : () => change(key),
  }));
  return (
    <QuestionnairePage
      step={3}
      onBack={back}
      rows={rows}
      open={open}
      dimmed={history.editing !== undefined}
      control={
        open && <HistoryControl key={open} question={open} history={history} onChange={setHistory} onTake={tap} />
      }
      onNext={() => tap()}
      message={message}
      onMessageRead={() => setMessage(undefined)}
    />
  );
}

/** The third step. It needs the two before it, which a notification may have passed over. */
export default function HistoryStep() {
  const navigation = useAppNavigation();
  const isPrepared = useAppSelector(
    ({ onBoardingReducer: { step1Data, step2Data } }) =>
      step1Data.step1Completed === true && step2Data.step2Completed === true,
  );
  useEffect(() => {
    if (!isPrepared) navigation.replace('Welcome');
  }, [isPrepared, navigation]);
  return isPrepared ? <DiseaseHistoryTalk /> : <Loading />;
}
