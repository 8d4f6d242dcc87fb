import type { ComponentProps } from 'react';
import type { BroadcastRecipient } from '@/services/records';
import { PersonRow } from '@/shared/participant/PersonRow';

interface RecipientProps extends Pick<ComponentProps<typeof PersonRow>, 'chosen' | 'onPress' | 'onRemove'> {
  person: BroadcastRecipient;
  withPicture?: boolean;
}

/** Somebody to whom a broadcast can go, with their plan. */
export const Recipient = ({ person, withPicture = false, ...row }: RecipientProps) => (
  <PersonRow
    name={person.userName ?? ''}
    detail={`Plan : ${person.subscribedPlan ?? ''}`}
    picture={withPicture ? (person.profilePicture ?? '') : undefined}
    {...row}
  />
);
