/** How well a value matches, the best first; -1 when it doesn't hold the text at all. */
function rank(value: string, text: string, plainText: string): number {
  const plainValue = value.toLowerCase();
  // Most values of a long list end here.
  if (!plainValue.includes(plainText)) return -1;
  if (value === text) return 0;
  if (plainValue === plainText) return 1;
  if (plainValue.startsWith(plainText)) return 2;
  return plainValue.includes(` ${plainText}`) ? 3 : 4;
}

/** By the phone's own alphabet. */
const { compare } = new Intl.Collator();

/**
 * The items that hold the text in one of their values, the best match first. Equal matches go by the
 * place of the value among the item's, then by the alphabet. An empty text finds all that have a value.
 */
export function rankedSearch<Item>(items: readonly Item[], text: string, valuesOf: (item: Item) => readonly string[]) {
  const plainText = text.toLowerCase();
  const found = items.flatMap((item) => {
    let best: { item: Item; value: string; place: number; rank: number } | undefined;
    valuesOf(item).forEach((value, place) => {
      const found = rank(value, text, plainText);
      if (found >= 0 && (!best || found < best.rank)) best = { item, value, place, rank: found };
    });
    return best ? [best] : [];
  });
  return found
    .toSorted((one, other) => one.rank - other.rank || one.place - other.place || compare(one.value, other.value))
    .map(({ item }) => item);
}
