import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { DrOndra } from '@/assets/pictures/drOndra';
import type { PictureProps } from '@/assets/pictures/frame';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

interface ResultCardProps {
  picture: ComponentType<PictureProps>;
  intro: string;
  text: string;
}

/** What the assistant makes of a step's answers. */
export function ResultCard({ picture: Picture, intro, text }: ResultCardProps) {
  return (
    <View style={styles.row}>
      <DrOndra />
      <View style={styles.card}>
        <Picture size={72} />
        <CustomText desc={intro} p2 regular center textColor={colorSchemes.black} />
        <CustomText desc={text} h5 bold center textColor={colorSchemes.black} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 6,
    padding: 14,
    borderRadius: 20,
    borderBottomLeftRadius: 0,
    backgroundColor: colorSchemes.white,
  },
});
