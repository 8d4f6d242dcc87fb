import { useState } from 'react';

/** Texts that wait to be sent, by who writes them and the thread. */
const begun = new Map<string, string>();

/** What is being written in a thread. It is there again when one comes back, as after a tapped message, until the app is closed. */
export function useBegunText(writer: string | undefined, thread: string | number | undefined) {
  const place = `${writer}/${thread}`;
  const [text, setText] = useState(() => begun.get(place) ?? '');
  const write = (next: string | ((now: string) => string)) => {
    const written = typeof next === 'string' ? next : next(begun.get(place) ?? '');
    if (written === '') begun.delete(place);
    else begun.set(place, written);
    setText(written);
  };
  return [text, write] as const;
}
