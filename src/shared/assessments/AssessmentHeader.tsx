import { useContext } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from '@/components/insets';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { TitleArea } from '@/components/popups/TitleArea';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';

interface AssessmentHeaderProps {
  /** The title. */
  desc: string;
  /** Hides the back control; the phone's key still calls `backHandler`. */
  hideBack?: boolean;
  /** A step back within the assessment. Back never leaves the page by itself here. */
  backHandler: () => void;
  /** Opens the question whether to abort. */
  handleModalView: () => void;
  /** Lets the phone's key leave the page, in place of a step back within the assessment. */
  phoneBackLeaves?: boolean;
}

/** The title bar of an assessment that is being taken. */
export default function AssessmentHeader({
  desc,
  hideBack = false,
  backHandler,
  handleModalView,
  phoneBackLeaves = false,
}: AssessmentHeaderProps) {
  const statusBar = useContext(SafeAreaInsetsContext)?.top ?? 0;
  useBack(() => {
    if (phoneBackLeaves) return false;
    backHandler();
    return true;
  });
  return (
    <View style={[styles.header, { marginTop: statusBar }]}>
      {hideBack ? (
        <View style={styles.edge} />
      ) : (
        <IconButton icon="chevron-left" label="Back" size={45} colour={colorSchemes.white} onPress={backHandler} />
      )}
      <TitleArea style={styles.title}>
        <CustomText
          accessibilityRole="header"
          desc={desc}
          h4
          semibold
          adjustfont
          numberOfLines={2}
          textColor={colorSchemes.white}
          style={styles.words}
        />
      </TitleArea>
      <Pressable accessibilityRole="button" onPress={handleModalView} style={styles.abort}>
        <CustomText desc="Abort test" p2 semibold textColor={colorSchemes.white} style={styles.word} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 64, flexDirection: 'row', alignItems: 'center' },
  edge: { width: 16 },
  title: { flex: 1 },
  words: { fontSize: 18 },
  abort: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  word: { fontSize: 14, textDecorationLine: 'underline' },
});
