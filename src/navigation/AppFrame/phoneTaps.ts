import type { GestureResponderEvent } from 'react-native';
import { watchQuickPairs } from './quickPair';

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

const hitsNewcomer = watchQuickPairs();

/** Whether the root view takes a touch, so that the next one of quick taps doesn't reach what is new under the finger. */
export function takesSecondTap({ target, nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, pageX, pageY, touches } = nativeEvent;
  if (touches.length > 1) return false;
  const control = controlAt(target);
  return hitsNewcomer({ milliseconds: timestamp, x: pageX, y: pageY, control, step: control?.id });
}
