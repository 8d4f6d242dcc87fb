import type { ReactElement, Ref } from 'react';
import { FlatList } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { EmptyState } from '../EmptyState';
import { showFound } from '../keyboard/fieldInView';

interface LongListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  renderRow: (item: Item, index: number) => ReactElement;
  /** Where every row has the same height, the list can jump anywhere at once. */
  rowHeight?: number;
  /** How many rows the first look needs; high ones need few. */
  firstRows?: number;
  /** Scrolls along above the rows. */
  header?: ReactElement;
  footer?: ReactElement;
  /** Stands in place of the rows when there are none. */
  empty?: string;
  onScroll?: () => void;
  /** Lets the list be pulled down to load it anew. */
  onRefresh?: () => void;
  refreshing?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<FlatList<Item>>;
}

/** A list that may hold thousands of rows: only those near the window are drawn. */
export function LongList<Item>({
  items,
  keyOf,
  renderRow,
  rowHeight,
  firstRows = 15,
  header,
  footer,
  empty,
  ...list
}: LongListProps<Item>) {
  return (
    <FlatList
      {...list}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => renderRow(item, index)}
      getItemLayout={
        // The place of a row also counts what stands above the rows.
        rowHeight !== undefined && !header
          ? (_, index) => ({ index, length: rowHeight, offset: rowHeight * index })
          : undefined
      }
      initialNumToRender={firstRows}
      windowSize={7}
      // Few rows at a time leave room for the frames of a moving list.
      maxToRenderPerBatch={rowHeight === undefined ? undefined : 4}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={showFound}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty === undefined ? undefined : <EmptyState text={empty} />}
    />
  );
}
