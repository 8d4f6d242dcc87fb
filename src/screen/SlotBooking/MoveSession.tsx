import { EmptyState } from '@/components/EmptyState';
import { Thumbnail } from '@/components/Thumbnail';
import { useConclude } from '@/components/useConclude';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { tellFailure } from '@/services/ask';
import { showToast } from '@/services/notices';
import { updateSession } from '@/services/requests/sessions';
import { SlotPicker } from './SlotPicker';
import { MOVED, unlessMoved } from './unlessMoved';
import { useCoachTimes, wholeSeconds } from './useCoachTimes';

const WEEK = 7 * 24 * 60 * 60 * 1000;

const fromNowOn = (now: Date) => ({
  startDate: wholeSeconds(now),
  endDate: wholeSeconds(new Date(now.getTime() + WEEK)),
});

/** Moves a session to another time of the same coach. */
export default function MoveSession() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { item, name = '', profilepic, receiverId, slotId, startTime } = useRouteParameters('UpdateSlot');
  const { picker, picked, reload } = useCoachTimes({
    coach: receiverId,
    participant: item?.userId,
    period: fromNowOn,
    screenName: 'UpdateSlot',
    preferredDay: timeText(startTime, 'dd-MM-yyyy'),
  });

  const move = async () => {
    if (!picked) return;
    const { day, date } = picked;
    const times = { startTime: picked.startTime, endTime: picked.endTime };
    const answer = await unlessMoved(item ?? {}, (side) =>
      updateSession({ slotId: String(slotId ?? ''), ...times, day, date, meetLink: null }, side),
    );
    if (answer.ok) showToast('Appointment updated successfully');
    conclude(answer, {
      what: 'new time',
      then: () => navigation.navigate('Life'),
      otherwise: (failed) => {
        tellFailure(failed);
        if (failed.reason === MOVED) navigation.goBack();
      },
    });
    if (!answer.ok && answer.status !== undefined) await reload();
  };

  const atClinic = (
    <EmptyState
      text="An appointment at a clinic can't be moved. Please cancel it and book another one."
      action={{ label: 'Go back', onPress: navigation.goBack }}
    />
  );
  return (
    <SlotPicker
      title="Update your appointment with"
      name={name}
      picture={<Thumbnail source={profilepic} />}
      mark="turquoise"
      {...picker}
      instead={receiverId ? picker.instead : atClinic}
      actions={{ label: 'Reschedule', onPress: move, onCancel: navigation.goBack }}
    />
  );
}
