import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import type { Loaded } from '@/components/useLoaded';
import type { HealthRecord } from '@/services/records';
import { DocumentRow, DOCUMENT_ROW_HEIGHT } from './DocumentRow';

interface DocumentListProps {
  /** Nothing while none have come yet. */
  documents: readonly HealthRecord[] | undefined;
  load: Omit<Loaded<unknown>, 'change'>;
  /** Who may only look gets no boxes to tick. */
  ticked?: readonly string[];
  onTick: (id: string, wasTicked: boolean) => void;
  onOpen: (document: HealthRecord) => void;
}

/** The documents of one tab, those that the participant may see. */
export function DocumentList({ documents, load, ticked, onTick, onOpen }: DocumentListProps) {
  if (!documents) {
    return (
      <View style={styles.middle}>
        <LoadNotice load={{ ...load, value: documents }} failure="Your records couldn't be loaded." />
      </View>
    );
  }
  const shown = documents.filter(({ userAccess }) => userAccess === true);
  if (shown.length === 0) {
    return (
      <View style={styles.middle}>
        <EmptyState text="No Records" />
      </View>
    );
  }
  return (
    <LongList
      items={shown}
      keyOf={({ id, path }) => id ?? path ?? ''}
      rowHeight={DOCUMENT_ROW_HEIGHT}
      renderRow={(document) => (
        <DocumentRow document={document} ticked={ticked?.includes(document.id ?? '')} onTick={onTick} onOpen={onOpen} />
      )}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1 },
});
