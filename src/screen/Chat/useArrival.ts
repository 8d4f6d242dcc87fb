import { useEffect, useState } from 'react';
import { isSamePerson, writerOf } from '@/domain/chat/chatMessages';
import type { KeyedMessage } from '@/services/records';
import { kinds } from './QuotedMessage';

/** By then a screen reader has heard it; who reads on shall not come upon it twice. */
const HEARD = 1000;

/** The newest message that somebody else has sent since the thread was opened, in words to be spoken. */
export function useArrival(messages: readonly KeyedMessage[] | undefined, reader: string | undefined): string {
  const newest = messages?.findLast(({ user_id }) => !isSamePerson(user_id, reader));
  const key = messages && (newest?.key ?? '');
  const [known, setKnown] = useState<string>();
  if (known === undefined && key !== undefined) setKnown(key);
  useEffect(() => {
    const clock = setTimeout(() => setKnown(key), HEARD);
    return () => clearTimeout(clock);
  }, [key]);
  if (!newest || known === undefined || newest.key === known) return '';
  const { message_type = '', body = '' } = newest;
  return `${writerOf(newest, reader)}: ${message_type === 'text' ? body : (kinds[message_type]?.label ?? '')}`;
}
