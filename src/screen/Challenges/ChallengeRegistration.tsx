/*
 * Collects and submits the answers for a weight challenge. The name and email start from the
 * profile, while the choices for the question about hearing of the challenge, and the coaches
 * under each of them, come from a loaded record. Submit turns on the error texts, stops at an
 * incomplete form and otherwise sends everything in one request. One popup then serves both
 * outcomes, thanking for the registration or asking for the missing answers.
 */
import { useState } from 'react';
import { Button } from '@/components/Button';
import { ChoiceField } from '@/components/fields/ChoiceField';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { LoadNotice } from '@/components/LoadNotice';
import { Picture } from '@/components/Picture';
import { PopupCard } from '@/components/popups/PopupCard';
import { EmailField } from '@/components/fields/EmailField';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { isBlank } from '@/domain/basics/words';
import { timeText } from '@/domain/time/timeText';
import { joinedName } from '@/domain/people/names';
import { isKZTUser } from '@/domain/people/partners';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { ChallengeDetailRecord } from '@/services/records';
import { registerWeightChallenge } from '@/services/requests/challenges';
import { useAppDispatch, useAppSelector } from '@/store';
import { getRegisterFormCoachList } from '@/store/actions';

/**
 * Value and label are the same text, so the words on the screen are also what is kept and sent,
 * such as 'Monday' for preferredDay.
 */
const same = (texts: readonly string[]) => texts.map((text) => ({ value: text, label: text }));
const days = same(['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']);
/**
 * Submit compares with the word 'Yes', so another wording here needs the same change there.
 */
const consents = same(['Yes', 'No']);

/** "corporateCoach" as people write it. */
const spaced = (key: string) => key.replace(/[A-Z]/g, ' $&').trim();

/**
 * Gives up to three lines for the top of the form. What has no dates leaves an empty text, which
 * the filter drops. The different openings also keep the lines apart as React keys.
 */
function periodsOf(challenge: ChallengeDetailRecord) {
  // Needs both ends, so a period with just a start isn't shown. The year is asked for at the end
  // only.
  const period = (name: string, start: string | number | undefined, end: string | number | undefined) =>
    start && end ? `${name}: ${timeText(start, 'do MMM')} - ${timeText(end, 'do MMM yyyy')}` : '';
  const winners = timeText(challenge.winnerAnnouncmentDate, 'do MMM yyyy');
  return [
    period('Registration', challenge.registrationStartDate, challenge.registrationEndDate),
    period('Challenge', challenge.challengeStartDate, challenge.challengeEndDate),
    winners && `Announcement of Winners: ${winners}`,
  ].filter(Boolean);
}

