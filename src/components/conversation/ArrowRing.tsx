import { Pressable, StyleSheet } from 'react-native';
import { ProgressRing } from '../charts/ProgressRing';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

/** Confirms the current answer and shows how much is told. */
export function ArrowRing({ percent, onPress }: { percent: number; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Next" onPress={onPress} style={styles.button}>
      <ProgressRing
        label={`${Math.round(percent)} percent told`}
        size={70}
        lineWidth={5}
        percent={percent}
        colour={colorSchemes.appButtonTheme}
        trackColour={colorSchemes.borderGray}
      >
        <Icon name="arrow-right" size={30} colour={colorSchemes.appButtonTheme} />
      </ProgressRing>
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
