export interface BroadcastPlanOption {
  planId?: string;
  planName?: string;
}

/** One participant in a coach's list. */
export interface BroadcastRecipient {
  userId?: string;
  userName?: string;
  planId?: string;
  profilePicture?: string | null;
  subscribedPlan?: string | null;
  /** Set by older apps, and never read. */
  selected?: boolean;
}

/** A coach's list of participants. */
export interface SavedBroadcastList {
  id?: string;
  title?: string;
  createdAt?: string | number;
  navigatorId?: string;
  broadcastUsersList?: BroadcastRecipient[];
}

/** A list and how many people are on it. */
export interface BroadcastListEntry<List = SavedBroadcastList> {
  broadcastDTOList?: List | null;
  count?: number;
}

/** A message as it went out. */
export type SentBroadcast = Pick<SavedBroadcastList, 'title' | 'createdAt'> & {
  message?: string | null;
  attachmentType?: string | null;
  attachmentURL?: string | null;
};

export interface BroadcastMessageRequest {
  /** The list's id. */
  id: string;
  message: string;
  attachmentURL: string;
  attachmentType: 'img' | 'pdf' | '';
  navigatorId: string;
  title: string;
}
