import { useEffect, useState } from 'react';
import { WeightPicture } from '@/assets/pictures/weight';
import {
  aboutYouIn,
  aboutYouQuestions,
  aboutYouTexts,
  beginAboutYou,
  bodyMassOf,
  centimetresOf,
  givenAnswers,
  knownFacts,
  step1Record,
} from '@/domain/questionnaire/aboutYou';
import type { AboutYou, AboutYouKey } from '@/domain/questionnaire/aboutYou';
import { goOn, percentAnswered } from '@/domain/questionnaire/talk';
import { typedPounds } from '@/domain/basics/units';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import { captureUserProperties } from '@/services/analytics';
import { getPartnerOfAddress } from '@/services/requests/questionnaire';
import { sendPartialData } from '@/services/requests/assessments';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { increaseProgress, resetProgress, setSteps1Data, storeBegunAboutYou, storeSourceCode } from '@/store/actions';
import { isIndigoEdition, isUSUser, signedInEmail } from '@/store/selectors';
import { useBack } from '@/components/useBack';
import { AboutYouControl } from './AboutYouControl';
import { QuestionnairePage } from './QuestionnairePage';
import { ResultCard } from './ResultCard';
import { useLanding, useTalk } from './useStep';

/** How an answer reads in the talk; nothing while there is none. */
function lineOf(key: AboutYouKey, answers: AboutYou, usesPounds: boolean): string | undefined {
  const { inches, weight } = answers;
  switch (key) {
    case 'dob':
      return answers.dateToDisplay;
    case 'height':
      return inches === undefined ? undefined : `${centimetresOf(inches)}cm`;
    case 'weight':
      if (weight === undefined) return undefined;
      return usesPounds ? `${typedPounds(Number(weight))} lbs` : `${weight}KG`;
    default:
      return answers[key];
  }
}

/** What partner, profile and sign-in tell about the person. */
function useKnownFacts() {
  const product = useAppSelector((state) => state.product);
  const enquiry = useAppSelector((state) => state.onBoardingReducer.kztOnbaordingUser);
  const { appleUserName, user } = useAppSelector((state) => state.auth);
  return knownFacts({
    product,
    enquiry,
    appleUserName,
    email: user.email ?? '',
    mailDomain: settings.phoneAccountMailDomain,
  });
}

/** What the step starts from when nobody has begun it: the risk assessment, an earlier visit, or what a partner's profile answers. */
function firstAnswers() {
  const { vAssessment, onBoardingReducer, product } = store.getState();
  const risk = vAssessment.step1Data;
  const record = Object.keys(risk).length > 0 ? risk : onBoardingReducer.step1Data;
  const indigo = product.profileDetails.ruvexUser === true || isIndigoEdition(store.getState());
  return { told: aboutYouIn(record), given: givenAnswers(product, indigo), indigo };
}

/** The first step: who somebody is. */
export default function AboutYouStep() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const usesPounds = isUSUser();
  const known = useKnownFacts();
  const [validMobile, setValidMobile] = useState<string>();
  const questions = aboutYouQuestions({ known, usesPounds, validMobile });
  const [start] = useState(() => {
    const { told, given, indigo } = firstAnswers();
    const { aboutYou: begun } = store.getState().begunAssessments;
    const first = begun
      ? { talk: goOn(questions, begun), progress: percentAnswered(questions, begun) }
      : beginAboutYou(questions, told, given);
    return { ...first, indigo: indigo && !told };
  });

  const { talk, put, tap, pencil, message } = useTalk(
    questions,
    () => start.talk,
    storeBegunAboutYou,
    (finished) => {
      const record = step1Record(finished, email);
      captureUserProperties({ Name: record.name, Mobile: record.mobile, gender: record.gender });
      void dispatch(setSteps1Data(record));
      void sendPartialData({ step: 'Step1', email, phoneNumber: record.mobile, data: { steps1Data: record } });
      navigation.navigate('Step2');
      dispatch(resetProgress());
    },
  );

  useLanding(1);
  useEffect(() => {
    if (start.progress) void dispatch(increaseProgress(start.progress));
    if (start.indigo) dispatch(storeSourceCode('RUVEX'));
    void getPartnerOfAddress(email).then((answer) => {
      const code = answer.ok && answer.body.data?.partnerShortCode;
      if (code && signedInEmail(store.getState()) === email) dispatch(storeSourceCode(code));
    });
    // What a visit begins with.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useBack(() => {
    dispatch(resetProgress());
    // Who comes from the risk assessment hasn't been there, and would be led round in a circle.
    navigation.finishAt('Welcome');
  });

  const { answers, open, completed } = talk;
  const body = bodyMassOf(answers);
  const rows = questions.flatMap(({ key }) => {
    const line = lineOf(key, answers, usesPounds);
    if (!line && key !== open) return [];
    return [{ key, question: aboutYouTexts[key], lines: line ? [line] : [], ...pencil(key) }];
  });

  return (
    <QuestionnairePage
      step={1}
      rows={rows}
      open={open}
      dimmed={completed && open !== undefined}
      result={
        body && (
          <ResultCard
            picture={WeightPicture}
            intro="Based on your input and our assessment,"
            text={`Your Body Mass Index (BMI) is ${body.bmi} and you are ${body.bmiString}.`}
          />
        )
      }
      control={
        open && (
          <AboutYouControl
            key={open}
            question={open}
            pending={String(talk.pending)}
            usesPounds={usesPounds}
            onChange={put}
            onValidMobile={setValidMobile}
            onSubmit={() => tap()}
          />
        )
      }
      onNext={() => tap()}
      {...message}
    />
  );
}
