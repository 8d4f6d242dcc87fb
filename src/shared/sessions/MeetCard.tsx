/*
 * Draws a session as a card in two forms: a framed one that only informs, and a plain one with a
 * button into the meeting. Both take the same props and pass the booking and the current time to
 * `joinState`, which settles the countdown and the state of the button. A booked session shows the
 * countdown, while other states show their outcome in words. A press on the button is recorded
 * first and then handed to `joinSession`, which decides whether the meeting opens.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import { dayLabel } from '@/domain/time/timeText';
import { captureEvent } from '@/services/analytics';
import type { BookingItem } from '@/services/records';
import { useAppSelector } from '@/store';
import { joinSession } from './joinSession';
import { joinState } from './joinState';

/**
 * In milliseconds, as handed to `useNow` by both cards.
 */
const MINUTE = 60_000;

interface MeetCardProps {
  /** The other one's name. */
  navName: string;
  /**
   * Shown as it comes. It is not parsed, and the countdown is worked out from `item` instead.
   */
  Time: string;
  /** When it starts. */
  day: string | number | undefined;
  /** "booked", "completed" or "cancelled". */
  status: string;
  /**
   * Source of the start, end and link for the countdown and the join button. `day` and `Time`
   * serve only the text on the card.
   */
  item: BookingItem;
}

/** How long it is until a session begins, or that it has begun. */
const CountdownPill = ({ text }: { text: string | undefined }) =>
  text !== undefined && (
    <View style={styles.pill}>
      <CustomText desc={text} small bold center textColor={colorSchemes.white} />
    </View>
  );

/**
 * Keys are in lower case because the status is lowered before the lookup. A status that is not
 * listed gives undefined, which `Outcome` turns into an empty text.
 */
const over: Partial<Record<string, string>> = { completed: 'Completed', cancelled: 'Cancelled' };

/** Says that a session was completed or cancelled. */
const Outcome = ({ status }: { status: string }) => (
  <CustomText desc={over[status.toLowerCase()] ?? ''} p2 semibold textColor={colorSchemes.greyBlack} />
);

/**
 * Compares without regard to case, so "BOOKED" and "Booked" both count. It chooses between the
 * countdown and the outcome in both cards.
 */
const isBooked = (status: string) => status.toLowerCase() === 'booked';

/** One booked session or appointment, with the time until it begins. */
export function MeetCard({ navName, Time, day, status, item }: MeetCardProps) {
  const now = useNow(MINUTE);
  // The countdown is undefined once the session is over or when its start can't be read, and the
  // pill then draws nothing, even if the status still says booked.
  const { countdown } = joinState(item, now);
  return (
    <LinearGradient
      colors={['#F7FEFE', colorSchemes.white]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.framed}
    >
      <View style={styles.drawing}>
        <Icon name="calendar" size={26} colour={colorSchemes.appThemeblue} />
      </View>
      <View style={styles.words}>
        <CustomText desc={navName} p1 bold numberOfLines={3} textColor={colorSchemes.black} />
      </View>
      <View style={styles.times}>
        <CustomText desc={`${dayLabel(new Date(day ?? ''), now)} `} p2 semibold textColor={colorSchemes.black} />
        <CustomText desc={Time} p3 regular style={styles.toEnd} textColor={colorSchemes.greyBlack} />
        {isBooked(status) ? <CountdownPill text={countdown} /> : <Outcome status={status} />}
      </View>
    </LinearGradient>
  );
}

/** The same with the way into the meeting. */
export function MeetCardNew({ navName, Time, day, status, item }: MeetCardProps) {
  const role = useAppSelector((state) => state.product.profileDetails.role);
  const now = useNow(MINUTE);
  // `ready` means that there is a link, and `near` that the start is also at most 30 minutes away
  // or has passed. `near` is therefore never true without `ready`.
  const { ready, near, countdown } = joinState(item, now);

  const join = () => {
    // Sent before the attempt to join, so a press that only brings up a waiting message is counted
    // too. Without a role, false is sent in place of a name.
    captureEvent('Session_Card_Join_Appt_clicked', { role: role ? role.toLowerCase() : false });
    joinSession(item);
  };

  // The button is disabled only when there is no link. A session two hours away has a half-faded
  // button (0.5) that can still be pressed, and `joinSession` then says how long to wait. Within
  // the last half hour it is drawn in full (1), and without a link it is barely visible (0.15).
  return (
    <View style={styles.card}>
      <View style={styles.words}>
        <CustomText desc={navName} h5 bold numberOfLines={2} textColor={colorSchemes.black} />
        <CustomText
          p2
          regular
          textColor={colorSchemes.greyBlack}
          desc={`${dayLabel(new Date(day ?? ''), now)} | ${Time}`}
        />
      </View>
      {isBooked(status) ? (
        <View style={styles.join}>
          <IconButton
            icon="video-outline"
            label={`Join the session with ${navName}`}
            size={40}
            colour={colorSchemes.appThemeblue}
            disabled={!ready}
            onPress={join}
            style={[styles.camera, { opacity: near ? 1 : ready ? 0.5 : 0.15 }]}
          />
          <CountdownPill text={countdown} />
        </View>
      ) : (
        <Outcome status={status} />
      )}
    </View>
  );
}

/**
 * The times take at most 48% of the framed card, so that the name beside them, which fills the
 * rest, keeps its room.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  framed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '#eff0f1',
  },
  drawing: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.duckEggBlue,
  },
  words: { flex: 1, gap: 4 },
  times: { alignItems: 'flex-end', gap: 4, maxWidth: '48%' },
  toEnd: { textAlign: 'right' },
  join: { alignItems: 'center', gap: 4 },
  camera: { width: 48, height: 48 },
  pill: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10, backgroundColor: colorSchemes.brownishGrey },
});
