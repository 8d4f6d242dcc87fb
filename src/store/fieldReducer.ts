import same from 'fast-deep-equal';

/** What changes the store. Most actions carry a `value`, a few a `payload`. */
export interface StoreAction {
  type: string;
  value?: unknown;
  payload?: unknown;
}

type Change<State> = (state: State, action: StoreAction) => State;

/** What each type of action does to a slice: the field that it sets, or a change of its own. */
type Changes<State> = Record<string, keyof State | Change<State>>;

interface SliceReducer<State, Table> {
  (state: State | undefined, action: StoreAction): State;
  changes: Table;
}

/** The values that a slice's actions carry, by type, where the action sets a field. */
export type FieldValues<Reducer> =
  Reducer extends SliceReducer<infer State, infer Table>
    ? {
        [Type in keyof Table as Table[Type] extends keyof State ? Type : never]: Table[Type] extends keyof State
          ? State[Table[Type]]
          : never;
      }
    : never;

/**
 * The reducer of a slice whose actions mostly set one field each. A value that stays the same, as most
 * replies do, leaves the slice alone: nothing is drawn or written anew.
 */
export function fieldReducer<State extends object, const Table extends Changes<State>>(
  initial: State,
  changes: Table,
): SliceReducer<State, Table> {
  const known = new Map<string, keyof State | Change<State>>(Object.entries(changes));
  const reduce = (state: State = initial, action: StoreAction): State => {
    const change = known.get(action.type);
    if (change === undefined) return state;
    if (typeof change === 'function') return change(state, action);
    return same(state[change], action.value) ? state : { ...state, [change]: action.value };
  };
  return Object.assign(reduce, { changes });
}

/** Adds the action's value to the end of a list; a missing list counts as empty. */
export function append<State extends object>(field: keyof State): Change<State> {
  return (state, { value }) => ({ ...state, [field]: [...((state[field] as unknown[] | undefined) ?? []), value] });
}

/** Removes every entry of a list that has the name of the action's value. */
export function removeNamed<State extends object>(field: keyof State): Change<State> {
  return (state, { value }) => {
    const entries = (state[field] as { name?: unknown }[] | undefined) ?? [];
    const { name } = value as { name?: unknown };
    return { ...state, [field]: entries.filter((entry) => entry.name !== name) };
  };
}
