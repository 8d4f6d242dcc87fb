/*
 * Lays out a long text as data: the caller hands over blocks, and `Blocks` turns them into
 * headings, paragraphs and bullets that scroll inside a sheet of three quarters of the height. The
 * close mark stands outside the scrolling part, so it stays in reach however far the text is
 * scrolled. Visibility belongs to the caller, who must react to `onClose`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBars } from '@/components/appWindow';
import { CustomPopup } from '@/components/popups/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { LinkedText } from '@/components/LinkedText';
import { backdropColour, colorSchemes } from '@/components/theme';

/** A part of an explanation: each of its pieces is optional, and they stand in this order. */
export interface ExplanationBlock {
  heading?: string;
  /**
   * Each text is also its React key, so the same paragraph mustn't occur twice within a block, nor
   * the same bullet. Blocks themselves are keyed by their place, which suits lists that don't
   * change their order.
   */
  paragraphs?: readonly string[];
  /** Web addresses in them can be tapped. */
  bullets?: readonly string[];
  /** Counts the bullets from 1. */
  numbered?: boolean;
}

export interface ExplanationSheetProps {
  modalVisible: boolean;
  blocks: readonly ExplanationBlock[];
  onClose: () => void;
}

function Blocks({ blocks }: Pick<ExplanationSheetProps, 'blocks'>) {
  // The bottom bar's height is added to the padding so that the last lines can be scrolled clear
  // of it: a bar of 34 gives 34 + 32 = 66.
  const { bottom } = useBars();
  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={[styles.text, { paddingBottom: bottom + 32 }]}>
      {blocks.map(({ heading, paragraphs = [], bullets = [], numbered }, place) => (
        <View key={place} style={styles.block}>
          {heading !== undefined && (
            <CustomText accessibilityRole="header" desc={heading} h5 bold textColor={colorSchemes.black} />
          )}
          {paragraphs.map((paragraph) => (
            <CustomText key={paragraph} desc={paragraph} p2 regular textColor={colorSchemes.black} />
          ))}
          {bullets.map((bullet, number) => (
            <View key={bullet} style={styles.bullet}>
              <CustomText desc={numbered ? `${number + 1}.` : '•'} p2 regular textColor={colorSchemes.black} />
              <LinkedText desc={bullet} p2 regular textColor={colorSchemes.black} style={styles.bulletText} />
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/** A long explanation in a sheet over the foot of the page. Only its close mark closes it. */
export function ExplanationSheet({ modalVisible, blocks, onClose }: ExplanationSheetProps) {
  return (
    <CustomPopup showPopup={modalVisible} mainviewstyle={styles.backdrop} submainviewstyle={styles.sheet}>
      {() => (
        <>
          <IconButton
            icon="close-circle-outline"
            label="Close"
            size={32}
            colour={colorSchemes.blackOpacity08}
            onPress={onClose}
            style={styles.close}
          />
          <Blocks blocks={blocks} />
        </>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: backdropColour },
  sheet: { height: '75%', borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: colorSchemes.white },
  close: { alignSelf: 'flex-end', margin: 6 },
  text: { gap: 20, paddingHorizontal: 28 },
  block: { gap: 10 },
  bullet: { flexDirection: 'row', gap: 8 },
  bulletText: { flex: 1 },
});
