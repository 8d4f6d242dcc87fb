import type { GestureResponderEvent } from 'react-native';
import { hitsNewcomer } from './quickPair';
import type { Press } from './quickPair';

/** A view on the phone's screen. */
interface Drawn {
  parentElement: Drawn | null;
  id: string;
  /** How the framework keeps it. Nothing else tells whether a view takes touches. */
  __internalInstanceHandle?: { memoizedProps: { onStartShouldSetResponder?: unknown } | null };
}

function controlAt(target: unknown): Drawn | null {
  let view = target as Drawn | null;
  while (view && !view.__internalInstanceHandle?.memoizedProps?.onStartShouldSetResponder) view = view.parentElement;
  return view;
}

let last: Press | undefined;

/** Whether the root view takes a touch, so that the second tap of a quick pair doesn't reach what is new under the finger. */
export function takesSecondTap({ target, nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, pageX, pageY, touches } = nativeEvent;
  if (touches.length > 1) return false;
  const control = controlAt(target);
  const press = { milliseconds: timestamp, x: pageX, y: pageY, control, step: control?.id };
  const isSecond = hitsNewcomer(press, last);
  last = press;
  return isSecond;
}
