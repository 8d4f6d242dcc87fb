import { useState } from 'react';
import { changesOnto } from '@/domain/basics/changesOnto';

/**
 * For a form that sends a whole record or list. It hands back what to save: what was changed on the form, put onto
 * what is there by now, which the form asks for with `soon` just before. Where that can't be had, the form as it stands.
 */
export function useOwnChanges<Form extends object>(
  form: Form,
  onto: (now: Form, opened: Form, form: Form) => Form = changesOnto,
) {
  /** As it was opened, and as it was sent since: what seemed in vain may have been saved, and can be taken back. */
  const [held, setHeld] = useState([form]);
  return (now: Form | undefined): Form => {
    setHeld([...held, form]);
    return now ? held.reduce((there, before) => onto(there, before, form), now) : form;
  };
}
