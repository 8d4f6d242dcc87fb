/*
 * Lets a coach pick one of their participants and then work with that person: open the life plan,
 * choose a day for it, start a chat or fetch assessment data. The store holds the picked
 * participant and the opened one as two separate records, and the plan is drawn only while their
 * emails match. Choosing a participant happens on another page, and the pick is read back from the
 * store. Local state holds just what belongs to this visit: the chosen day, whether its picker is
 * up, and whether the plan has been asked for.
 */
import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfWeek } from 'date-fns/startOfWeek';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { DatePicker } from '@/components/pickers/DateTimePicker';
import { LoadNotice } from '@/components/LoadNotice';
import { SheetPage } from '@/components/SheetPage';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useNow, usePresentDay } from '@/components/useNow';
import { useRecovery } from '@/components/useRecovery';
import { fullName } from '@/domain/people/names';
import { objectHasValue, sameEmail } from '@/domain/basics/values';
import { useAppNavigation } from '@/routes';
import { sendLog } from '@/services/errorLog';
import { getNavigatorParticipants } from '@/services/requests/coaching';
import { getLifePlan } from '@/services/requests/plans';
import { openConversation } from '@/shared/careTeam/openChat';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { keepParticipantPlan, openParticipant } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { OpenedPlan } from './OpenedPlan';
import { useAssessmentData } from './useAssessmentData';

/**
 * Fifteen minutes in milliseconds, 900,000, which is both the interval given to the clock and the
 * divisor that numbers the quarters.
 */
const QUARTER = 15 * 60_000;

/** From the Monday after the Sunday that begins this week to the Sunday after it. */
function selectableDays(now: Date) {
  // On Wednesday the 12th this is Sunday the 9th at midnight, so the range runs from Monday the
  // 10th at 00:00 to the last millisecond of Sunday the 16th. Without endOfDay the last Sunday
  // would end as it begins.
  const sunday = startOfWeek(now, { weekStartsOn: 0 });
  return { earliest: addDays(sunday, 1), latest: endOfDay(addDays(sunday, 7)) };
}

