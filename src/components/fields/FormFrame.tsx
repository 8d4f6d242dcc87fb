import { useContext, useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScrollViewProps } from 'react-native';
import { FormContext } from './faults';
import type { Form } from './faults';
import { showFound } from '../keyboard/fieldInView';

/** What stands above a fault's text: the field and its label. */
const FIELD = 110;

interface Frame {
  top: number;
  bottom: number;
}

const frameOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<Frame>((resolve) =>
    view.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height })),
  );

/** Moves to the first fault, unless its whole field is in view. */
async function showFirstFault({ faults, scroller, start }: Form) {
  const window = scroller?.getNativeScrollRef();
  if (!scroller || !window || !start || faults.size === 0) return;
  const [seen, content, ...found] = await Promise.all([window, start, ...faults].map(frameOf));
  const [first] = found.sort((one, other) => one.top - other.top);
  if (!seen || !content || !first) return;
  // Above a keyboard there may be less room than that: then what is wrong comes first.
  const top = Math.max(first.top - FIELD, first.bottom - (seen.bottom - seen.top));
  if (top < seen.top || first.bottom > seen.bottom) scroller.scrollTo({ y: Math.max(top - content.top, 0) });
}

/** Surrounds a form with its buttons: a button that sends it then leads to the first field that needs something. */
export function FormFrame({ children }: { children: ReactNode }) {
  const [tries, setTries] = useState(0);
  const [arrivals, setArrivals] = useState<readonly (() => void)[]>([]);
  const [form] = useState<Form>(() => ({
    faults: new Set(),
    scroller: null,
    start: null,
    leadToFault: () => setTries((count) => count + 1),
    awaitField() {
      let tell = () => {};
      this.fieldsAreThere = Promise.all([this.fieldsAreThere, new Promise<void>((resolve) => (tell = resolve))]);
      return () => setArrivals((before) => [...before, tell]);
    },
  }));
  // By then the fields have said what is wrong.
  useEffect(() => {
    if (tries > 0) void showFirstFault(form);
  }, [tries, form]);
  // By then the page has heard what the field holds.
  useEffect(() => arrivals.forEach((tell) => tell()), [arrivals]);
  return <FormContext value={form}>{children}</FormContext>;
}

/** The part of a form that scrolls. */
export function FormScroll({ children, ...scroll }: ScrollViewProps) {
  const form = useContext(FormContext);
  const scroller = useRef<ScrollView>(null);
  const start = useRef<View>(null);
  useEffect(() => {
    if (form) Object.assign(form, { scroller: scroller.current, start: start.current });
  }, [form]);
  return (
    <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" onContentSizeChange={showFound} {...scroll}>
      <View ref={start} style={styles.start} />
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
