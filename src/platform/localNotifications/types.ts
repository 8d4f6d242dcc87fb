export interface LocalNotification {
  id?: string;
  title?: string;
  body?: string;
  link?: string;
  /** Kept for the tap. */
  data?: Record<string, string>;
  channelId?: string;
  group?: string;
  colour?: string;
}

/** Notifications that the app itself puts on the phone's screen. */
export interface LocalNotifications {
  createChannel(channel: { id: string; name: string; importance: 'high' }): Promise<void>;
  display(notification: LocalNotification): Promise<void>;
  schedule(notification: LocalNotification, at: Date): Promise<string>;
  cancel(id: string): Promise<void>;
  /** Takes away all that are still shown, those of the push service too. */
  dismissAll(): Promise<void>;
  onPress(listener: (notification: LocalNotification) => void): () => void;
  onBackgroundPress(listener: (notification: LocalNotification) => void): () => void;
  /** The notification whose tap started the app, whoever sent it. */
  initialNotification(): Promise<LocalNotification | null>;
}
