export interface BroadcastPlan {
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
}

/** A coach's list of participants. */
export interface BroadcastList {
  id?: string;
  title?: string;
  createdAt?: string | number;
  navigatorId?: string;
  broadcastUsersList?: BroadcastRecipient[];
}

export interface BroadcastMessageRequest {
  /** The list's id. */
  id: string;
  message: string;
  attachmentURL: string;
  attachmentType: 'img' | 'pdf' | '';
  navigatorId: string;
  title: string;
}