/** A coach's working view of one participant: answers, goals and the plan of a day. */
export default function CoachedParticipant() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const coachEmail = useAppSelector(signedInEmail);
  const chosen = useAppSelector((state) => state.videoLibrary.selectedParticipant);
  const opened = useAppSelector((state) => state.videoLibrary.openedParticipant);
  const today = usePresentDay();
  const { email = '' } = chosen;
  // The email is kept beside the date so that a change of participant makes the choice void
  // without any effect to clear it. The old choice stays here until another day is confirmed, so
  // going back to the earlier participant brings their day back.
  const [choice, setChoice] = useState<{ email: string; date: Date }>();
  // A day is chosen for one participant, and the next one begins with today.
  const chosenDate = choice?.email === email ? choice.date : undefined;
  // A page that stays open over midnight must not log today's meals for the day before.
  const date = chosenDate ?? today;
  const [choosesDate, setChoosesDate] = useState(false);
  const [showsPlan, setShowsPlan] = useState(false);
  const participants = useLoaded(coachEmail || undefined, async () => {
    const answer = await getNavigatorParticipants(coachEmail);
    // Only a failure without a status is logged here. Either way the answer goes on to the loader,
    // whose notice tells the coach.
    if (!answer.ok && answer.status === undefined) sendLog('navigator api err', { error: answer.reason });
    return answer;
  });

  // The opened record may still be of somebody else, for instance right after a new pick. Whatever
  // is drawn or retried from it has to pass this test first.
  const isOpen = sameEmail(opened.email, email);
  /** Whether a reply still belongs to what the coach looks at. */
  const isInFront = () =>
    navigation.isFocused() && store.getState().videoLibrary.selectedParticipant.email === chosen.email;
  // isInFront reads the store when it is called but compares with the email captured in this
  // render. A reply that comes after another participant was picked, or after the page lost focus,
  // therefore fails the test.
  const [getAssessment, assessing] = useAssessmentData(email, isInFront);

  // Serves the button, the retry under a failure and the automatic recovery alike. The promise is
  // returned so that a caller can follow the run to its end.
  const showLifePlan = () => {
    setShowsPlan(true);
    return dispatch(openParticipant(email, email.toLowerCase()));
  };
  // One failed part is enough, the profile or the plan. The first two conditions keep the page
  // from retrying what was never asked for here or what belongs to another participant.
  const failed = showsPlan && isOpen && [opened.profile, opened.plan].includes('failed');
  useRecovery(failed, () => navigation.isFocused() && showLifePlan());

  // The plan says which day the participant lives, and somewhere a day begins at any full quarter of an hour.
  const quarter = useNow(QUARTER, (time) => String(Math.floor(time.getTime() / QUARTER)));
  // As an effect event this sees the latest participant and plan state without making them
  // dependencies, so that picking or opening someone doesn't trigger an extra request.
  const lookAgain = useEffectEvent(async () => {
    // The first run comes on mounting, when no plan has been asked for yet, and ends here. Later
    // runs go on only with a plan that is already loaded, so they don't compete with a first load
    // or a retry.
    if (!showsPlan || !isOpen || opened.plan !== 'there') return;
    const answer = await getLifePlan(email);
    // A failed refresh is passed over in silence and the plan on screen stays. The email goes
    // along with the body, since by now another participant may be the picked one.
    if (answer.ok) dispatch(keepParticipantPlan(email, answer.body));
  });
  // The quarter is a count of full quarters as text: 1,800,000 ms gives "2", and so does every
  // time up to 2,699,999, so the effect runs once per quarter. The void keeps the promise from
  // being returned, because React would take a returned value for a cleanup function.
  useEffect(() => void lookAgain(), [quarter]);

  // The participant stands as the sender and the coach as the receiver, the same side from which
  // PatientDetails looks up a member by senderId. The coach's id is read at the press, not at the
  // render.
  const handleChat = () =>
    openConversation(
      {
        senderId: chosen.id,
        receiverId: store.getState().product.profileDetails.id,
        name: chosen.firstName ?? '',
        user_image: chosen.user_image ?? null,
        specialization: null,
      },
      { navigate: navigation.navigate, isFocused: isInFront },
    );

  return (
    <SheetPage title="Health Navigator" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <LoadNotice load={participants} failure="Your participants couldn't be loaded." />
        {participants.value && (
          <Button
            label="Choose your participant"
            onPress={() => {
              // Hides the plan before the search opens, so whoever is picked there starts without
              // one until "Get Lifeplan" is pressed, even if it is the same person again.
              setShowsPlan(false);
              navigation.navigate('ParticipantSearch', { participantList: participants.value ?? [] });
            }}
          />
        )}
        {objectHasValue(chosen) && (
          <>
            <View>
              <CustomText
                accessibilityRole="header"
                desc={fullName(chosen)}
                h4
                bold
                center
                textColor={colorSchemes.black}
              />
              <CustomText desc={email} p2 regular center textColor={colorSchemes.greyBlack} />
            </View>
            {/* What still runs for the participant before keeps no button busy. */}
            <View key={email} style={styles.controls}>
              <Button label="Get Lifeplan" kind="outlined" onPress={showLifePlan} style={styles.control} />
              <Button label="Choose date" kind="outlined" onPress={() => setChoosesDate(true)} style={styles.control} />
              <Button label="Chat" kind="outlined" onPress={handleChat} style={styles.control} />
              <Button label="Get Assessment Data" kind="outlined" onPress={getAssessment} style={styles.control} />
            </View>
            <View style={styles.rule} />
          </>
        )}
        {assessing ? (
          <Spinner />
        ) : (
          showsPlan &&
          isOpen && <OpenedPlan date={date} isDayChosen={chosenDate !== undefined} onTryAgain={showLifePlan} />
        )}
      </ScrollView>
      {choosesDate && (
        <DatePicker
          title="Choose date"
          value={date}
          {...selectableDays(new Date())}
          onConfirm={(day) => {
            // The picker is given the day in use as its value. Confirming that same day still
            // counts as a choice and pins it, so it no longer moves on at midnight.
            setChoice({ email, date: day });
            setChoosesDate(false);
          }}
          onCancel={() => setChoosesDate(false)}
        />
      )}
    </SheetPage>
  );
}

/**
 * With a basis of 45% two buttons fill 90% of a line and a third can't fit, so the four controls
 * wrap into two lines of two and grow to fill them.
 */
const styles = StyleSheet.create({
  content: { gap: 18, padding: 16, paddingTop: 24, paddingBottom: 48 },
  controls: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  control: { flexBasis: '45%', flexGrow: 1, paddingHorizontal: 8 },
  rule: { height: 1, backgroundColor: colorSchemes.borderGray },
});