/** The form for a weight challenge. */
export default function ChallengeRegistration() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const { challengeId = '', chatNav } = useRouteParameters('ChallengeRegistration');
  const profile = useAppSelector((state) => state.product.profileDetails);
  const withCoordinator = useAppSelector((state) => isKZTUser(state.product));
  // The store holds one challenge at a time, which may be another one than the route asks for.
  const held: ChallengeDetailRecord = useAppSelector((state) => state.challenges.challengeDetails.data) ?? {};
  // If the ids differ, the form goes without picture, periods and name instead of showing those of
  // another challenge. It can still be submitted, as the request takes its id from the route.
  const challenge = held.challengeId === challengeId ? held : {};
  // A fixed key is enough, because the request takes no parameters and so doesn't depend on the
  // challenge.
  const lists = useLoaded('coaches', () => dispatch(getRegisterFormCoachList()));
  // The profile only supplies the first value. A later change to it doesn't overwrite what has
  // been typed.
  const [name, setName] = useState(joinedName(profile.firstName, profile.middleName, profile.lastName));
  const [email, setEmail] = useState(profile.email ?? '');
  const [day, setDay] = useState<string>();
  const [consent, setConsent] = useState<string>();
  // These two keep what was pressed. Whether it still exists is worked out below in heard and
  // coach, and the fields and submit use only those.
  const [answer, setAnswer] = useState<string>();
  const [chosenCoach, setCoach] = useState<string>();
  // Undefined means that no popup is open.
  const [outcome, setOutcome] = useState<'registered' | 'incomplete'>();

  // Nobody is reproached before the first submit. After that it stays on, and each error goes away
  // as soon as its field is filled.
  const [asksForAll, setAsksForAll] = useState(false);
  const lacks = (value: string | undefined) => (asksForAll && isBlank(value) ? 'Please respond' : undefined);

  // The keys of the loaded record are the possible answers. Until it has arrived there are none,
  // so heard is undefined and the form counts as incomplete.
  const answers = Object.keys(lists.value ?? {});
  // What a fresh list doesn't hold any more isn't chosen.
  const heard = answers.includes(answer ?? '') ? answer : undefined;
  // Without an answer, or with one that has no coaches, this is empty. Then the coach field is
  // left out and no coach is required.
  const coaches = lists.value?.[heard ?? ''] ?? [];
  // Coaches are told apart by email. One without an email can't count as chosen, and the check for
  // undefined keeps it from matching while nothing has been picked.
  const coach = coaches.find(({ coachEmail }) => coachEmail !== undefined && coachEmail === chosenCoach);

  // Checks, sends, and shows the thanks only after a success. After a failed request the form
  // stays filled for another try.
  const submit = async () => {
    // Comes before the check, so that the missing fields are already marked behind the popup.
    setAsksForAll(true);
    // Name and email can be typed as mere blanks and are tested for that; the others are picked
    // from lists. A coach is demanded only if the chosen answer offers some.
    if (isBlank(name) || isBlank(email) || !day || !consent || !heard || (coaches.length > 0 && !coach)) {
      setOutcome('incomplete');
      return;
    }
    // CoachType is the key as it was loaded, such as "corporateCoach", not the "corporate Coach"
    // that the field shows. The consent goes out as true or false, and the coach's fields are
    // empty texts if the answer has none.
    const registration = await registerWeightChallenge(challengeId, profile.id ?? '', {
      userName: name,
      email,
      preferredDay: day,
      socialSharePermission: consent === 'Yes',
      coachType: heard,
      coachName: coach?.coachName ?? '',
      coachEmail: coach?.coachEmail ?? '',
    });
    // A failure has been told with what it was about.
    if (!registration.ok) return;
    // Reached only after a success. The popup of this page does the thanking, so conclude is told
    // nothing more than what it was about.
    setOutcome('registered');
    conclude(registration, { what: 'registration' });
  };

  const isDone = outcome === 'registered';
  // Makes a handler that closes the popup first and then goes on, if there is somewhere to go.
  // After 'incomplete' there is no next step, and the participant is back at the form with all
  // answers kept.
  const close = (next?: () => void) => () => {
    setOutcome(undefined);
    next?.();
  };
  return (
    <FormPage title="Registration Form" onBack={navigation.goBack}>
      {Boolean(challenge.registrationFormImage) && (
        <Picture address={challenge.registrationFormImage} resizeMode="contain" style={{ height: 100 }} />
      )}
      {periodsOf(challenge).map((text) => (
        <CustomText key={text} desc={text} p2 semibold center textColor={colorSchemes.greyBlack} />
      ))}
      <TextField label="Name*" placeholder="Name*" value={name} onChangeText={setName} error={lacks(name)} />
      <EmailField
        label="Email ID*"
        placeholder="Email ID*"
        value={email}
        onChangeText={setEmail}
        error={lacks(email)}
      />
      <ChoiceField
        label="Preferred day for weight checking*"
        choices={days}
        chosen={day}
        onChoose={setDay}
        error={lacks(day)}
      />
      <ChoiceField
        label="Can we share your name, photo, & progress on social media?*"
        choices={consents}
        chosen={consent}
        onChoose={setConsent}
        error={lacks(consent)}
      />
      <CustomText
        desc="Leaderboards show names, photos & progress of all participants"
        p3
        regular
        textColor={colorSchemes.greyBlack}
      />
      <LoadNotice load={lists} failure="The answers to the next question couldn't be loaded." />
      <ChoiceField
        label="How did you hear about the challenge?*"
        choices={answers.map((key) => ({ value: key, label: spaced(key) }))}
        chosen={heard}
        onChoose={(key) => {
          // The coaches belong to the answer, so a new one empties the choice. Otherwise a coach
          // with the same email under both answers would stay chosen without having been picked
          // again.
          setAnswer(key);
          setCoach(undefined);
        }}
        error={lacks(heard)}
      />
      {coaches.length > 0 && (
        <ChoiceField
          label="Your coach*"
          choices={coaches.map(({ coachName = '', coachEmail = '' }) => ({ value: coachEmail, label: coachName }))}
          chosen={coach?.coachEmail}
          onChoose={setCoach}
          error={lacks(coach?.coachEmail)}
        />
      )}
      <Button label="Submit" submits onPress={submit} />
      <PopupCard visible={outcome !== undefined}>
        <Icon
          name={isDone ? 'check-circle' : 'close-circle-outline'}
          size={56}
          colour={isDone ? colorSchemes.greenishTeal : '#C24747'}
        />
        <CustomText
          accessibilityRole="header"
          desc={isDone ? 'Registration Successful' : 'Hold on!'}
          h4
          bold
          textColor={isDone ? colorSchemes.appButtonTheme : '#C24747'}
        />
        <CustomText
          desc={
            isDone
              ? `Thank you for registering. \n\n Good luck${challenge.challengeName ? ` for the ${challenge.challengeName}` : ''}!\nWe are cheering for you.`
              : 'Your form is incomplete. \nPlease respond to all questions and hit submit.'
          }
          p1
          regular
          center
          textColor={colorSchemes.black}
        />
        <Button
          label={isDone ? 'Back to Home' : 'Close'}
          onPress={close(isDone ? () => navigation.navigate('Life') : undefined)}
        />
        {chatNav && (
          <>
            <CustomText desc="For any support," p2 regular textColor={colorSchemes.greyBlack} />
            <Button
              label={`Contact your Health ${withCoordinator ? 'Coordinator' : 'Coach'}`}
              kind="link"
              onPress={close(() => chatNav(navigation))}
            />
          </>
        )}
      </PopupCard>
    </FormPage>
  );
}
