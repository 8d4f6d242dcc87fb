/** How well a value matches, the best first; -1 when it doesn't hold the text at all. */
function rank(value: string, text: string): number {
  const [plainValue, plainText] = [value.toLowerCase(), text.toLowerCase()];
  const matches = [
    value === text,
    plainValue === plainText,
    plainValue.startsWith(plainText),
    plainValue.includes(` ${plainText}`),
    plainValue.includes(plainText),
  ];
  return matches.indexOf(true);
}

/**
 * The items that hold the text in one of their values, the best match first. Equal matches go by the
 * place of the value among the item's, then by the alphabet. An empty text finds all that have a value.
 */
export function rankedSearch<Item>(items: readonly Item[], text: string, valuesOf: (item: Item) => readonly string[]) {
  const found = items.flatMap((item) => {
    const [best] = valuesOf(item)
      .map((value, place) => ({ item, value, place, rank: rank(value, text) }))
      .filter((match) => match.rank >= 0)
      .toSorted((one, other) => one.rank - other.rank || one.place - other.place);
    return best ? [best] : [];
  });
  return found
    .toSorted((one, other) => one.rank - other.rank || one.place - other.place || one.value.localeCompare(other.value))
    .map(({ item }) => item);
}
