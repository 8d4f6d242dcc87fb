/** What a text needs to hear of a long press. */
export type LongPress = (onLongPress: () => void) => object;
