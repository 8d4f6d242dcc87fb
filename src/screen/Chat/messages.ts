import type { CareTeamMember, ChatMessage, Profile } from '@/services/records';

type Kind = Partial<
  Pick<ChatMessage, 'body' | 'message_type' | 'media_asset_id' | 'media_asset_url' | 'repliedTo' | 'recordTime'>
>;

/** A message as the thread keeps it. No field may be missing without saying so: the database refuses "undefined". */
const message = (thread: string | number, writer: Partial<ChatMessage>, kind: Kind): ChatMessage => {
  const now = new Date().toISOString();
  return {
    body: '',
    created_at: now,
    updated_at: now,
    media_asset_id: '',
    media_asset_url: '',
    media_title: '',
    message_type: 'text',
    read: 0,
    thread_id: thread,
    ...writer,
    ...kind,
  };
};

/** What the signed-in person writes. */
export const ownMessage = (thread: string | number, { id, profilePictureURL, firstName }: Profile, kind: Kind) =>
  message(thread, { user_id: id ?? '', user_image: profilePictureURL ?? null, user_name: firstName ?? '' }, kind);

const greetings = {
  query: (coach: string) =>
    `Thanks for reaching out to us. Your health coach, ${coach} will reach out to you shortly to help with your query.`,
  consult: (coach: string) =>
    `Your Health Coach, ${coach}, will connect with you soon to schedule a Doctor's appointment.`,
};

/** The coach's first words to somebody who comes from the risk assessment. */
export const greeting = (
  thread: string | number,
  { firstName }: Profile,
  { id, name, user_image }: CareTeamMember,
  type: keyof typeof greetings,
) =>
  message(
    thread,
    { user_id: id ?? '', user_image: user_image ?? null, user_name: name ?? '' },
    { body: `Hi ${firstName ?? ''},\n${greetings[type](name ?? '')}` },
  );

/** Tells a voice note from all others. */
export const voiceNoteId = (email: string) => `${email}_${Date.now()}`;
