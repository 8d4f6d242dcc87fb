/*
 * Fetches a participant's profile, turns it into an assessment request and shows the result as a
 * pentagon chart. The hook returns the function that starts this and a flag that tells whether the
 * given email is being assessed. After each request isInFront is asked again, so a late answer
 * neither navigates nor shows a message.
 */
import { useState } from 'react';
import { objectHasValue } from '@/domain/basics/values';
import { hoursAsleep, wholeKilograms } from '@/domain/people/participantAnswers';
import { useAppNavigation } from '@/routes';
import type { FailedAnswer } from '@/services/ask';
import { showAlert, showToast } from '@/services/notices';
import type { PentagonAssessmentRequest, Profile } from '@/services/records';
import { getProfile } from '@/services/requests/account';
import { getParticipantAssessment } from '@/services/requests/coaching';
import { useAppDispatch } from '@/store';
import { keepParticipantProfile, reasonFor } from '@/store/actions';

const assessmentRequest = (email: string, profile: Profile): PentagonAssessmentRequest => ({
  bpDiastolicValue: profile.bpDiastolicValue,
  bpSystolicValue: profile.bpSystolicValue,
  caloricConsumpstionInput: profile.calorieConsumption,
  email,
  hba1cLevel: profile.hba1cLevel,
  medicationInput: profile.missingDose,
  selfTestingInput: profile.selfTesting,
  weight: wholeKilograms(profile.fitness?.weightInKilogramScale),
  steps: profile.steps,
  sleepDuration: hoursAsleep(profile),
});

const tell = (answer: FailedAnswer) => showToast(reasonFor(answer));

/** Opens the assessment of a participant, as long as the coach still looks at them when it comes. */
export function useAssessmentData(email: string, isInFront: () => boolean) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  /** Whose assessment is on its way. */
  const [assessing, setAssessing] = useState<string>();

  const assess = async () => {
    // Only this lookup uses the email in lower case; the store and the assessment request get it
    // as it was passed in.
    const answer = await getProfile(email.toLowerCase());
    if (!isInFront()) return;
    if (!answer.ok) return tell(answer);
    dispatch(keepParticipantProfile(email, answer.body));
    if (!objectHasValue(answer.body)) return;
    const result = await getParticipantAssessment(assessmentRequest(email, answer.body));
    if (!isInFront()) return;
    // A failure without a status is told with its own reason. One with a status, or a good answer
    // whose body has a statusCode other than 200, ends in the alert below.
    if (!result.ok && result.status === undefined) return tell(result);
    if (result.ok && result.body.statusCode === 200) navigation.navigate('PentagonChart', { data: result.body });
    else showAlert('', 'No Assement details found');
  };
  const getAssessment = async () => {
    setAssessing(email);
    await assess();
    // If another participant's assessment was started meanwhile, its email stays: the end of A's
    // must not clear the mark of B's.
    setAssessing((now) => (now === email ? undefined : now));
  };
  return [getAssessment, assessing === email] as const;
}
