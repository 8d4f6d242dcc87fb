/*
 * Turns the dashboard's connectNow list into a sideways row of cards: sessions to join, new
 * messages and coaches to chat or book with. Sessions carry their own names and times, while the
 * other two kinds are matched with the care team in the store to find the coach. Entries that
 * can't be shown are dropped, and without cards the section disappears. A chat that isn't allowed
 * goes through a popup, which shares the chosen coach with the cards through one piece of state.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useAppWindow } from '@/components/appWindow';
import { NoChatModal } from '@/shared/careTeam/ContactPopups';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';
import { cardTimes } from '@/domain/bookings/bookingTimes';
import { bookingAllowed, chatAllowed } from '@/domain/people/contactRules';
import { isGarnetholmUser } from '@/domain/people/partners';
import { checkNavigator } from '@/domain/people/roles';
import { useAppNavigation } from '@/routes';
import { captureEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { CareTeamMember, DashboardDetails } from '@/services/records';
import { openConversation } from '@/shared/careTeam/openChat';
import { joinSession } from '@/shared/sessions/joinSession';
import { useAppSelector } from '@/store';
import { Thumbnail } from '@/components/Thumbnail';
import { cardRow, Section } from './Section';
import { logDashboardError } from './useDetails';

const NOT_CONFIRMED =
  'Sorry, your slot has not yet been confirmed. We will confirm this shortly. Please check again. Thank you.';

/**
 * One entry of the list: NonNullable takes away the missing list before its element type is read.
 */
type Contact = NonNullable<DashboardDetails['connectNow']>[number];

interface ConnectNowProps {
  onBook: (coach: CareTeamMember) => void;
}

/** Joins the session of a card; one without a meeting has yet to be confirmed. */
export function joinContact(session: Contact['slotData'], now = new Date()) {
  // A truthy result from joinSession ends it here. Otherwise the participant gets the notice and
  // the case is logged, so a tap on Join doesn't pass in silence. The default for now is worked
  // out at each call, not once at loading.
  if (joinSession(session, now)) return;
  showToast(NOT_CONFIRMED);
  logDashboardError(new Error('Slot not confirmed'), 'showSlotList');
}

