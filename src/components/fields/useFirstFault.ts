import { useState } from 'react';

/** Something that keeps a form from being sent, and the field at which it is told. */
export type FormFault<Field extends string> = [field: Field, text: string];

/** Keeps the first fault that the newest try to send a form has found. */
export function useFirstFault<Field extends string>() {
  const [fault, setFault] = useState<FormFault<Field>>();
  const errorOf = (field: Field) => (fault?.[0] === field ? fault[1] : undefined);
  return [errorOf, setFault] as const;
}
