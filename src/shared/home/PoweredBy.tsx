import { StyleSheet, View } from 'react-native';
import { NerysaLogo } from '@/assets/pictures/nerysa';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

/** Who stands behind the app. */
export const PoweredBy = () => (
  <View style={styles.maker}>
    <CustomText desc="Powered by" p3 regular textColor={colorSchemes.brownishGrey} />
    <NerysaLogo />
  </View>
);

const styles = StyleSheet.create({ maker: { flexDirection: 'row', alignItems: 'center', gap: 10 } });
