import { format } from 'date-fns/format';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useNow } from '@/components/useNow';
import { isAtClinic, meetingAddress, otherSide, statusText } from '@/domain/bookings/bookingItems';
import { timeRange } from '@/domain/bookings/bookingTimes';
import { getMinutes, minuteconvert } from '@/domain/time/minutes';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import { openPageOutside } from '@/services/openOutside';
import { getAllSessions, updateMeetSummary } from '@/services/requests/sessions';
import { EARLY_MINUTES } from '@/shared/sessions/joinSession';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';
import { OtherSide } from './OtherSide';
import { unlessMoved } from './unlessMoved';
import { useCancelling } from './useCancelling';

const MINUTE = 60_000;

const Line = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={24} colour={colorSchemes.appThemeblue} />
    <CustomText desc={text} h5 regular textColor={colorSchemes.black} style={styles.words} />
  </View>
);

/** One booking: whom it is with, when, and what can still be done about it. */
export default function BookingDetail() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { item: opened = {}, name } = useRouteParameters('SlotDetail');
  const role = useAppSelector((state) => state.product.profileDetails.role);
  const coach = useAppSelector(isCoach);
  const reader = useAppSelector((state) => state.product.profileDetails.id);
  // It may have been moved since the page was opened, by the other side too.
  const sessions = useLoaded(isAtClinic(opened) ? undefined : reader, () => getAllSessions(reader ?? '', coach), {
    onFocus: true,
  });
  const item = { ...opened, ...sessions.value?.find(({ id = '' }) => String(id) === String(opened.id)) };
  const now = useNow(MINUTE);
  const { cancelling, ask } = useCancelling(item);
  const [completed, setCompleted] = useState(false);
  const status = completed ? 'Completed' : statusText(item.status ?? 0);
  const isBooked = status === 'Booked';
  const [start, end] = [new Date(item.startTime ?? NaN), new Date(item.endTime ?? NaN)];
  const isPast = new Date(item.dateScheduled ?? NaN) < now;
  const isOver = now >= end;
  // A coach still cancels a session to which nobody came.
  const canCancel = !isPast && (coach || isAtClinic(item) || !isOver);
  const meeting = coach ? meetingAddress(item.meetLink) : undefined;
  const waits = coach && Boolean(item.meetLink) && end > now && start > now;

  const reschedule = () =>
    navigation.navigate('UpdateSlot', {
      item,
      name,
      profilepic: otherSide(item, role).picture,
      slotId: item.id,
      selectedDay: item.day,
      selectedDate: item.date,
      startTime: item.startTime,
      endTime: item.endTime,
      type: item.type,
      receiverId: item.bookieId,
    });

  const complete = async () => {
    const summary = { slotId: String(item.id ?? ''), meetingSummary: item.meetingSummary ?? '' };
    const answer = await unlessMoved(item, (side) => updateMeetSummary(summary, side));
    if (answer.ok) {
      setCompleted(true);
      showToast('Meeting has been completed successfully');
    }
    conclude(answer, {
      what: 'meeting',
      done: 'completed',
      then: () => navigation.navigate('SlotBookingManagement', {}),
    });
  };

  const cancel = () => {
    if (coach && !isAtClinic(item)) navigation.navigate('CancelSlot', { slotId: item.id, item });
    else ask();
  };

  const footer = isBooked && (
    <View style={styles.footer}>
      {waits && (
        <CustomText p1 regular center textColor={colorSchemes.black}>
          You can start the appointment in{' '}
          <CustomText desc={minuteconvert(now, start)} p1 bold textColor={colorSchemes.appButtonTheme} />
        </CustomText>
      )}
      {cancelling ? (
        <View style={styles.cancelling}>
          <Waiting text="Cancelling your appointment..." />
        </View>
      ) : (
        canCancel && <Button label="Cancel appointment" kind="link" onPress={cancel} />
      )}
      {meeting !== undefined && (
        <Button
          label={isOver ? 'Complete appointement' : 'Start appointment'}
          disabled={!(getMinutes(now, start) >= -EARLY_MINUTES)}
          onPress={() => (isOver ? complete() : void openPageOutside(meeting))}
        />
      )}
    </View>
  );
  return (
    <FormPage title="Booking Details" onBack={navigation.goBack} footer={footer || undefined}>
      <OtherSide item={item} withTitle />
      {!isPast && isBooked && !isAtClinic(item) && (
        <Button label="Reschedule" kind="outlined" onPress={reschedule} style={styles.reschedule} />
      )}
      {!Number.isNaN(start.getTime()) && (
        <>
          <Line icon="calendar" text={format(start, 'EEEE , MMMM d, yyyy')} />
          <Line icon="clock-outline" text={timeRange(item.startTime, item.endTime)} />
          {!isBooked && <Line icon={completed ? 'check-circle' : 'information-outline'} text={status} />}
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8 },
  cancelling: { height: 110 },
  reschedule: { alignSelf: 'flex-end', minHeight: 44 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
});
