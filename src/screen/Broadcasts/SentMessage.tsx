import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Broadcast } from '@/assets/pictures/broadcast';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation } from '@/routes';
import type { BroadcastListEntry, SentBroadcast } from '@/services/records';
import { PdfView } from '@/shared/files/PdfView';

/** "05/03/2024   02:07pm" */
const momentOf = (time: SentBroadcast['createdAt']) => timeText(time, 'dd/MM/yyyy\u00a0\u00a0 hh:mmaaa');

const SHORT = 100;

interface SentMessageProps extends BroadcastListEntry<SentBroadcast> {
  expand: boolean;
  onToggle: () => void;
}

/** One broadcast. A long text and a file show when it is opened. */
export function SentMessage({ broadcastDTOList, count = 0, expand, onToggle }: SentMessageProps) {
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  const { title, createdAt, message, attachmentType, attachmentURL } = broadcastDTOList ?? {};
  const words = message ?? '';
  const hasFile = Boolean(attachmentType);
  const isLong = words.length > SHORT || hasFile;
  const address = attachmentURL ?? '';
  const text = (
    <CustomText
      desc={words}
      p1
      bold
      numberOfLines={isLong && !expand ? 2 : undefined}
      textColor={colorSchemes.greyBlack}
    />
  );

  return (
    <View style={styles.row}>
      <Broadcast size={40} />
      <View style={styles.words}>
        <View style={styles.line}>
          <CustomText
            desc={title || `${count} Users`}
            p2
            regular
            numberOfLines={1}
            textColor={colorSchemes.brownishGrey}
            style={styles.fill}
          />
          <CustomText desc={momentOf(createdAt)} p3 regular textColor={colorSchemes.brownishGrey} />
        </View>
        {expand ? (
          <ScrollView nestedScrollEnabled style={{ maxHeight: height * 0.3 }}>
            {text}
          </ScrollView>
        ) : (
          text
        )}
        {expand && attachmentType === 'img' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Photo"
            onPress={() => navigation.navigate('ImgViewer', { attachmentURL: address })}
          >
            <Picture address={address} words="Photo" style={styles.file}>
              <Spinner size="small" />
            </Picture>
          </Pressable>
        )}
        {expand && attachmentType === 'pdf' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Document"
            onPress={() => navigation.navigate('ChatAssetViewer', { link: address })}
            style={styles.file}
          >
            <View style={styles.page}>
              <PdfView uri={address} preview />
            </View>
          </Pressable>
        )}
        {isLong && (
          <View style={styles.line}>
            {hasFile && !expand && (
              <>
                <Icon name="attachment" size={18} colour={colorSchemes.warmGrey} />
                <CustomText desc="1 attachment" p3 regular textColor={colorSchemes.brownishGrey} />
              </>
            )}
            <View style={styles.fill} />
            <Pressable accessibilityRole="button" aria-expanded={expand} onPress={onToggle} style={styles.toggle}>
              <CustomText desc={expand ? 'View less' : 'View more'} p2 bold textColor={colorSchemes.appButtonTheme} />
            </Pressable>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: colorSchemes.lightBlack,
  },
  words: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  file: {
    width: 90,
    height: 90,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colorSchemes.borderGray,
    borderRadius: 10,
    backgroundColor: colorSchemes.paleBlue,
  },
  page: { flex: 1, pointerEvents: 'none' },
  toggle: { minHeight: 44, justifyContent: 'center' },
});
