import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutRectangle } from 'react-native';
import { ListRow } from './ListRow';
import { colorSchemes } from '../theme';

interface FoldingEntry {
  key: string;
  title: string;
  left?: ReactNode;
  /** A small control that stands in the row while it is open. */
  control?: ReactNode;
  /** A tap does this in place of folding out. */
  onPress?: () => void;
  content: ReactNode;
}

interface FoldingListProps {
  entries: readonly FoldingEntry[];
  /** The keys of those that are open before the first tap. */
  openAtFirst?: readonly string[];
  /** Told where an open row ends, each time that changes. */
  onOpened?: (place: LayoutRectangle) => void;
  /** Draws the titles as headings. */
  underlined?: boolean;
}

/** Rows that fold out what belongs to them. A tap on one closes the others. */
export function FoldingList({ entries, openAtFirst = [], onOpened, underlined }: FoldingListProps) {
  const [open, setOpen] = useState(openAtFirst);
  return entries.map(({ key, title, left, control, onPress, content }) => {
    const expanded = open.includes(key);
    return (
      <View
        key={key}
        onLayout={onOpened && (({ nativeEvent }) => expanded && onOpened(nativeEvent.layout))}
        style={expanded && styles.open}
      >
        <ListRow
          title={title}
          underlined={underlined}
          left={left}
          expanded={expanded}
          onPress={onPress ?? (() => setOpen(expanded ? [] : [key]))}
        />
        {expanded && control !== undefined && <View style={styles.control}>{control}</View>}
        {expanded && content}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  open: { backgroundColor: colorSchemes.excerciseGrey2 },
  control: { position: 'absolute', top: 0, right: 48, height: 60, justifyContent: 'center' },
});
