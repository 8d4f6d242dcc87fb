import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { colorSchemes } from './theme';

/** Over a still picture: a tap plays a film. */
export const PlayMark = () => (
  <View style={styles.mark}>
    <Icon name="play" size={44} colour={colorSchemes.white} />
  </View>
);

const styles = StyleSheet.create({
  mark: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
});
