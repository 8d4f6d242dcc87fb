import { useEffect, useState } from 'react';
import type { TalkQuestion, Talk } from '@/domain/questionnaire/talk';
import { isLocked, reopen, tapRing } from '@/domain/questionnaire/talk';
import { captureEverywhere } from '@/services/captureEverywhere';
import { store, useAppDispatch } from '@/store';
import { increaseProgress } from '@/store/actions';
import type { StoreAction } from '@/store/fieldReducer';

/** Counts a visit of a step. */
export function useLanding(step: 1 | 2 | 3) {
  useEffect(() => captureEverywhere(`Step_${step}_Landed`, store.getState().auth.user), [step]);
}

/** The talk of a step as its page shows it, moved on by the ring and the pencils. */
export function useTalk<Key extends string, Answers>(
  questions: readonly TalkQuestion<Key, Answers>[],
  begin: () => Talk<Key, Answers>,
  /** Lets the phone keep the talk until it is finished. */
  keep: (talk: Talk<Key, Answers> | null) => (dispatch: (action: StoreAction) => unknown) => void,
  onFinished: (talk: Talk<Key, Answers>) => void,
) {
  const dispatch = useAppDispatch();
  const [talk, setTalk] = useState(begin);
  const [message, setMessage] = useState<string>();

  const tap = (before = talk) => {
    const tapped = tapRing(questions, before);
    setTalk(tapped.talk);
    setMessage(tapped.message);
    if (!tapped.message) dispatch(keep(tapped.finished ? null : tapped.talk));
    if (tapped.progress) void dispatch(increaseProgress(tapped.progress));
    if (tapped.finished) onFinished(tapped.talk);
  };

  return {
    talk,
    setTalk,
    tap,
    /** What the open field holds. A wheel that comes to rest late has no say in the next question. */
    put: (pending: Talk<Key, Answers>['pending']) =>
      setTalk((now) => (now.open === talk.open ? { ...now, pending } : now)),
    /** The pencil of an answer. */
    pencil: (key: Key) => ({
      onChange: talk.pencilsHidden ? undefined : () => setTalk((now) => reopen(questions, now, key)),
      disabled: isLocked(talk, key),
    }),
    message: { message, onMessageRead: () => setMessage(undefined) },
  };
}
