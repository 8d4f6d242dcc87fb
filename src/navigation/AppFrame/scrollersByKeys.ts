/** Whether the Tab key stops somewhere in it by itself. */
const holdsStop = (area: Element) =>
  [...area.querySelectorAll<HTMLElement>('a, button, input, textarea, [tabindex]')].some(
    (control) => control.tabIndex >= 0 && !control.matches(':disabled, [inert] *'),
  );

/** Less than a line is nothing to scroll to. */
const LINE = 12;

const scrolls = (area: Element) => {
  const below = area.scrollHeight - area.clientHeight > LINE;
  const beside = area.scrollWidth - area.clientWidth > LINE;
  if (!below && !beside) return false;
  const { overflowX, overflowY } = getComputedStyle(area);
  const moves = ['auto', 'scroll'];
  return (below && moves.includes(overflowY)) || (beside && moves.includes(overflowX));
};

/**
 * Lets the Tab key stop at what scrolls and holds no control that would lead through it: the arrow keys then move
 * it. Nothing changes for people who tap. Returns what ends it.
 */
export function reachScrollersByKeys(): () => void {
  const reached = new WeakSet<Element>();
  const prepare = ({ key }: KeyboardEvent) => {
    if (key !== 'Tab') return;
    // One that stands in another comes first, and leads through both.
    for (const area of [...document.querySelectorAll('div')].reverse()) {
      if (area.hasAttribute('tabindex') && !reached.has(area)) continue;
      if (scrolls(area) && !holdsStop(area)) {
        reached.add(area);
        area.tabIndex = 0;
        area.dataset.scrolls = 'by keys';
      } else if (reached.delete(area)) {
        area.removeAttribute('tabindex');
      }
    }
  };
  document.addEventListener('keydown', prepare, true);
  return () => document.removeEventListener('keydown', prepare, true);
}
