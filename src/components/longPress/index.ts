import type { LongPress } from './types';

const HELD_MILLISECONDS = 500;
const STILL = 10;

let press: { down: Event; ended: AbortController } | undefined;

/** The click that ends a long press is no tap. */
function swallowClick() {
  const next = new AbortController();
  const once = { signal: next.signal, capture: true };
  window.addEventListener('pointerdown', () => next.abort(), once);
  window.addEventListener(
    'click',
    (event) => {
      next.abort();
      event.preventDefault();
      event.stopPropagation();
    },
    once,
  );
}

function follow(down: PointerEvent, onLongPress: () => void) {
  press?.ended.abort();
  const ended = new AbortController();
  const { signal } = ended;
  press = { down, ended };
  const moved = ({ clientX, clientY }: PointerEvent) => Math.hypot(clientX - down.clientX, clientY - down.clientY);
  window.addEventListener('pointermove', (event) => moved(event) > STILL && ended.abort(), { signal });
  window.addEventListener('pointercancel', () => ended.abort(), { signal });
  window.addEventListener(
    'pointerup',
    ({ timeStamp }) => {
      ended.abort();
      if (timeStamp - down.timeStamp < HELD_MILLISECONDS) return;
      swallowClick();
      onLongPress();
    },
    { signal },
  );
}

/**
 * A browser's texts know no long press. It counts once the finger lets go, since a page may copy or
 * share only then.
 */
export const longPress: LongPress = (onLongPress) => ({
  onPointerDown: ({ nativeEvent }: { nativeEvent: PointerEvent }) => {
    // Of texts within texts the innermost is meant, and hears of it first.
    if (nativeEvent !== press?.down && nativeEvent.button === 0) follow(nativeEvent, onLongPress);
  },
  onContextMenu: (event: { nativeEvent: PointerEvent; preventDefault: () => void }) => {
    if (event.nativeEvent.pointerType === 'touch') event.preventDefault();
  },
});
