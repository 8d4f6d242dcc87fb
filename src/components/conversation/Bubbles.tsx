import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

/** What the assistant asks, at the left. */
export function QuestionBubble({ text }: { text: string }) {
  return (
    <View style={styles.question}>
      <View style={styles.avatar}>
        <Icon name="doctor" size={24} colour={colorSchemes.white} />
      </View>
      <View style={styles.asked}>
        <CustomText accessibilityRole="header" desc={text} h5 semibold textColor={colorSchemes.black} />
      </View>
    </View>
  );
}

interface AnswerBubbleProps {
  lines: readonly string[];
  /** Draws a pencil. */
  onChange?: () => void;
}

/** What the person answered, at the right. */
export function AnswerBubble({ lines, onChange }: AnswerBubbleProps) {
  return (
    <View style={styles.answer}>
      {onChange && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Change ${lines.join(', ')}`}
          onPress={onChange}
          style={styles.pencil}
        >
          <Icon name="pencil-outline" size={20} colour={colorSchemes.qvBlue} />
        </Pressable>
      )}
      <View style={styles.given}>
        {lines.map((line) => (
          <CustomText key={line} desc={line} h5 semibold textColor={colorSchemes.white} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, paddingRight: 40 },
  avatar: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.qvBlue,
  },
  asked: {
    flexShrink: 1,
    padding: 14,
    borderRadius: 18,
    borderBottomLeftRadius: 4,
    backgroundColor: '#E9E6F7',
  },
  answer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingLeft: 40 },
  pencil: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  given: {
    flexShrink: 1,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 18,
    borderBottomRightRadius: 4,
    backgroundColor: colorSchemes.appButtonTheme,
  },
});
