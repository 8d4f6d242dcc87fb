import { useState } from 'react';

/** What keeps a form from being sent, by the field at which it is told. */
export type Faults<Field extends string> = Partial<Record<Field, string>>;

/**
 * Keeps what the newest try to send a form has found, beside what its fields held then. A fault is gone as soon
 * as its field holds something else; the next try tells whether that will do.
 */
export function useFaults<Field extends string>(held: Record<Field, unknown>) {
  const [found, setFound] = useState<{ held: Record<Field, unknown>; faults: Faults<Field> }>();
  const errorOf = (field: Field) => (found?.held[field] === held[field] ? found?.faults[field] : undefined);
  const setFaults = (faults: Faults<Field> = {}) => setFound({ held, faults });
  return [errorOf, setFaults] as const;
}
