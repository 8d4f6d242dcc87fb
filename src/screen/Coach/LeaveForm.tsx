/*
 * Collects the start, end and optional reason of a leave and posts them for one coach. Both times
 * begin at the minute the form was opened, and a single picker serves both fields, told by state
 * which of them it writes. Saving is held back while the end isn't after the start, and the saved
 * callback runs only after the server has accepted the leave.
 */
import { isAfter } from 'date-fns/isAfter';
import { startOfMinute } from 'date-fns/startOfMinute';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { DateTimePicker } from '@/components/pickers/DateTimePicker';
import { FieldError } from '@/components/fields/FieldError';
import { Icon } from '@/components/Icon';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { timeText } from '@/domain/time/timeText';
import { postLeave } from '@/services/requests/coaching';

/** "December 17th, 5:38 pm"; nothing for a time that can't be read. */
export const leaveTime = (time: string | Date) => timeText(time, 'MMMM do, h:mm aaa');

interface LeaveFormProps {
  coachId: string;
  onClose: () => void;
  onSaved: () => void;
}

/** A new time in which a coach is away. It stays open until the server has taken it. */
export function LeaveForm({ coachId, onClose, onSaved }: LeaveFormProps) {
  const conclude = useConclude();
  // Taken once on mounting and never moved, as it is also the earliest start the picker is given.
  // Cutting 17:38:42 to 17:38:00 keeps seconds out of the times that are sent.
  const [opened] = useState(() => startOfMinute(new Date()));
  const [start, setStart] = useState(opened);
  const [end, setEnd] = useState(opened);
  const [reason, setReason] = useState('');
  // Holds the error back until the first attempt to save, since the form opens with equal times
  // and would otherwise begin with a complaint.
  const [tried, setTried] = useState(false);
  // Names the field the picker will write to; undefined means that the picker is closed.
  const [picks, setPicks] = useState<'start' | 'end'>();

  // Equal times count as too short: 17:38 to 17:38 fails, 17:38 to 17:39 passes. It is worked out
  // on each render, so the error goes as soon as a later end is picked.
  const tooShort = !isAfter(end, start);

  const save = async () => {
    setTried(true);
    if (tooShort) return;
    // The ISO form is in UTC, so 17:38 picked at two hours ahead of UTC is sent as 15:38.
    const times = { startTime: start.toISOString(), endTime: end.toISOString() };
    const answer = await postLeave({ navigatorId: coachId, ...times, reason });
    // A refused or failed request skips this and leaves the entries in place for another try. The
    // outcome goes to conclude in both cases.
    if (answer.ok) onSaved();
    conclude(answer, { what: 'leave' });
  };

  // Called as a plain function and not used as a component: defined anew on each render, a
  // component would be unmounted and mounted again every time.
  const field = (label: string, time: Date, which: 'start' | 'end') => (
    <View style={styles.field}>
      <CustomText desc={label} p1 semibold textColor={colorSchemes.greyBlack} style={styles.label} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label} ${leaveTime(time)}`}
        onPress={() => setPicks(which)}
        style={styles.box}
      >
        <CustomText desc={leaveTime(time)} p1 regular textColor={colorSchemes.black} style={styles.time} />
        <Icon name="calendar" size={20} />
      </Pressable>
    </View>
  );

  return (
    <>
      <CustomText
        accessibilityRole="header"
        desc="Add your leave date and time"
        h4
        bold
        textColor={colorSchemes.black}
      />
      {field('From :', start, 'start')}
      <View>
        {field('To :', end, 'end')}
        <FieldError
          text={tried && tooShort ? 'The leave must end after it begins. Please choose a later end.' : undefined}
        />
      </View>
      <TextField
        label="Reason"
        labelHidden
        placeholder="Reason (Optional)"
        multiline
        numberOfLines={5}
        value={reason}
        onChangeText={setReason}
      />
      <Button label="Update Leave" submits onPress={save} />
      <Button label="Close" kind="outlined" onPress={onClose} />
      {picks && (
        <DateTimePicker
          title="Pick a date"
          value={picks === 'end' && isAfter(end, start) ? end : start}
          earliest={picks === 'start' ? opened : start}
          onConfirm={(time) => {
            // A start moved past the end leaves the end as it was. The check on saving then
            // catches it, and the picker for the end opens at the new start instead of at the
            // outdated end.
            if (picks === 'start') setStart(time);
            else setEnd(time);
            setPicks(undefined);
          }}
          onCancel={() => setPicks(undefined)}
        />
      )}
    </>
  );
}

/**
 * The fixed label width lines up the two boxes although "From :" and "To :" differ in length.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { width: 64 },
  box: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colorSchemes.borderGray,
    borderRadius: 14,
  },
  time: { flex: 1 },
});
