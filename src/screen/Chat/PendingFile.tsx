/*
 * Previews the chosen file where the text field would be, with a button in the corner to remove
 * it. It keeps no state of its own: Chat holds the file and clears it through onDelete.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { ChosenFile } from '@/platform/fileChoice';
import { PdfView } from '@/shared/files/PdfView';

/** The photo or document that the next tap on "Send" sends. */
export function PendingFile({ file: { uri, type, name }, onDelete }: { file: ChosenFile; onDelete: () => void }) {
  // Only the exact type "application/pdf" goes to the document viewer; whatever else was chosen is
  // drawn as an image.
  return (
    <View style={styles.box}>
      {type === 'application/pdf' ? (
        <PdfView uri={uri} preview />
      ) : (
        <Image source={{ uri }} accessibilityLabel={name} resizeMode="cover" style={styles.photo} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Remove this file"
        onPress={onDelete}
        style={styles.delete}
      >
        <View style={styles.circle}>
          <Icon name="delete-outline" size={20} colour={colorSchemes.white} />
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The button can be touched on 48 by 48 though its circle measures 34, which leaves 7 on each
 * side. It lies over the preview and takes no room from it.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: 160,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colorSchemes.whiteFour,
  },
  photo: { flex: 1 },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.topaz,
  },
});
