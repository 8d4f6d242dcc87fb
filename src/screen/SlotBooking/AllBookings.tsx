import { addMonths } from 'date-fns/addMonths';
import { format } from 'date-fns/format';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { SwipedTabs } from '@/components/lists/SwipedTabs';
import { Waiting } from '@/components/Waiting';
import { useLoaded } from '@/components/useLoaded';
import { useNow } from '@/components/useNow';
import {
  isAtClinic,
  otherSide,
  sessionName,
  statusText,
  transformAppointmentData,
} from '@/domain/bookings/bookingItems';
import { cardTimes } from '@/domain/bookings/bookingTimes';
import { instantOf } from '@/domain/time/dateWindows';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import type { BookingItem } from '@/services/records';
import { searchAppointments } from '@/services/requests/clinics';
import { getAllSessions } from '@/services/requests/sessions';
import { MeetCard } from '@/shared/sessions/MeetCard';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';

const tabs = ['Upcoming', 'All'] as const;
const empty = { Upcoming: 'No Upcoming Appointments', All: 'No Records' };
const MINUTE = 60_000;
const FAILED = 'Failed to load appointments';

/** What is still to come or under way, the soonest first, then what is over, the latest first. */
function inOrder(sessions: readonly BookingItem[], now: number): BookingItem[] {
  const isAhead = ({ endTime }: BookingItem) => instantOf(endTime) > now;
  const sorted = sessions.toSorted((one, other) => instantOf(one.startTime) - instantOf(other.startTime));
  return [...sorted.filter(isAhead), ...sorted.filter((one) => !isAhead(one)).toReversed()];
}

function clinicHeading({ serviceName, title, speciality }: BookingItem): string {
  const heading = serviceName || title || 'Appointment';
  return speciality ? `${heading} - ${speciality}` : heading;
}

/** A person's sessions with coaches, followed by the appointments at the clinics. */
export default function AllBookings() {
  const navigation = useAppNavigation();
  const { id, role, patientUuid } = useAppSelector((state) => state.product.profileDetails);
  const asCoach = useAppSelector(isCoach);
  const [tab, setTab] = useState<(typeof tabs)[number]>('Upcoming');
  const telling = { onFocus: true, onAnswer: ({ ok }: { ok: boolean }) => !ok && showToast(FAILED) };
  const sessions = useLoaded(id, () => getAllSessions(id ?? '', asCoach), telling);
  const atClinics = useLoaded(
    patientUuid || undefined,
    () => {
      const [startDate = '', endDate = ''] = [-6, 6].map((months) =>
        format(addMonths(new Date(), months), 'yyyy-MM-dd'),
      );
      const locationUuid = settings.appointmentSearchLocationUuid;
      return searchAppointments({ patientUuid: patientUuid ?? '', startDate, endDate, locationUuid });
    },
    telling,
  );
  const loads = [sessions, atClinics];
  const reload = () => Promise.all(loads.map((load) => load.reload()));

  const now = useNow(MINUTE).getTime();
  const all = [...inOrder(sessions.value ?? [], now), ...(atClinics.value ?? []).map(transformAppointmentData)];
  const upcoming = all.filter((item) => instantOf(isAtClinic(item) ? item.startTime : item.endTime) > now);
  const items = tab === 'All' ? all : upcoming;
  const failed = loads.some(({ failure }) => failure !== undefined);

  const open = (item: BookingItem) => {
    const status = statusText(item.status);
    if (status !== 'Booked') return showToast(`Appointment ${status.toLowerCase()}`);
    navigation.navigate('SlotDetail', { name: otherSide(item, role).name, item });
  };
  const card = (item: BookingItem) => (
    <Pressable accessibilityRole="button" onPress={() => open(item)} style={styles.card}>
      <MeetCard
        navName={isAtClinic(item) ? clinicHeading(item) : sessionName(item, role)}
        Time={cardTimes(item)}
        day={item.startTime}
        status={statusText(item.status)}
        item={item}
      />
    </Pressable>
  );

  return (
    <SheetPage title="Appointment History" onBack={navigation.goBack}>
      {loads.some(({ loading, value }) => loading && value === undefined) ? (
        <Waiting />
      ) : (
        <SwipedTabs names={tabs} chosen={tab} onChoose={setTab} pills>
          <LongList
            items={items}
            keyOf={(item) => String(item.id ?? item.uuid)}
            renderRow={card}
            header={failed ? <LoadFailure text="Some appointments couldn't be loaded." onRetry={reload} /> : undefined}
            empty={failed ? undefined : empty[tab]}
            onRefresh={() => void reload()}
            refreshing={false}
            contentContainerStyle={styles.list}
          />
        </SwipedTabs>
      )}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 12 },
  card: { paddingHorizontal: 16, paddingVertical: 6 },
});
