import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import { uploadTime } from '@/domain/files/healthDocuments';
import type { HealthRecord } from '@/services/records';

export const DOCUMENT_ROW_HEIGHT = 92;

interface DocumentRowProps {
  document: HealthRecord;
  /** Without it there is no box to tick. */
  ticked?: boolean;
  onTick: (id: string, wasTicked: boolean) => void;
  onOpen: (document: HealthRecord) => void;
}

/** One document of a long list: a tick draws its own row anew and no other. */
export const DocumentRow = memo(function DocumentRow({ document, ticked, onTick, onOpen }: DocumentRowProps) {
  const { id = '', fileName = '', uploadedAt } = document;
  const time = uploadTime(uploadedAt);
  return (
    <View style={styles.row}>
      <View style={styles.card}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${fileName}, ${time}`}
          onPress={() => onOpen(document)}
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
        >
          <CustomText desc={fileName} p1 semibold numberOfLines={2} textColor={colorSchemes.black} />
          <CustomText desc={time} p3 regular textColor={colorSchemes.brownishGrey} />
        </Pressable>
        {ticked !== undefined && (
          <Pressable
            accessibilityRole="checkbox"
            accessibilityLabel={`Select ${fileName}`}
            aria-checked={ticked}
            onPress={() => onTick(id, ticked)}
            style={styles.box}
          >
            <Icon name={ticked ? 'checkbox-marked' : 'checkbox-blank-outline'} colour={colorSchemes.appThemeblue} />
          </Pressable>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: DOCUMENT_ROW_HEIGHT, paddingHorizontal: 16, paddingTop: 12 },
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
