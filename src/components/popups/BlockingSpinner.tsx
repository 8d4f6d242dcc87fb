import { StyleSheet, View } from 'react-native';
import { AppLayer } from './AppLayer';
import { CustomText } from '../CustomText';
import { Spinner } from '../Spinner';
import { SpokenArea } from '../SpokenArea';
import { cardShadow, colorSchemes } from '../theme';

interface BlockingSpinnerProps {
  visible: boolean;
  text?: string;
}

/** Keeps every control out of reach while something that must not be disturbed runs. */
export function BlockingSpinner({ visible, text }: BlockingSpinnerProps) {
  return (
    <AppLayer visible={visible} animation="fade">
      <View style={styles.backdrop}>
        <SpokenArea says={text} style={styles.card}>
          <Spinner label={text} />
          {text !== undefined && <CustomText desc={text} p1 semibold center textColor={colorSchemes.blackTwo} />}
        </SpokenArea>
      </View>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: 'rgba(27, 43, 52, 0.35)',
  },
  card: {
    minWidth: 96,
    padding: 28,
    gap: 16,
    borderRadius: 24,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
});
