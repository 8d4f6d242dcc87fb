import type { Answer } from '@/services/ask';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import type { OnBoardingState } from '@/store/slices/onBoardingReducer';
import { askEligibility, createLifePlan } from '@/shared/lifePlan/creation';

/** What the message page says; without it the server gave no answer. */
export interface ResultMessage {
  eligible: boolean;
  message?: string | null;
  feedback?: string | null;
  points?: readonly string[];
}

const covidMessage = (eligible: boolean | undefined): ResultMessage => ({
  eligible: eligible === true,
  feedback:
    'Hello! Our expert will connect with you within 2 working days to understand your COVID-19 recovery status. Your life plan will be generated after the call.\n Thank you!',
});

const complications = 'The complications you experience with respect to';

const expertMessage: ResultMessage = {
  eligible: false,
  message: `Due to one or more of the reasons given below, Quorvellin will need a more detailed discussion to define a plan for you. ${complications} selected disease(s) are more than one`,
  points: [
    ' Your BMI is greater than 40',
    'You are 75+ years old',
    `${complications} the selected disease(s) are more than one`,
  ],
  feedback: 'Hello! Our expert will connect with you within 2 working days.\nThank you!',
};

const noAnswer: Answer<ResultMessage> = { ok: false, reason: SOMETHING_WENT_WRONG };

/** Asks once more whether a plan can be made, and has it made if so. */
export async function findOutcome(answers: OnBoardingState): Promise<Answer<ResultMessage>> {
  const { step1Data, step3Data, step3DataMem } = answers;
  const told = (body: ResultMessage): Answer<ResultMessage> => ({ ok: true, body, status: 200 });
  try {
    const reply = await askEligibility({ ...step3Data, dob: step1Data.dob, bmi: step1Data.bmi });
    if (!reply) return noAnswer;
    if (reply.eligible !== true) return told(reply.criteria === 'covid' ? covidMessage(reply.eligible) : expertMessage);
    const { tooSoon, eligible } = await createLifePlan(step3DataMem);
    return told(tooSoon ? covidMessage(eligible) : { ...reply, eligible: true });
  } catch {
    return noAnswer;
  }
}
