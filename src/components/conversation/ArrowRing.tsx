import { Pressable, StyleSheet, View } from 'react-native';
import { ProgressRing } from '../charts/ProgressRing';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

interface ArrowRingProps {
  /** What it confirms. Some questions come with an answer, which a second tap must not take. */
  question: string | undefined;
  percent: number;
  onPress: () => void;
  /** Drawn for a coloured page in place of a white one. */
  onColour?: boolean;
}

/** Confirms the current answer and shows how much is told. */
export function ArrowRing({ question, percent, onPress, onColour = false }: ArrowRingProps) {
  const colour = onColour ? colorSchemes.white : colorSchemes.appButtonTheme;
  return (
    <Pressable
      nativeID={question}
      accessibilityRole="button"
      accessibilityLabel="Next"
      onPress={onPress}
      style={styles.button}
    >
      <ProgressRing
        label={`${Math.round(percent)} percent told`}
        size={70}
        lineWidth={onColour ? 3 : 5}
        percent={percent}
        colour={colour}
        trackColour={onColour ? colorSchemes.appButtonTheme : colorSchemes.borderGray}
      >
        <View style={onColour && styles.disc}>
          <Icon name="arrow-right" size={30} colour={colour} />
        </View>
      </ProgressRing>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center' },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
});
