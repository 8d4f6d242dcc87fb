import { useState } from 'react';
import {
  answerFitness,
  backInFitness,
  beginFitness,
  fitnessAnswer,
  fitnessTestAt,
  questionOnPage,
  resultTitle,
} from '@/domain/assessments/fitness';
import type { FitnessRoute, FitnessWay } from '@/domain/assessments/fitness';
import { getOptionsList, getQuestion, getThumbnailAndVideoURL } from '@/domain/assessments/questions';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import type { AssessmentAnswer } from '@/services/records';
import { handIn, heldAssessment, keepAnswers } from '@/shared/assessments/exchange';
import { useAppSelector } from '@/store';

/** One visit to a fitness test: the store's record is read once, when its page opens. */
export function useFitnessTest(route: FitnessRoute, firstPage?: number) {
  const navigation = useAppNavigation();
  const { viewReport = false } = useRouteParameters(route);
  const firstName = useAppSelector(
    ({ auth, product }) => auth.user.name?.trim().split(' ')[0] || (product.profileDetails.firstName ?? ''),
  );
  const test = fitnessTestAt(route);
  const [record] = useState(() => heldAssessment('fitness'));
  const [way, setWay] = useState(() => {
    const begun = beginFitness(test, record.previousResponse);
    return { ...begun, page: firstPage ?? begun.page };
  });
  const [sending, setSending] = useState(false);
  /** Only a test that was started can be answered. */
  const id = viewReport ? undefined : record.assessment?.id;
  const { alias = '', title = '' } = test.questions[questionOnPage(test, viewReport ? Infinity : way.page)] ?? {};
  const questions = record.assessment?.questions;

  /** What is given here, and what is taken back by going back, the phone keeps so. */
  const move = (to: FitnessWay) => {
    setWay(to);
    if (id) keepAnswers(id, to.answers);
  };

  const submit = async (answers: readonly AssessmentAnswer[]) => {
    if (!id) return;
    setSending(true);
    const answer = await handIn('fitness', id, [...answers]);
    setSending(false);
    // Whoever has gone elsewhere finds the result in the list.
    if (!answer.ok || !navigation.isFocused()) return;
    // A result page without a result would show the low mark.
    if (!answer.body.previousResponse?.testResult) return showToast(SOMETHING_WENT_WRONG);
    const title = resultTitle(test.result);
    navigation.replace('SuccessScreenAssessment', { data: answer.body, title, reporttype: 'fitness' });
  };

  return {
    test,
    record,
    viewReport,
    /** Whether there is a test to take. */
    isThere: id !== undefined,
    page: way.page,
    title,
    questionText: getQuestion(alias, questions, firstName),
    /** Whether the page asks the question; the others lead up to it. */
    asks: way.page % test.pagesEach === 0,
    options: getOptionsList(alias, questions),
    demo: getThumbnailAndVideoURL(alias, questions),
    /** What was last chosen for the question in view. */
    chosen: way.chosen[alias],
    sending,
    next: () => setWay((now) => ({ ...now, page: now.page + 1 })),
    back: () => {
      if (sending) return;
      const before = backInFitness(test, way);
      if (before) move(before);
      else navigation.goBack();
    },
    /** Answers the question in view; the last answer hands all of them in. */
    answer: (value: string | number, optionScore?: number | null): unknown => {
      if (sending) return;
      const step = answerFitness(test, way, fitnessAnswer(test, alias, value, optionScore));
      move(step.way);
      return step.handIn && submit(step.handIn);
    },
    /** Leaves the test, and says so to the server unless answers are on their way already. */
    abort: () => {
      if (id && !sending) {
        // Without the question in view: a refused hand-in must not be completed by leaving.
        const before = way.answers.filter(({ questionAlias }) => questionAlias !== alias);
        const begun = before.length > 0 ? before : null;
        keepAnswers(id, before);
        void handIn('fitness', id, test.questions.length > 1 ? begun : [fitnessAnswer(test, alias, '')]);
      }
      navigation.navigate('AssessmentType');
    },
    toHub: () => navigation.navigate('AssessmentType'),
  };
}

export type FitnessTaking = ReturnType<typeof useFitnessTest>;
