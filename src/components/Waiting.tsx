import { StyleSheet, View } from 'react-native';
import { CustomText } from './CustomText';
import { Spinner } from './Spinner';
import { colorSchemes } from './theme';

interface WaitingProps {
  text?: string;
  colour?: string;
  /** Turns above what stands there already, which stays in reach. */
  over?: boolean;
}

/** Fills the place of what is still on its way. */
export const Waiting = ({ text, colour, over = false }: WaitingProps) => (
  <View style={[styles.middle, over && styles.over]}>
    <Spinner colour={colour} label={text} />
    {text !== undefined && <CustomText desc={text} p1 regular center textColor={colorSchemes.greyBlack} />}
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
