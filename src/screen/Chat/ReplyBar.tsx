/*
 * Shows which message is about to be answered, with a button that drops it. A text gives its
 * shortened words; whatever the kinds table holds gives its label and a picture, and both carry
 * the clock time of created_at. The component keeps no state: the parent supplies the message and
 * decides, through dismissReply, what closing does.
 */
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import type { IconName } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { colorSchemes } from '@/components/theme';
import { clockTime, truncateText } from '@/domain/chat/chatMessages';
import type { KeyedMessage } from '@/services/records';

const LONGEST = 60;

/**
 * Separate from the table in QuotedMessage, whose video icon and audio label differ. A kind added
 * to only one of them appears either in the bar or in the quote, not in both.
 */
const kinds: Partial<Record<string, { label: string; icon: IconName }>> = {
  img: { label: 'Photo', icon: 'image-outline' },
  video: { label: 'Video', icon: 'play' },
  pdf: { label: 'Pdf', icon: 'file-document-outline' },
  audio: { label: 'Audio', icon: 'microphone' },
};

interface ReplyBarProps {
  message: KeyedMessage;
  dismissReply: () => void;
}

/** What the next text or voice note will answer. */
export function ReplyBar({ message, dismissReply }: ReplyBarProps) {
  const { message_type = '', body = '', created_at, media_asset_url, thumbnail } = message;
  const kind = kinds[message_type];
  // A text has no entry in the table and has to be let through by name. Any other type without an
  // entry draws no bar at all, close button included.
  if (!kind && message_type !== 'text') return null;
  return (
    <View style={styles.bar}>
      <View style={styles.words}>
        <CustomText
          desc={kind ? kind.label : truncateText(body, LONGEST)}
          p2
          semibold={kind !== undefined}
          regular={!kind}
          numberOfLines={2}
          textColor={colorSchemes.blackTwo}
        />
        <CustomText desc={clockTime(created_at)} p3 regular textColor={colorSchemes.brownishGrey} />
      </View>
      {kind && (
        <Picture address={message_type === 'img' ? media_asset_url : thumbnail} style={styles.picture}>
          <Icon name={kind.icon} colour={colorSchemes.qvBlue} />
        </Picture>
      )}
      <IconButton icon="close" label="Don't reply" size={22} onPress={dismissReply} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 12,
    paddingLeft: 14,
    borderLeftWidth: 4,
    borderLeftColor: colorSchemes.qvBlue,
    borderRadius: 12,
    backgroundColor: colorSchemes.whiteFour,
  },
  words: { flex: 1, gap: 2, paddingVertical: 8 },
  picture: { width: 50, height: 50, borderRadius: 8 },
  close: { height: 52 },
});
