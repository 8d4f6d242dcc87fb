import { StyleSheet, View } from 'react-native';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { Picture } from './Picture';
import { colorSchemes } from './theme';

interface ThumbnailProps {
  /** The picture's address. */
  source?: string | null;
  /** Stand in for a missing picture; without them a plain mark does. */
  initials?: string;
  size?: number;
}

/** A small round picture for lists and cards, most often of somebody, or what stands in for it. */
export function Thumbnail({ source, initials, size = 50 }: ThumbnailProps) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  const instead = initials ? (
    <CustomText aria-hidden desc={initials} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
  ) : (
    <Icon name="account" size={size * 0.7} colour={colorSchemes.qvBlue} />
  );
  const ground = { backgroundColor: initials ? colorSchemes.appThemeblue : colorSchemes.paleBlue };
  if (!source) return <View style={[styles.middle, round, ground]}>{instead}</View>;
  return (
    <Picture address={source} style={[round, ground]}>
      {instead}
    </Picture>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
