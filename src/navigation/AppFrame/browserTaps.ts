import { watchQuickPairs } from './quickPair';

const CONTROLS = 'a, button, input, textarea, [tabindex]';

const controlAt = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest(CONTROLS) ?? target) : undefined;

/** What the page would learn of a press, in this order. */
const stages = ['touchstart', 'touchmove', 'touchend', 'mousedown', 'mouseup', 'click'] as const;

/**
 * Keeps the second tap of a quick pair from what has come to stand under the finger. A browser also sends
 * a finger's click after the touch, to whatever stands there by then: a tap that closes something must not
 * press what lies beneath. Returns what ends it.
 */
export function ignoreSecondTaps(): () => void {
  const hitsNewcomer = watchQuickPairs();
  let pressed: unknown;
  let ignored = false;
  const begin = ({ isPrimary, timeStamp, clientX, clientY, target }: PointerEvent) => {
    if (!isPrimary) return;
    const control = controlAt(target);
    pressed = control;
    const means = control?.matches(CONTROLS) ? control : undefined;
    ignored = hitsNewcomer({ milliseconds: timeStamp, x: clientX, y: clientY, control: means, step: means?.id });
  };
  const hold = (event: UIEvent) => {
    const isMouse = event instanceof MouseEvent;
    // Keys and screen readers press without a finger.
    if (isMouse && event.detail === 0) return;
    const isBeneath = ['mousedown', 'click'].includes(event.type) && controlAt(event.target) !== pressed;
    if (!ignored && !isBeneath) return;
    event.stopImmediatePropagation();
    if (isMouse) event.preventDefault();
  };
  const ended = new AbortController();
  const options = { capture: true, signal: ended.signal };
  window.addEventListener('pointerdown', begin, options);
  for (const stage of stages) window.addEventListener(stage, hold, options);
  return () => ended.abort();
}
