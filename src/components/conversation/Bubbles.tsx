/*
 * Draws the two sides of a talk: a question beside the assistant's picture, and the person's
 * answer with an optional pencil for changing it. Both are plain functions of their props and hold
 * no state. One flag switches colours and corners for a coloured page, so a page should pass the
 * same value to both.
 */
import { StyleSheet, View } from 'react-native';
import { DrOndra } from '@/assets/pictures/drOndra';
import { CustomText } from '../CustomText';
import { IconButton } from '../IconButton';
import { colorSchemes } from '../theme';

interface OnGround {
  /** Drawn for a coloured page in place of a white one. */
  onColour?: boolean;
}

/** What the assistant asks, at the left. */
export function QuestionBubble({ text, onColour = false }: { text: string } & OnGround) {
  // The text has the header role, so a screen reader can move from question to question.
  return (
    <View style={styles.question}>
      <DrOndra size={onColour ? 50 : 40} />
      <View style={[styles.asked, onColour && styles.askedOnColour]}>
        <CustomText
          accessibilityRole="header"
          desc={text}
          h5
          semibold
          textColor={onColour ? colorSchemes.white : colorSchemes.black}
        />
      </View>
    </View>
  );
}

interface AnswerBubbleProps extends OnGround {
  /**
   * Each line is also the key of its text, so the lines must differ from one another. Joined with
   * commas they name the pencil, such as "Change Tea, Coffee".
   */
  lines: readonly string[];
  /** Draws a pencil. */
  onChange?: () => void;
  /** Shows the pencil, but it can't be used now. */
  disabled?: boolean;
}

/** What the person answered, at the right. */
export function AnswerBubble({ lines, onChange, disabled = false, onColour = false }: AnswerBubbleProps) {
  // The pencil depends on onChange alone. With disabled it keeps its place but is dimmed, so the
  // bubble doesn't shift when editing is blocked for a while.
  return (
    <View style={styles.answer}>
      {onChange && (
        <IconButton
          icon="pencil-outline"
          label={`Change ${lines.join(', ')}`}
          size={20}
          colour={onColour ? colorSchemes.white : colorSchemes.qvBlue}
          disabled={disabled}
          onPress={onChange}
          style={disabled && styles.disabled}
        />
      )}
      <View style={[styles.given, onColour && styles.givenOnColour]}>
        {lines.map((line) => (
          <CustomText
            key={line}
            desc={line}
            h5
            semibold
            textColor={onColour ? colorSchemes.black : colorSchemes.white}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The 40 of padding opposite each bubble's own side keeps long text off the far edge, and
 * flexShrink lets the text wrap there without pushing out the picture or the pencil.
 */
const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, paddingRight: 40 },
  asked: {
    flexShrink: 1,
    padding: 14,
    borderRadius: 18,
    borderBottomLeftRadius: 4,
    backgroundColor: '#E9E6F7',
  },
  askedOnColour: { backgroundColor: 'rgba(169, 175, 233, 0.3)', borderRadius: 20, borderBottomLeftRadius: 0 },
  answer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingLeft: 40 },
  disabled: { opacity: 0.4 },
  given: {
    flexShrink: 1,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 18,
    borderBottomRightRadius: 4,
    backgroundColor: colorSchemes.appButtonTheme,
  },
  givenOnColour: { backgroundColor: colorSchemes.white, borderRadius: 20, borderBottomLeftRadius: 0 },
});
