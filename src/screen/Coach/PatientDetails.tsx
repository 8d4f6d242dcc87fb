/*
 * Opens one participant for a coach and offers four ways onward: health data, medication,
 * documents and chat. Gaining focus starts the load, and the result comes back through the store,
 * where the cards watch it. That record is shared with other pages, so it counts here only while
 * its email matches the participant from the route. The cards wait for the profile alone; a plan
 * that failed is reported but doesn't lock them.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { SheetPage } from '@/components/SheetPage';
import { Spinner } from '@/components/Spinner';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { useRecovery } from '@/components/useRecovery';
import { useSingleRun } from '@/components/useSingleRun';
import { isSamePerson } from '@/domain/chat/chatMessages';
import { sameEmail } from '@/domain/basics/values';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { tellFailure } from '@/services/ask';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { openConversation } from '@/shared/careTeam/openChat';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { openParticipant } from '@/store/actions';
import { PatientCard } from './PatientCard';

interface ActionCardProps {
  icon: IconName;
  title: string;
  disabled: boolean;
  onPress: () => unknown;
}

function ActionCard({ icon, title, disabled, onPress }: ActionCardProps) {
  // The running state swaps the icon for a spinner and marks the card as busy. It is kept per
  // card, so a slow chat lookup leaves the other three as they are.
  const [press, running] = useSingleRun(onPress);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-disabled={disabled}
      aria-busy={running}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [styles.action, pressed && styles.pressed, disabled && styles.disabled]}
    >
      <View style={styles.icon}>
        {running ? <Spinner size="small" /> : <Icon name={icon} size={26} colour={colorSchemes.qvBlue} />}
      </View>
      <View style={styles.title}>
        <CustomText desc={title} p1 bold textColor={colorSchemes.black} style={styles.fill} />
        <CustomText desc="›" h4 bold textColor={colorSchemes.appButtonTheme} />
      </View>
    </Pressable>
  );
}

/** One participant of a coach, and the ways to what is known of them. */
export default function PatientDetails() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { patient = {} } = useRouteParameters('PatientDetails');
  const { email = '' } = patient;
  const opened = useAppSelector((state) => state.videoLibrary.openedParticipant);
  const plan = useAppSelector((state) => state.product.patientProductData);

  // Used for the first load, the retry button and the recovery, so all three restart the profile
  // and the plan in the same way.
  const open = () => dispatch(openParticipant(email));
  // Whoever was opened on a page above this one doesn't stay behind its cards.
  const begun = useRef(false);
  // The first focus loads even if the store already holds this participant, so the page begins
  // with fresh data. Coming back later loads only if someone else was opened meanwhile. A ref
  // suffices for the flag, as nothing on screen depends on it.
  useOnFocus(() => {
    // Read from the store directly, so that the check sees who is opened at the moment of focus
    // and not at some earlier render.
    if (begun.current && sameEmail(store.getState().videoLibrary.openedParticipant.email, email)) return;
    begun.current = true;
    void open();
  });
  const isOpen = sameEmail(opened.email, email);
  // Both parts are needed: a loaded profile of another participant would otherwise enable the
  // cards and lead to the wrong person's data.
  const isThere = isOpen && opened.profile === 'there';
  // Another participant's failure is ignored, since the page is then about to load its own or is
  // covered by the page that caused it.
  const failed = isOpen && [opened.profile, opened.plan].includes('failed');
  // A page above this one keeps what it shows.
  useRecovery(failed, () => navigation.isFocused() && open());

  const openChat = async () => {
    // Both profiles are taken in one snapshot before the request, so the search below stays with
    // the participant whose chat was pressed even if the store changes during the wait.
    const { profileDetails, patientProfileDetails } = store.getState().product;
    const members = await getHealthCoachDetails(profileDetails.id ?? '');
    // By now the coach may have gone elsewhere.
    if (!navigation.isFocused()) return;
    // A failed lookup is told to the coach and ends here. It must not fall through to the general
    // chat page, which is meant for a lookup that worked but found no match.
    if (!members.ok) return tellFailure(members);
    // The list is requested for the coach, so the participant is searched as the sender. If nobody
    // matches, the coach lands on the chat page instead of in a conversation.
    const member = members.body.find(({ senderId }) => isSamePerson(senderId, patientProfileDetails.id));
    if (member) return openConversation(member, navigation);
    navigation.resetTo('Life', { screen: 'ChatScreen' });
  };

  // Until the store has switched to this participant its states describe someone else, so that
  // time counts as loading as well. This also hides a failure notice while a retry of the profile
  // runs.
  const loading = !isOpen || opened.profile === 'loading';
  // The profile's own reason goes first when both parts failed; the fixed text stands for a plan
  // that failed alone.
  const reason = opened.profile === 'failed' ? opened.reason : "The life plan couldn't be loaded.";
  return (
    <SheetPage title="Patient Details" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <PatientCard patient={patient} />
        {failed && !loading && <LoadFailure text={reason ?? ''} onRetry={open} />}
        <View style={styles.row}>
          <ActionCard
            icon="heart-pulse"
            title="Health Data"
            disabled={!isThere}
            onPress={() =>
              navigation.navigate('GoalOverView', {
                email,
                screenName: 'PatientDetails',
                patientLifePlanRequests: plan.lifePlanRequests,
              })
            }
          />
          <ActionCard
            icon="pill"
            title="Medication"
            disabled={!isThere}
            onPress={() => navigation.navigate('MedicationScreen', { email })}
          />
        </View>
        <View style={styles.row}>
          <ActionCard
            icon="file-document-outline"
            title="Documents"
            disabled={!isThere}
            onPress={() => navigation.navigate('DocumentsUpload', { email })}
          />
          <ActionCard icon="chat-outline" title="Chats" disabled={!isThere} onPress={openChat} />
        </View>
        {loading && <Spinner />}
      </ScrollView>
    </SheetPage>
  );
}

/**
 * The style for disabled cards comes last in the card's list and only lowers the opacity, so the
 * colours beneath stay as they are.
 */
const styles = StyleSheet.create({
  content: { gap: 14, padding: 16, paddingTop: 24 },
  row: { flexDirection: 'row', gap: 14 },
  action: {
    flex: 1,
    gap: 12,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  disabled: { opacity: 0.45 },
  icon: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.paleBlue,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
