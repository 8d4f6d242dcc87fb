import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { FormScroll } from '@/components/fields/FormFrame';
import { IconButton } from '@/components/IconButton';
import { LoadNotice } from '@/components/LoadNotice';
import { SheetPage } from '@/components/SheetPage';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { showAlert } from '@/services/notices';
import type { NavigatorLeaveEntry } from '@/services/records';
import { deleteLeave, getLeave } from '@/services/requests/coaching';
import { useAppSelector } from '@/store';
import { LeaveForm, leaveTime } from './LeaveForm';

/** The times in which a coach is away: nobody can book them. */
export default function CoachLeave() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const coachId = useAppSelector((state) => state.product.profileDetails.id);
  const [enters, setEnters] = useState(false);
  const leave = useLoaded(coachId, () => getLeave(coachId ?? ''), { onFocus: true });

  const remove = async ({ id }: NavigatorLeaveEntry) => {
    conclude(await deleteLeave(id), { what: 'leave', done: 'deleted' });
    // Also after a failure: the entry may be gone although the answer never came.
    await leave.reload();
  };
  const ask = (entry: NavigatorLeaveEntry) =>
    showAlert('Delete Leave', 'Do you want to delete?', [
      { text: 'Yes', role: 'destructive', onPress: () => void remove(entry) },
      { text: 'No', role: 'cancel' },
    ]);

  const entries = () => {
    if (!leave.value) return null;
    if (leave.value.length === 0) return leave.failure === undefined && <EmptyState text="No Records" />;
    return leave.value.map((entry) => {
      const times = `${leaveTime(entry.startTime)} - ${leaveTime(entry.endTime)}`;
      return (
        <View key={entry.id} style={styles.card}>
          <View style={styles.words}>
            {Boolean(entry.reason) && (
              <CustomText desc={entry.reason ?? ''} p2 regular textColor={colorSchemes.black} />
            )}
            <CustomText desc={times} p1 semibold textColor={colorSchemes.blackTwo} />
          </View>
          <IconButton
            icon="delete-outline"
            label={`Delete the leave, ${times}`}
            colour="#c2323f"
            onPress={() => ask(entry)}
            style={styles.delete}
          />
        </View>
      );
    });
  };

  return (
    <SheetPage title=" Navigator Leave" onBack={navigation.goBack}>
      <FormScroll contentContainerStyle={styles.content}>
        {!enters && (
          <>
            <Button label="Add New" icon="plus" onPress={() => setEnters(true)} style={styles.add} />
            <LoadNotice load={leave} failure="Your leave couldn't be loaded." />
            {entries()}
          </>
        )}
        {enters && (
          <LeaveForm
            coachId={coachId ?? ''}
            onClose={() => setEnters(false)}
            onSaved={() => {
              setEnters(false);
              void leave.reload();
            }}
          />
        )}
      </FormScroll>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: 16, paddingTop: 24, paddingBottom: 48 },
  add: { alignSelf: 'flex-end' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingLeft: 16,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  words: { flex: 1, gap: 4 },
  delete: { width: 52, height: 52 },
});
