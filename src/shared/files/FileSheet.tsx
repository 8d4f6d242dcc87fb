/*
 * Shows a bottom sheet with a button for each source offered and leaves the picking itself to
 * useFileSources, which gives back one handler per source. A chosen file goes to the owner through
 * onChosen, together with the source it came from.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import type { ChosenFile, PictureWish } from '@/platform/fileChoice';
import { useFileSources } from './useFileSources';
import type { FileSource } from './useFileSources';

/**
 * Labels are replaced one by one: with { pdf: 'Choose report' } the camera and the gallery keep
 * these.
 */
const usual = { camera: 'Open camera', gallery: 'Choose from Gallery', pdf: 'Choose PDF' } as const;
const icons = { camera: 'camera', gallery: 'image-outline', pdf: 'file-document-outline' } as const;

interface FileSheetProps {
  visible: boolean;
  title?: string;
  /**
   * The buttons follow this order. A source is also its button's key, so it may stand here only
   * once.
   */
  sources?: readonly FileSource[];
  labels?: Partial<Record<FileSource, string>>;
  /** How large pictures from the gallery may be. */
  picture?: PictureWish;
  /**
   * Doesn't mean that nothing will be chosen: it also runs for the camera, so don't drop here what
   * onChosen needs.
   */
  onClose: () => void;
  onChosen: (file: ChosenFile, source: FileSource) => void;
  /** Further controls below the sources. */
  children?: ReactNode;
}

/** Asks where a file shall come from. It closes for the camera; otherwise whoever opened it closes it. */
export function FileSheet({
  visible,
  title = 'Choose your file',
  sources = ['camera', 'gallery', 'pdf'],
  labels,
  picture,
  onClose,
  onChosen,
  children,
}: FileSheetProps) {
  const open = useFileSources({ onChosen, onCamera: onClose, picture });
  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <View style={styles.sheet}>
        <CustomText accessibilityRole="header" desc={title} h4 bold center textColor={colorSchemes.black} />
        {sources.map((source) => (
          <Button
            key={source}
            label={labels?.[source] ?? usual[source]}
            icon={icons[source]}
            kind="outlined"
            colour={colorSchemes.appThemeblue}
            onPress={open[source]}
          />
        ))}
        {children}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 14, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 28 } });
