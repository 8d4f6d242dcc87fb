import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';

interface OfferCardProps {
  title: string;
  text: string;
  picture: ReactNode;
  /** Stands beside the title. */
  mark?: ReactNode;
  children: ReactNode;
}

/** One of the ways into the service. */
export function OfferCard({ title, text, picture, mark, children }: OfferCardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.words}>
          <View style={styles.title}>
            <CustomText
              accessibilityRole="header"
              desc={title}
              h4
              bold
              textColor={colorSchemes.blackTwo}
              style={styles.titleText}
            />
            {mark}
          </View>
          <CustomText desc={text} p1 regular textColor={colorSchemes.greyBlack} />
        </View>
        {picture}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: 16, borderRadius: 22, backgroundColor: colorSchemes.white, ...cardShadow },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 6 },
  title: { flexDirection: 'row', alignItems: 'center' },
  titleText: { flexShrink: 1 },
});