/** Booked sessions, coaches to talk to and new messages. */
export function ConnectNow({ onBook }: ConnectNowProps) {
  const navigation = useAppNavigation();
  const { width } = useAppWindow();
  const contacts = useAppSelector((state) => state.product.dashboardDetailData?.connectNow ?? []);
  const team = useAppSelector((state) => state.product.healthCoachDetails);
  const opensAnyChat = useAppSelector((state) => isGarnetholmUser(state.product));
  // The coach whose chat was asked for but isn't allowed. Being set is what shows the popup, and
  // clearing it closes the popup, so no separate flag is needed.
  const [unavailable, setUnavailable] = useState<CareTeamMember>();

  // Sends the same event name to both analytics services. The second call isn't waited for, so
  // counting doesn't hold up the chat.
  const countChat = () => {
    captureEvent('Dashboard_Chat_clicked');
    void captureFirebaseAnalyticEvent('Dashboard_Chat_clicked');
  };

  const openChat = (coach: CareTeamMember) => openConversation(coach, navigation);

  // Returns null for an entry without a card. Sessions are handled first because they need no
  // match in the care team, which the later kinds can't do without.
  const card = (contact: Contact, place: number) => {
    // The common layout of the three kinds. A card takes 0.8 of the window, 320 of 400, so part of
    // the next one can show beside it. An empty line is left out instead of taking up room.
    const frame = (
      picture: string | null | undefined,
      title: string,
      name: string | undefined,
      line: string,
      buttons: ReactNode,
    ) => (
      <View key={place} style={[styles.card, { width: width * 0.8 }]}>
        <View style={styles.coach}>
          <Thumbnail source={picture} size={54} />
          <View style={styles.words}>
            <CustomText desc={title} h5 bold numberOfLines={2} textColor={colorSchemes.black} />
            <CustomText desc={name} p1 regular numberOfLines={1} textColor={colorSchemes.greyBlack} />
            {line !== '' && <CustomText desc={line} p2 semibold textColor={colorSchemes.greyBlack} />}
          </View>
        </View>
        <View style={styles.buttons}>{buttons}</View>
      </View>
    );

    if (contact.type === 'session') {
      const session = contact.slotData;
      // Without slot data the times are made from an empty object. The result is used twice, on
      // the card and in the spoken label of Join, so both say the same.
      const times = `${contact.day ?? ''} ${cardTimes(session ?? {})}`;
      return frame(
        session?.bookieImage,
        `Session with ${contact.specialization ?? ''}`,
        session?.bookieName,
        times,
        <Button
          label="Join"
          accessibilityLabel={`Join, ${session?.bookieName ?? ''}, ${times}`}
          icon="video-outline"
          onPress={() => joinContact(session)}
          style={styles.button}
        />,
      );
    }
    // The entry names its coach by receiver id only. If the team has no such member, perhaps
    // because it hasn't loaded yet, there is no card; it appears once the store's team changes.
    const coach = team.find(({ receiverId }) => receiverId === contact.chat?.receiver_id);
    if (!coach) return null;
    if (contact.type === 'newMessage') {
      return frame(
        coach.user_image,
        `New message from ${coach.specialization ?? ''}`,
        coach.name,
        '',
        <Button label="Tap to view chat" icon="chat-outline" onPress={() => openChat(coach)} style={styles.button} />,
      );
    }
    // From here on the entry is a chat; a type that isn't known draws nothing.
    if (contact.type !== 'chat') return null;
    const types = contact.communicationTypes;
    return frame(
      coach.user_image,
      coach.specialization ?? '',
      coach.name,
      '',
      <>
        <Button
          label="Chat"
          accessibilityLabel={`Chat, ${coach.name ?? ''}`}
          icon="chat-outline"
          onPress={() => {
            // There are three outcomes. An allowed chat is counted and opened. One that isn't
            // allowed opens uncounted for users who may open any chat, and for the others it sets
            // the coach and so shows the popup, with nothing opened yet.
            if (chatAllowed(types)) countChat();
            else if (!opensAnyChat) return setUnavailable(coach);
            return openChat(coach);
          }}
          style={styles.button}
        />
        {checkNavigator(contact.chat?.role) && bookingAllowed(types) && (
          <Button
            label="Book an appointment"
            accessibilityLabel={`Book an appointment, ${coach.name ?? ''}`}
            kind="outlined"
            icon="calendar"
            onPress={() => {
              // Booking needs the name, receiver id and role, none of them empty. If one is
              // missing, onBook isn't called and the error is logged.
              if (coach.name && coach.receiverId && coach.role) {
                captureEvent('Dashboard_Book_an_Appt_clicked');
                onBook(coach);
              } else {
                logDashboardError(new Error('Missing health coach details'), 'handleBookanOppoitnment');
              }
            }}
            style={styles.button}
          />
        )}
      </>,
    );
  };

  // Keys were given by place in the full list, before the nulls are filtered out. If the second of
  // three entries is dropped, the others keep keys 0 and 2.
  const cards = contacts.map(card).filter(Boolean);
  if (cards.length === 0) return null;
  return (
    <Section title="Connect Now">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={cardRow.list}
        contentContainerStyle={[cardRow.content, styles.row]}
      >
        {cards}
      </ScrollView>
      <NoChatModal
        noChatModal={unavailable !== undefined}
        handlenoChatModal={() => setUnavailable(undefined)}
        handleNavigation={() => {
          // The tap that led to this popup wasn't counted, so going on from here is counted now.
          // The coach is still the one kept in the state.
          countChat();
          if (unavailable) void openChat(unavailable);
        }}
      />
    </Section>
  );
}

/**
 * The automatic top margin pushes the buttons to the bottom of a card that is taller than its
 * contents, and wrapping lets two long labels stand on separate lines.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 4 },
  card: { gap: 14, padding: 16, borderRadius: 20, backgroundColor: colorSchemes.white, ...cardShadow },
  coach: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 'auto' },
  button: { flexGrow: 1, minHeight: 44, paddingHorizontal: 12 },
});
