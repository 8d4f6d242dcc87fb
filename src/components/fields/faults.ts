import { createContext, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** What a form's parts know of each other. The very first page has buttons too, so this stays small. */
export interface Form {
  /** Where its fields say what is wrong with them. */
  faults: Set<View>;
  scroller: ScrollView | null;
  /** Stands where the scrolled content begins. */
  start: View | null;
  leadToFault: () => void;
  /** For a field that is still being fetched. Returns what tells that it is there. */
  awaitField: () => () => void;
  /** Until then the form can't be checked, where a field has been fetched later. */
  fieldsAreThere?: Promise<unknown>;
}

export const FormContext = createContext<Form | undefined>(undefined);

/** Ties a field to the text below it that says what is wrong. */
export const toldFault = (text: string | undefined, id: string) => ({
  ...(text ? { 'aria-invalid': true, 'aria-describedby': id } : undefined),
  accessibilityHint: text,
});

/** For the place at which a field says what is wrong. */
export function useFaultPlace(text: string | undefined) {
  const form = useContext(FormContext);
  const place = useRef<View>(null);
  const isWrong = Boolean(text);
  useEffect(() => {
    const view = place.current;
    if (!form || !view || !isWrong) return;
    form.faults.add(view);
    return () => void form.faults.delete(view);
  }, [form, isWrong]);
  return place;
}

/** For a control that sends the form around it: leads to the first field that needs something, if one does. */
export const useLeadToFault = () => useContext(FormContext)?.leadToFault;

/** The work of a control that sends the form around it, begun once all fields have said what they hold. */
export function useWithAllFields(work: () => unknown) {
  const form = useContext(FormContext);
  const newest = useRef(work);
  useLayoutEffect(() => {
    newest.current = work;
  });
  return () => (form?.fieldsAreThere ? form.fieldsAreThere.then(() => newest.current()) : work());
}
