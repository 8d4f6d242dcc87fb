import { useState } from 'react';
import { changesOnto } from '@/domain/basics/changesOnto';

/**
 * For a form that sends a whole record or list. It hands back what to save: what was changed on the form, put onto
 * what is there by now, which the form asks for with `soon` just before. Where that can't be had, the form as it stands.
 */
export function useOwnChanges<Form extends object>(
  form: Form,
  onto: (now: Form, before: readonly Form[], form: Form) => Form = changesOnto,
) {
  const [before, setBefore] = useState([form]);
  return (now: Form | undefined): Form => {
    setBefore([...before, form]);
    return now ? onto(now, before, form) : form;
  };
}
