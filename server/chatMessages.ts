import { keySigns } from '@/domain/chat/messageKeys';
import type { ChatMessage } from '@/services/records';

/** A key like those of the realtime database: it begins with the time, so that keys stand in the order of their making. */
export function messageKey(time: number, ending: string): string {
  let rest = time;
  const begin = Array.from({ length: 8 }, () => {
    const letter = keySigns[rest % 64];
    rest = Math.floor(rest / 64);
    return letter;
  });
  return `${begin.reverse().join('')}${ending}`;
}

interface Writer {
  id: string;
  name?: string;
  picture?: string | null;
}

/** A message as the app writes it, with what differs from a plain one. */
export function chatMessage(thread: string, writer: Writer, at: Date, content: ChatMessage): ChatMessage {
  const time = at.toISOString();
  return {
    body: '',
    created_at: time,
    updated_at: time,
    media_asset_id: '',
    media_asset_url: '',
    media_title: '',
    message_type: 'text',
    read: 0,
    thread_id: thread,
    user_id: writer.id,
    user_image: writer.picture ?? null,
    user_name: writer.name,
    ...content,
  };
}
