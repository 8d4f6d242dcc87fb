/*
 * Shows a challenge's rules, details and questions, and offers the actions that suit its type and
 * state. The challenge comes from useLoaded, and what the page shows is derived from that value
 * and from challengeType in the route. The main button goes through act to a chat, a registration
 * or the leaderboard, while a second one may start the chat that the route brought along. A
 * registration moves through its own small state, which drives RegisteredPopup and ends with a
 * move to 'Life'.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Decor2, Decoration } from '@/assets/pictures/decorations';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { GradientPill } from '@/components/GradientPill';
import { LoadNotice } from '@/components/LoadNotice';
import { QuestionList } from '@/components/lists/QuestionList';
import { Picture } from '@/components/Picture';
import { SheetPage } from '@/components/SheetPage';
import { Spinner } from '@/components/Spinner';
import { SwipedTabs } from '@/components/lists/SwipedTabs';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { isKZTUser } from '@/domain/people/partners';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { ChallengeRuleItem } from '@/services/records';
import { registerWeightChallenge } from '@/services/requests/challenges';
import { openChatWith } from '@/shared/careTeam/openChat';
import { useAppDispatch, useAppSelector } from '@/store';
import { getChallengeDetails } from '@/store/actions';
import { openOutside } from '@/services/openOutside';
import { DailyTargets } from './DailyTargets';
import { RegisteredPopup } from './RegisteredPopup';

/**
 * Kept as const so that the state of the chosen tab accepts just these two names. A further name
 * needs its own branch below, where whatever isn't 'Rules' shows the questions.
 */
const tabs = ['Rules', 'FAQ'] as const;

/**
 * Serves both the rules and the details of a challenge. The popup with the targets belongs to the
 * page, so a rule can only ask for it through onTargets.
 */
function Rules({ rules, onTargets }: { rules: readonly ChallengeRuleItem[]; onTargets: () => void }) {
  if (rules.length === 0) return <EmptyState text="No Records Found" />;
  // The place is the key, as no id is read from a rule. That fits rows without state of their own.
  // The blank after the text keeps the link from sticking to the last word.
  return rules.map(({ text, buttonText, link_type, link }, place) => (
    <View key={place} style={styles.rule}>
      <CustomText p1 regular textColor={colorSchemes.blackTwo}>
        {`${text ?? ''} `}
        {Boolean(buttonText) && (
          <CustomText
            accessibilityRole="link"
            onPress={() => {
              // Opening the link isn't waited for. With a link_type other than the two handled
              // here, the words look like a link but a press does nothing.
              if (link_type === 'link') void openOutside(link ?? '');
              if (link_type === 'dailyStepPoupup') onTargets();
            }}
            style={styles.link}
          >
            {buttonText}
          </CustomText>
        )}
      </CustomText>
    </View>
  ));
}

