/** What only scrolls is none of them. */
export const CONTROLS = 'a, button, input, textarea, [tabindex="0"]:not([data-scrolls])';

const TEXT = '[dir="auto"]';
const isTitle = (text: Element) => text.role === 'heading';
const isPlainText = (part: Element) => part.matches(TEXT) && !part.closest(CONTROLS) && !isTitle(part);

let ids = 0;

function point(layer: Element, attribute: string, texts: readonly Element[]) {
  for (const text of texts) text.id ||= `said-${++ids}`;
  layer.setAttribute(attribute, texts.map(({ id }) => id).join(' '));
}

function describe(layer: Element) {
  const parts = [...layer.querySelectorAll(`${TEXT}, ${CONTROLS}`)];
  const title = parts.find(isTitle) ?? parts.find(isPlainText) ?? parts.find((part) => part.matches(TEXT));
  const after = title ? parts.slice(parts.indexOf(title) + 1) : [];
  const end = after.findIndex((part) => !isPlainText(part));
  // Where there is no text yet, or never, the picture or the spinner has a name.
  const name = title ?? layer.querySelector(`[aria-label]:not(${CONTROLS})`);
  point(layer, 'aria-labelledby', name ? [name] : []);
  point(layer, 'aria-describedby', end < 0 ? after : after.slice(0, end));
}

/**
 * A layer's title is its name, or else its first text or picture; what stands between that and the next title or control
 * describes it. So a screen reader says what has opened, whoever has made it. Returns what ends it.
 */
export function keepDescribed(layer: Element): () => void {
  describe(layer);
  const watch = new MutationObserver(() => describe(layer));
  watch.observe(layer, { childList: true, subtree: true });
  return () => watch.disconnect();
}
