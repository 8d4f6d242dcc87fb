/*
 * Draws a box with the message that an answer refers to. A text shows its shortened words; a
 * photo, video, PDF or voice note shows its writer, a label and a picture with an icon, looked up
 * by message_type in the kinds table. useArrival takes its spoken words from the same table, so a
 * label changed here is heard there too.
 */
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { colorSchemes } from '@/components/theme';
import { truncateText, writerOf } from '@/domain/chat/chatMessages';
import type { KeyedMessage } from '@/services/records';

const LONGEST = 60;

/** What carries no words is called and drawn by its kind. */
export const kinds: Partial<Record<string, { label: string; icon: IconName }>> = {
  img: { label: 'Photo', icon: 'image-outline' },
  video: { label: 'Video', icon: 'play-circle-outline' },
  pdf: { label: 'Pdf', icon: 'file-document-outline' },
  audio: { label: 'Voice Message', icon: 'microphone' },
};

/** The message that an answer speaks of. */
export function QuotedMessage({ message, reader }: { message: KeyedMessage; reader: string | undefined }) {
  // This hook stands above the early returns because React needs the same hooks in the same order
  // at each render.
  const { width } = useAppWindow();
  const { message_type = '', body = '', media_asset_url, thumbnail, recordTime } = message;
  if (message_type === 'text') {
    return (
      <View style={styles.box}>
        <CustomText desc={truncateText(body, LONGEST)} p2 regular numberOfLines={2} textColor="#838383" />
      </View>
    );
  }
  // A type without an entry, or no type, draws nothing, so a new kind of message can't be quoted
  // until the table has it.
  const kind = kinds[message_type];
  if (!kind) return null;
  // At most five characters of the time are kept: "01:23:45" gives " (01:23)".
  const length = message_type === 'audio' && recordTime ? ` (${recordTime.slice(0, 5)})` : '';
  // In a window 400 wide the picture is a square of 60.
  const side = width * 0.15;
  return (
    <View style={[styles.box, styles.beside]}>
      <View style={styles.words}>
        <CustomText desc={writerOf(message, reader)} p3 regular textColor={colorSchemes.black} style={styles.faint} />
        <CustomText desc={kind.label + length} p2 semibold textColor="#838383" />
      </View>
      <Picture
        address={message_type === 'img' ? media_asset_url : thumbnail}
        style={{ width: side, height: side, borderRadius: 8 }}
      >
        <Icon name={kind.icon} colour={colorSchemes.qvBlue} />
      </Picture>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 10, borderRadius: 12, backgroundColor: colorSchemes.white },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  faint: { opacity: 0.5 },
});
