/** One message of a chat thread, as the realtime database keeps it. */
export interface ChatMessage {
  body?: string;
  /** ISO times by the sender's clock. */
  created_at?: string;
  updated_at?: string;
  /** Names a voice note. */
  media_asset_id?: string;
  media_asset_url?: string;
  media_title?: string;
  /** "text", "img", "pdf", "audio", or "video" from other clients. */
  message_type?: string;
  read?: number;
  thread_id?: string | number;
  user_id?: string | number;
  user_image?: string | null;
  user_name?: string | null;
  /** The key of the quoted message. */
  repliedTo?: string | null;
  /** A voice note's length: "MM:SS:hh". */
  recordTime?: string;
  /** The picture of a film. */
  thumbnail?: string;
}

/** A message as the app holds it, with its key in the thread. */
export type KeyedMessage = ChatMessage & { key: string };

/** Which of the conversations are wanted. */
export interface ChatFilter {
  starred: boolean;
  unread: boolean;
  sortByUserUpdatedAt: boolean;
}

export interface ChatThreadCreate {
  sender_id: string;
  receiver_id: string;
  created_at: string;
  updated_at: string;
}
