/** What the open field holds: a text, or the ticked entries. */
export type Pending = string | readonly string[];

export const NO_ANSWER = 'Please provide your answer';

export interface TalkQuestion<Key extends string, Answers> {
  key: Key;
  /** How far its first answer moves the ring, in percent. */
  step: number;
  /** What its field holds when the question comes up, for the first time or again. */
  opensWith: (answers: Answers) => Pending;
  take: (answers: Answers, pending: Pending) => Answers;
  /** Why an answer can't be taken. */
  refusal?: (pending: Pending) => string | undefined;
  /** Questions that not everybody gets. */
  isAsked?: (answers: Answers) => boolean;
  /** Needs an answer even when everything was answered before. */
  obligatory?: boolean;
  /** What follows whenever it is answered, also when it was opened again. */
  leadsTo?: Key;
  /** Its first answer begins this question anew if it was interrupted. */
  restarts?: Key;
}

/** A talk in which one question follows the other, and earlier answers can be changed. */
export interface Talk<Key extends string, Answers> {
  answers: Answers;
  /** Answered by a tap; each moves the ring once. */
  answered: readonly Key[];
  open?: Key;
  pending: Pending;
  /** Every question has had an answer. */
  completed: boolean;
  /** An earlier answer is open again. */
  editing: boolean;
  /** Hidden from the pencil's tap to the next tap on the ring. */
  pencilsHidden: boolean;
  /** What the newest edit has interrupted. */
  was: { open?: Key; pending: Pending };
}

interface Tapped<Key extends string, Answers> {
  talk: Talk<Key, Answers>;
  /** How far the ring moves. */
  progress: number;
  message?: string;
  /** The person is through with the step. */
  finished?: boolean;
}

type Questions<Key extends string, Answers> = readonly TalkQuestion<Key, Answers>[];

/** A talk in which everything is told already. */
export const completeTalk = <Key extends string, Answers>(
  answers: Answers,
  answered: readonly Key[],
): Talk<Key, Answers> => ({
  answers,
  answered,
  pending: '',
  completed: true,
  editing: false,
  pencilsHidden: false,
  was: { pending: '' },
});

/** A talk that starts at the given question, else at the first one without an answer. */
export function beginTalk<Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  answers: Answers,
  answered: readonly Key[] = [],
  start?: Key,
): Talk<Key, Answers> {
  const isStart = ({ key }: TalkQuestion<Key, Answers>) => (start ? key === start : !answered.includes(key));
  return goTo(completeTalk(answers, answered), questions.find(isStart));
}

/** Goes on with a talk that was left. Where the open question was answered elsewhere meanwhile, the next one opens. */
export const goOn = <Key extends string, Answers>(questions: Questions<Key, Answers>, left: Talk<Key, Answers>) =>
  left.open && left.answered.includes(left.open) ? beginTalk(questions, left.answers, left.answered) : left;

/** How full the answers that were tapped make the ring, in percent. */
export const percentAnswered = <Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  { answered }: Talk<Key, Answers>,
) => questions.reduce((percent, { key, step }) => (answered.includes(key) ? percent + step : percent), 0);

function goTo<Key extends string, Answers>(
  talk: Talk<Key, Answers>,
  next: TalkQuestion<Key, Answers> | undefined,
): Talk<Key, Answers> {
  if (!next) return { ...talk, open: undefined, pending: '', completed: true };
  return { ...talk, open: next.key, pending: next.opensWith(talk.answers), completed: false };
}

/** The question that follows one, in their order. */
function following<Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  { answers, answered }: Talk<Key, Answers>,
  { key, leadsTo }: TalkQuestion<Key, Answers>,
) {
  const rest = questions.slice(questions.findIndex((one) => one.key === key) + 1);
  return rest.find((one) => (one.isAsked?.(answers) ?? true) && (one.key === leadsTo || !answered.includes(one.key)));
}

/** A tap on the ring: takes the open answer, or ends the step once everything is told. */
export function tapRing<Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  before: Talk<Key, Answers>,
): Tapped<Key, Answers> {
  const { open, pending, completed, was } = before;
  const question = questions.find(({ key }) => key === open);
  if (pending.length === 0) {
    if (!completed || question?.obligatory) return { talk: before, progress: 0, message: NO_ANSWER };
    const talk = { ...before, open: undefined, editing: false, pencilsHidden: false };
    return { talk, progress: 0, finished: true };
  }
  if (!question) return { talk: before, progress: 0 };

  const message = question.refusal?.(pending);
  if (message) return { talk: { ...before, pencilsHidden: false }, progress: 0, message };

  const isFirst = !before.answered.includes(question.key);
  const talk: Talk<Key, Answers> = {
    ...before,
    answers: question.take(before.answers, pending),
    answered: isFirst ? [...before.answered, question.key] : before.answered,
    editing: false,
    pencilsHidden: false,
  };
  const progress = isFirst ? question.step : 0;
  if (!before.editing || question.leadsTo) return { talk: goTo(talk, following(questions, talk, question)), progress };
  if (completed) return { talk: { ...talk, open: undefined, pending: '' }, progress };
  const interrupted = questions.find(({ key }) => key === was.open);
  if (isFirst && interrupted && interrupted.key === question.restarts)
    return { talk: goTo(talk, interrupted), progress };
  return { talk: { ...talk, ...was }, progress };
}

/** Opens an answer again. What an edit has interrupted stays as it was until the edit ends. */
export function reopen<Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  talk: Talk<Key, Answers>,
  key: Key,
): Talk<Key, Answers> {
  const pending = questions.find((question) => question.key === key)?.opensWith(talk.answers) ?? '';
  const was = talk.editing ? talk.was : { open: talk.open, pending: talk.pending };
  return { ...talk, open: key, pending, editing: true, pencilsHidden: true, was };
}

/** Whether an answer can't be opened now: another one still has to be taken. */
export const isLocked = <Key extends string, Answers>(talk: Talk<Key, Answers>, key: Key) =>
  talk.editing && !talk.completed && talk.open !== key;

/** Goes on when the open question has turned out to be needless. */
export function skipNeedless<Key extends string, Answers>(
  questions: Questions<Key, Answers>,
  talk: Talk<Key, Answers>,
): Talk<Key, Answers> {
  const open = questions.find(({ key }) => key === talk.open);
  if (!open || (open.isAsked?.(talk.answers) ?? true)) return talk;
  return { ...goTo(talk, following(questions, talk, open)), editing: false, pencilsHidden: false };
}
