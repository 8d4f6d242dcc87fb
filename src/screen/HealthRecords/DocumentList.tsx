import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { Icon } from '@/components/Icon';
import { LongList } from '@/components/LongList';
import { Spinner } from '@/components/Spinner';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { Loaded } from '@/components/useLoaded';
import { uploadTime } from '@/domain/healthDocuments';
import type { HealthDocument } from '@/services/records';

interface DocumentListProps {
  /** Nothing while none have come yet. */
  documents: readonly HealthDocument[] | undefined;
  load: Pick<Loaded<unknown>, 'failure' | 'reload'>;
  /** Who may only look gets no boxes to tick. */
  ticked?: readonly string[];
  onTick: (id: string) => void;
  onOpen: (document: HealthDocument) => void;
}

const ROW_HEIGHT = 92;

/** The documents of one tab, those that the participant may see. */
export function DocumentList({ documents, load, ticked, onTick, onOpen }: DocumentListProps) {
  if (!documents) {
    return (
      <View style={styles.middle}>
        {load.failure === undefined ? (
          <Spinner />
        ) : (
          <EmptyState
            text="Your records could not be loaded."
            action={{ label: 'Try again', onPress: () => load.reload() }}
          />
        )}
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
      rowHeight={ROW_HEIGHT}
      renderRow={(document) => {
        const { id = '', fileName = '', uploadedAt } = document;
        const isTicked = ticked?.includes(id);
        return (
          <View style={styles.row}>
            <View style={styles.card}>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`${fileName}, ${uploadTime(uploadedAt)}`}
                onPress={() => onOpen(document)}
                style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
              >
                <CustomText desc={fileName} p1 semibold numberOfLines={2} textColor={colorSchemes.black} />
                <CustomText desc={uploadTime(uploadedAt)} p3 regular textColor={colorSchemes.warmGrey} />
              </Pressable>
              {ticked && (
                <Pressable
                  accessibilityRole="checkbox"
                  accessibilityLabel={`Select ${fileName}`}
                  aria-checked={isTicked}
                  onPress={() => onTick(id)}
                  style={styles.box}
                >
                  <Icon
                    name={isTicked ? 'checkbox-marked' : 'checkbox-blank-outline'}
                    colour={colorSchemes.appThemeblue}
                  />
                </Pressable>
              )}
            </View>
          </View>
        );
      }}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1 },
  row: { height: ROW_HEIGHT, paddingHorizontal: 16, paddingTop: 12 },
  card: {
    flex: 1,
    flexDirection: 'row',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 3, paddingHorizontal: 16 },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  box: { width: 56, alignItems: 'center', justifyContent: 'center' },
});
