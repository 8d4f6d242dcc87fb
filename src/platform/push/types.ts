export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string; link?: string };
  data?: Record<string, string>;
}

type Listener<Value> = (listener: (value: Value) => void) => () => void;

/** Messages that the maker sends to this phone. */
export interface Push {
  /** Names this phone to the push service; empty when it can't. */
  token(): Promise<string>;
  onTokenRefresh: Listener<string>;
  /** Ends the present token: what is still sent to it reaches nobody. The next question for a token brings a new one. */
  endToken(): Promise<void>;
  /** Messages that arrive while the app is in front. */
  onMessage: Listener<PushMessage>;
  /** A tapped message brought the app to the front. */
  onOpened: Listener<PushMessage>;
  /** The message, or notification of the app's own, whose tap started the app. */
  initialMessage(): Promise<PushMessage | null>;
  setBackgroundHandler(handler: (message: PushMessage) => void): void;
}