/** One challenge: its rules, its questions, and the ways to take part. */
export default function ChallengeDetail() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  // ChatNav may be absent, and then there is no chat button. The two texts fall back to empty
  // ones, which match none of the types compared below.
  const { challengeId = '', challengeType = '', chatNav } = useRouteParameters('ChallengeDetail');
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const withCoordinator = useAppSelector((state) => isKZTUser(state.product));
  // The key holds both ids, because the answer depends on the participant as well as on the
  // challenge. With onFocus the page also loads on coming back to it, for instance from the
  // leaderboard, so that status and button are up to date.
  const load = useLoaded(
    `${participantId}/${challengeId}`,
    () => dispatch(getChallengeDetails(challengeId, participantId)),
    { onFocus: true },
  );
  // The choice counts only while there are questions. Without them no tabs are drawn and the rules
  // fill the page.
  const [tab, setTab] = useState<(typeof tabs)[number]>('Rules');
  const [showsTargets, setShowsTargets] = useState(false);
  // Undefined means that nothing has been started, or that the last try failed.
  const [registration, setRegistration] = useState<'running' | 'done'>();
  // Undefined until something is loaded, so whatever is derived from it below has to cope with
  // that.
  const challenge = load.value;
  const questions = challenge?.faqs ?? [];
  const action = challenge?.button?.secondaryButton;
  // The type 'FAQ' stands for the challenges whose main button opens a chat with a nutritionist.
  const isFood = challengeType === 'FAQ';
  // Food challenges have the button as soon as they are loaded. A 'STEP' challenge needs a
  // secondaryButton and must have begun: with the status 'NOT_STARTED' there is none, whatever the
  // button says. Other types get none here.
  const hasAction =
    challenge !== undefined &&
    (isFood || (challengeType === 'STEP' && challenge.status !== 'NOT_STARTED' && Boolean(action)));
  // Written as a plain chain in a const, so that TypeScript knows in the button below that chatNav
  // is there. A 'STEP_WEIGHT_EVENT' offers the chat whatever its action is.
  const hasChat = chatNav && challenge && (action?.actionType === 'DETAIL' || challengeType === 'STEP_WEIGHT_EVENT');

  // Shows the popup as running during the request. It becomes done after a success and goes away
  // after a failure, so that the button can be pressed again.
  const register = async () => {
    setRegistration('running');
    // This way of registering sends no answers along, hence the empty object.
    // ChallengeRegistration calls the same request with a filled form.
    const answer = await registerWeightChallenge(challengeId, participantId, {});
    setRegistration(answer.ok ? 'done' : undefined);
    // A failure has been told with what it was about.
    if (answer.ok) conclude(answer, { what: 'registration' });
  };
  // The food case comes first, so that its button opens the chat whatever action the challenge
  // carries. For the others actionType decides, and an unknown one does nothing.
  const act = () => {
    if (isFood) return openChatWith(['nutritionist'], participantId, navigation);
    if (action?.actionType === 'DETAIL') return register();
    if (action?.actionType === 'LEADERBOARD') {
      // The name travels with the ids because the leaderboard passes it on when it opens the
      // walkathon.
      const challengeName = challenge?.challengeName;
      navigation.navigate('ChallengeLeaderBoard', { challengeId, disable: true, challengeName, challengeType });
    }
  };

  // Undefined while nothing is loaded. It is made once and used in two places: under the 'Rules'
  // tab, or alone if there are no questions.
  const about = challenge && (
    <ScrollView contentContainerStyle={styles.content}>
      {!isFood && (
        <View style={styles.strip}>
          <Decor2 />
          <Decor2 />
        </View>
      )}
      {(isFood || challengeType === 'STEP') && (
        <>
          <View style={styles.name}>
            {Boolean(challenge.image) && (
              <Picture
                address={isFood ? challenge.registrationFormImage : challenge.image}
                words=""
                style={styles.picture}
              >
                <Spinner size="small" />
              </Picture>
            )}
            <CustomText desc={challenge.challengeName} h4 bold textColor={colorSchemes.blackTwo} style={styles.fill} />
            {!isFood && <Decoration />}
          </View>
          <CustomText accessibilityRole="header" desc="Rules of challenge" h5 bold textColor={colorSchemes.blackTwo} />
        </>
      )}
      <Rules rules={challenge.rules ?? []} onTargets={() => setShowsTargets(true)} />
      {(challenge.details ?? []).length > 0 && (
        <CustomText accessibilityRole="header" desc="Challenge details" h5 bold textColor={colorSchemes.blackTwo} />
      )}
      <Rules rules={challenge.details ?? []} onTargets={() => setShowsTargets(true)} />
    </ScrollView>
  );

  // Before the challenge has arrived there are no questions either, so the page starts without
  // tabs and shows just the notice. The bar at the bottom is left out entirely if neither button
  // applies.
  return (
    <SheetPage title="Details" onBack={navigation.goBack}>
      <LoadNotice load={load} failure="This challenge couldn't be loaded." />
      {questions.length > 0 ? (
        <SwipedTabs names={tabs} chosen={tab} onChoose={setTab}>
          {tab === 'Rules' ? (
            about
          ) : (
            <ScrollView>
              <QuestionList questions={questions} />
            </ScrollView>
          )}
        </SwipedTabs>
      ) : (
        <View style={styles.fill}>{about}</View>
      )}
      {(hasAction || hasChat) && (
        <View style={styles.bar}>
          {hasAction && (
            <GradientPill label={isFood ? 'Start Chat with Nutritionist' : (action?.text ?? 'Go on')} onPress={act} />
          )}
          {hasChat && (
            <GradientPill
              label={`Start chat with Health ${withCoordinator ? 'Co-ordinator' : 'Coach'}`}
              onPress={() => chatNav(navigation)}
            />
          )}
        </View>
      )}
      <RegisteredPopup
        state={registration}
        start={challenge?.challengeStartDate}
        onClose={() => {
          // The state is emptied before leaving, so that the popup doesn't stand over this page if
          // it stays mounted beneath the next one.
          setRegistration(undefined);
          navigation.navigate('Life');
        }}
      />
      <DailyTargets visible={showsTargets} targets={challenge ?? {}} onClose={() => setShowsTargets(false)} />
    </SheetPage>
  );
}

/**
 * The picture's radius of 33.5 is half of its 67, which makes it a circle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 12, padding: 18 },
  strip: { flexDirection: 'row', justifyContent: 'center', overflow: 'hidden', marginTop: -8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 67, height: 67, borderRadius: 33.5 },
  rule: { padding: 14, borderWidth: 1, borderColor: colorSchemes.borderGray, borderRadius: 14 },
  link: { color: colorSchemes.appThemeblue, textDecorationLine: 'underline' },
  bar: { gap: 10, padding: 14, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
});
