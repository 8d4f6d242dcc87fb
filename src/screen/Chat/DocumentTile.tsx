/*
 * Draws a document of the thread as a tile that can be opened or shared. The address as it was
 * sent goes to the viewer page and to useSharing; only the preview uses the web address made from
 * it. A tile that has just an icon can therefore still be tapped, and the page it opens then shows
 * its notice.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { documentName } from '@/domain/chat/chatMessages';
import { useAppNavigation } from '@/routes';
import { PdfView } from '@/shared/files/PdfView';
import { PreparingToShare } from '@/shared/files/PreparingToShare';
import { useSharing } from '@/shared/files/useSharing';

/** A document of the thread: its first page and its name. A tap opens it, a long press shares it. */
export function DocumentTile({ address, colour }: { address: string; colour: string }) {
  const navigation = useAppNavigation();
  // The tile takes six tenths of the window, 240 in a window 400 wide.
  const { width } = useAppWindow();
  // A long press and the accessibility action both lead here, so that sharing doesn't depend on
  // holding a finger down.
  const { share, preparing } = useSharing(address);
  const uri = webAddress(address);
  // With an empty name the line under the tile is left out, and a screen reader hears "Document".
  const name = documentName(address);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name || 'Document'}
        accessibilityActions={[{ name: 'longpress', label: 'Share' }]}
        onAccessibilityAction={() => void share()}
        onPress={() => navigation.navigate('ChatAssetViewer', { link: address })}
        onLongPress={() => void share()}
        style={{ width: width * 0.6 }}
      >
        <View style={styles.tile}>
          {uri ? <PdfView uri={uri} preview /> : <Icon name="file-document-outline" size={50} />}
        </View>
        {name !== '' && <CustomText desc={name} p2 semibold numberOfLines={2} textColor={colour} style={styles.name} />}
      </Pressable>
      <PreparingToShare visible={preparing} />
    </>
  );
}

const styles = StyleSheet.create({
  // The page takes no touches of its own: the tile opens it.
  tile: {
    height: 170,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
    pointerEvents: 'none',
  },
  name: { paddingTop: 6 },
});
