/*
 * Draws one session with its day, its time and a control into its meeting, and holds the two
 * calculations behind it. `dayLabel` turns a date into a word or a written date, and `joinState`
 * derives from the booking and the current moment whether the control works, how strongly it is
 * drawn and what the countdown says. The card takes the time from `useNow` and passes the same
 * moment to both, so the label and the countdown agree. A press goes on to `joinSession`.
 */
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import { getMinutes, minuteconvert } from '@/domain/minutes';
import { captureEvent } from '@/services/analytics';
import type { BookingItem } from '@/services/records';
import { useAppSelector } from '@/store';
import { EARLY_MINUTES, joinSession } from './joinSession';

const MINUTE = 60_000;

/**
 * Keyed by the distance in calendar days. Distances not listed give undefined, which makes
 * `dayLabel` write out the date.
 */
const dayNames: Partial<Record<number, string>> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

/** "Today", "Tomorrow", "Yesterday", else the date. */
export function dayLabel(day: Date, now: Date): string {
  // An unreadable date has to stop here, because `format` throws a RangeError on an invalid one.
  // The card relies on this when `day` is undefined.
  if (Number.isNaN(day.getTime())) return '';
  // Counts midnights and not spans of 24 hours: at 23:30, a session at 00:15 is "Tomorrow"
  // although it is 45 minutes away.
  return dayNames[differenceInCalendarDays(day, now)] ?? format(day, 'dd-MM-yyyy');
}

/** How the join control of a session looks at a moment. */
export function joinState({ startTime, endTime, meetLink }: BookingItem, now: Date) {
  // A missing time becomes an invalid Date, for which each comparison below is false.
  const [start, end] = [new Date(startTime ?? ''), new Date(endTime ?? '')];
  // A link made only of spaces counts as none.
  const ready = Boolean(meetLink?.trim());
  // The order of the cases matters: a session that is over or has no readable start gets no
  // countdown before the others are tried. With no readable end, a session that has begun keeps
  // "Join live session". For `near`, -45 from `getMinutes` is below -30 and fails, while -30
  // itself passes.
  return {
    ready,
    near: ready && getMinutes(now, start) >= -EARLY_MINUTES,
    countdown:
      now >= end || Number.isNaN(start.getTime())
        ? undefined
        : now >= start
          ? 'Join live session'
          : `in ${minuteconvert(now, start)}`,
  };
}

interface MeetCardNewProps {
  /** The other one's name. */
  navName: string;
  Time: string;
  /** When it starts. */
  day: string | number | undefined;
  status: string;
  item: BookingItem;
}

/** One session: when it is, and the way into its meeting. */
export function MeetCardNew({ navName, Time, day, status, item }: MeetCardNewProps) {
  const role = useAppSelector((state) => state.product.profileDetails.role);
  const now = useNow(MINUTE);
  const { ready, near, countdown } = joinState(item, now);
  // Lowered once for the three comparisons below. A status other than those three leaves the right
  // side of the card empty.
  const state = status.toLowerCase();

  const join = () => {
    captureEvent('Session_Card_Join_Appt_clicked', { role: role ? role.toLowerCase() : false });
    joinSession(item);
  };

  // The two opacities multiply. Without a link `near` is false too, so the camera ends at 0.5 ×
  // 0.3 = 0.15 while its countdown stays at 0.5.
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
      {state === 'booked' && (
        <View style={[styles.join, { opacity: near ? 1 : 0.5 }]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Join the session with ${navName}`}
            aria-disabled={!ready}
            disabled={!ready}
            onPress={join}
            style={[styles.camera, !ready && styles.faint]}
          >
            <Icon name="video-outline" size={40} colour={colorSchemes.appThemeblue} />
          </Pressable>
          {countdown !== undefined && (
            <View style={styles.pill}>
              <CustomText desc={countdown} small bold textColor={colorSchemes.white} />
            </View>
          )}
        </View>
      )}
      {state === 'completed' && <CustomText desc="Completed" p2 semibold textColor={colorSchemes.greyBlack} />}
      {state === 'cancelled' && <CustomText desc="Cancelled" p2 semibold textColor={colorSchemes.greyBlack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  join: { alignItems: 'center', gap: 4 },
  camera: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.3 },
  pill: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10, backgroundColor: colorSchemes.brownishGrey },
});
