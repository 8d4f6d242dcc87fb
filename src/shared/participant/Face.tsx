import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { colorSchemes } from '@/components/theme';

interface FaceProps {
  picture?: string | null;
  /** Stand in for a missing picture; without them a plain mark does. */
  initials?: string;
  size: number;
}

/** Somebody's round picture, or what stands in for it. */
export function Face({ picture, initials, size }: FaceProps) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  const instead = initials ? (
    <CustomText desc={initials} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
  ) : (
    <Icon name="account" size={size * 0.7} colour={colorSchemes.buttonBlack} />
  );
  const ground = { backgroundColor: initials ? colorSchemes.appThemeblue : colorSchemes.lightBlack };
  if (!picture) return <View style={[styles.middle, round, ground]}>{instead}</View>;
  return (
    <Picture address={picture} style={[round, ground]}>
      {instead}
    </Picture>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
