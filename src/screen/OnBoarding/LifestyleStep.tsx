import { useEffect, useState } from 'react';
import { Sleep } from '@/assets/pictures/sleep';
import { useBack } from '@/components/useBack';
import { useLoaded } from '@/components/useLoaded';
import { isKZTUser, isODELUser, isPomuUser, partners } from '@/domain/people/partners';
import { beginLifestyle, lifestyleQuestions, step2Record } from '@/domain/questionnaire/lifestyle';
import type { LifestyleKey, Provenance, Step2Answers } from '@/domain/questionnaire/lifestyle';
import { getPercentage, sleepText } from '@/domain/questionnaire/sleep';
import { clinicQuestion, sourceCodeOf, sourceText } from '@/domain/questionnaire/sources';
import { percentAnswered, skipNeedless } from '@/domain/questionnaire/talk';
import { useAppNavigation } from '@/routes';
import { captureUserProperties } from '@/services/analytics';
import { getClinicList } from '@/services/requests/questionnaire';
import { sendPartialData } from '@/services/requests/assessments';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { increaseProgress, resetProgress, setStepss2Data, storeBegunLifestyle } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { LifestyleControl } from './LifestyleControl';
import { QuestionnairePage } from './QuestionnairePage';
import { ResultCard } from './ResultCard';
import { useLanding, useTalk } from './useStep';

const texts: Record<LifestyleKey, string> = {
  fitnessLevel: 'How frequently do you exercise?',
  excerciseType: 'What kind of excercise do you currently prefer?',
  steps: 'How many steps do you cover on an average day?',
  excerciseTime: 'When would you prefer exercising?',
  mealPreference: 'What type of meals do you like?',
  caloryConsumption: 'What is your daily average calorie (kcals) consumption?',
  sleep: 'What is your sleep schedule?',
  source: 'How did you hear about us?',
  Clinic: '',
};

/** How an answer reads in the talk; no lines while there is none. */
function linesOf(key: LifestyleKey, answers: Step2Answers, referralCode: string): string[] {
  const { sleepTime, wakeUpTime, source } = answers;
  const lines: Record<LifestyleKey, string | string[]> = {
    fitnessLevel: answers.fitnessLevelSubTitle,
    excerciseType: answers.excerciseType,
    steps: answers.steps,
    excerciseTime: answers.excerciseTime,
    mealPreference: answers.mealPrefrence,
    caloryConsumption: answers.calorieConsumption,
    sleep: sleepTime && wakeUpTime ? sleepText({ sleep: sleepTime, wakeUp: wakeUpTime }) : '',
    source: source && sourceText(source, referralCode),
    Clinic: answers.selectedClinic,
  };
  return [lines[key]].flat().filter(Boolean);
}

/** The second step: how somebody lives, and how they came here. */
export default function LifestyleStep() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const product = useAppSelector((state) => state.product);
  const { kztOnbaordingUser: enquiry, step1Data } = useAppSelector((state) => state.onBoardingReducer);
  const { remoteSourceList: sources, referalCode, profileDetails } = product;
  const email = useAppSelector(signedInEmail);
  const [sourceCode, setSourceCode] = useState(() => sourceCodeOf(sources, ''));
  const loaded = useLoaded(sourceCode, () => getClinicList(sourceCode));

  const sorted = loaded.value?.toSorted((one, other) => one.name.localeCompare(other.name));
  const ownId = profileDetails.clinicInfo?.clinicId?.toLowerCase();
  const ownClinic = sorted?.findLast(({ _id }) => _id.toLowerCase() === ownId);
  const provenance: Provenance = {
    sources,
    referralCode: referalCode.trim(),
    role: profileDetails.role,
    clinics: ownClinic ? [ownClinic] : sorted,
    ownClinic,
  };
  const questions = lifestyleQuestions(provenance);

  const { talk, setTalk, put, tap, pencil, message } = useTalk(
    questions,
    () => {
      const { begunAssessments, onBoardingReducer, vAssessment } = store.getState();
      return (
        begunAssessments.lifestyle ?? beginLifestyle(questions, onBoardingReducer.step2Data, vAssessment.step1Data)
      );
    },
    storeBegunLifestyle,
    (finished) => {
      if (!isKZTUser(product)) captureUserProperties({ source: finished.answers.source.toLowerCase() });
      void dispatch(setStepss2Data(step2Record(finished, provenance, { product, enquiry })));
      navigation.navigate('Step3');
      dispatch(resetProgress());
      const phoneNumber = step1Data.mobile ?? '';
      void sendPartialData({ step: 'Step2', email, phoneNumber, data: { step2Data: finished.answers } });
    },
  );
  const { answers, open, completed } = talk;

  // What somebody types as their source decides whose clinics are offered.
  const typedCode = sourceCodeOf(sources, answers.source).toUpperCase();
  if (typedCode !== sourceCode.toUpperCase()) setSourceCode(typedCode);
  const needed = skipNeedless(questions, talk);
  if (needed !== talk) setTalk(needed);

  useLanding(2);
  useEffect(() => {
    const { lifestyle: begun } = store.getState().begunAssessments;
    if (begun) void dispatch(increaseProgress(percentAnswered(questions, begun)));
    // What a visit begins with.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  const back = () => {
    // Wheels that were turned show an answer, tapped or not.
    if (open === 'sleep') dispatch(storeBegunLifestyle(talk));
    void dispatch(increaseProgress(100));
    navigation.navigate('Step1');
  };
  useBack(back);

  const partner = isPomuUser(product) ? partners.POMU : isODELUser(product) ? partners.ODEL_HEALTHCARE : undefined;
  const rows = questions.flatMap(({ key }) => {
    const lines = linesOf(key, answers, provenance.referralCode);
    if (lines.length === 0 && key !== open) return [];
    return [{ key, question: texts[key] || clinicQuestion(partner), lines, ...pencil(key) }];
  });
  const hours = Number(answers.totalHourDifference);

  return (
    <QuestionnairePage
      step={2}
      onBack={back}
      rows={rows}
      open={open}
      dimmed={completed && open !== undefined}
      result={
        completed && (
          <ResultCard
            picture={Sleep}
            intro="Based on your inputs and our assessment,"
            text={`your sleep of ${hours} hours is in the top ${getPercentage(hours)} percentile.`}
          />
        )
      }
      control={
        open && (
          <LifestyleControl
            key={open}
            question={open}
            pending={talk.pending}
            provenance={provenance}
            onChange={put}
            onRetry={loaded.failure === undefined ? undefined : loaded.reload}
          />
        )
      }
      onNext={() => tap()}
      {...message}
    />
  );
}
