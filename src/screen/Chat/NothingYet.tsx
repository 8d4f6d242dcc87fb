/*
 * Fills a conversation without messages with a hint on what the reader can do next, according to
 * the other one's role and communication types.
 */
import { EmptyState } from '@/components/EmptyState';
import { bookingAllowed, chatAllowed } from '@/domain/people/contactRules';
import { checkNavigator } from '@/domain/people/roles';
import { useAppNavigation } from '@/routes';
import type { CareTeamMember } from '@/services/records';

/** A conversation in which nobody has written. Who can't be written to can perhaps be met. */
export function NothingYet({ other: { name = '', role, communicationTypes } }: { other: CareTeamMember }) {
  const navigation = useAppNavigation();
  // Asked first, so that an appointment is offered only where writing isn't allowed.
  if (chatAllowed(communicationTypes)) return <EmptyState text={`No messages yet. Write the first one to ${name}.`} />;
  // Booking needs both the role and the permission.
  if (!checkNavigator(role) || !bookingAllowed(communicationTypes)) return <EmptyState text="No messages yet." />;
  return (
    <EmptyState
      text={`You can talk to ${name} in an appointment.`}
      action={{ label: 'Book an appointment', onPress: () => navigation.navigate('AppointmentService') }}
    />
  );
}
