import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { isSamePerson } from '@/domain/chat/chatMessages';
import { onConnectivityChange } from '@/platform/connectivity';
import type { KeyedMessage } from '@/services/records';
import {
  isThreadId,
  lateMessages,
  listenToThread,
  onUnsentChange,
  unsentMessages,
  wakeDatabase,
} from '@/services/threads';

/** How long a thread may take before the page says that it can't be reached, in milliseconds. */
const PATIENCE = 5000;

interface Heard {
  thread?: string | number;
  messages?: KeyedMessage[];
  /** Nothing has come, or nothing will. */
  silent?: boolean;
}

/** A thread's messages, oldest first, now and after each change, with those that are still on their way. */
export function useThread(thread: string | number | undefined, onListening: () => void) {
  const [heard, setHeard] = useState<Heard>({});
  const [round, setRound] = useState(0);
  const unsent = useSyncExternalStore(onUnsentChange, unsentMessages);
  const late = useSyncExternalStore(onUnsentChange, lateMessages)[String(thread)];
  const listening = useEffectEvent(onListening);

  useEffect(() => {
    if (!isThreadId(thread)) return;
    const fallSilent = () =>
      setHeard((before) => (before.thread === thread && before.messages ? before : { thread, silent: true }));
    const patience = setTimeout(fallSilent, PATIENCE);
    const stop = listenToThread(String(thread), {
      onMessages: (messages) => {
        clearTimeout(patience);
        setHeard({ thread, messages });
      },
      onRefused: fallSilent,
    });
    listening();
    return () => {
      clearTimeout(patience);
      stop();
    };
  }, [thread, round]);

  const refresh = () => {
    void wakeDatabase().catch(() => undefined);
    setHeard((before) => ({ ...before, silent: false }));
    setRound((before) => before + 1);
  };
  const offline = useRef(false);
  const follow = useEffectEvent((connected: boolean) => {
    if (connected && offline.current) refresh();
    offline.current = !connected;
  });
  useEffect(() => onConnectivityChange((connected) => follow(connected)), []);

  const waiting = unsent.filter((one) => isSamePerson(one.thread, thread));
  const own = heard.thread === thread ? heard : {};
  const known = new Set(own.messages?.map(({ key }) => key));
  const alone = waiting.filter(({ key }) => !known.has(key)).map(({ key, message }) => ({ ...message, key }));
  const messages = own.messages || alone.length > 0 ? [...(own.messages ?? []), ...alone] : undefined;
  const newest = messages?.at(-1);
  const isOnItsWay = waiting.some(({ key }) => key === newest?.key);
  const arrived = newest?.key === late?.key ? late?.arrived : newest?.updated_at;

  return {
    messages,
    /** As the other one can have seen it: not before it arrived. */
    newest: newest && { ...newest, updated_at: isOnItsWay ? undefined : arrived },
    /** The keys of what has not arrived yet. */
    waiting: new Set(waiting.map(({ key }) => key)),
    /** Whether what the others have written is there. */
    loaded: own.messages !== undefined,
    failed: messages === undefined && (own.silent === true || !isThreadId(thread)),
    /** Connects and listens anew, as it does by itself when a lost connection is back. */
    refresh,
    /** Only listens anew. */
    listenAgain: () => setRound((before) => before + 1),
  };
}
