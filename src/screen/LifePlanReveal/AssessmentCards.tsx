import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PictureProps } from '@/assets/pictures/frame';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';

type Text = string | null | undefined;

const GOOD = '#1E7D4F';
const POOR = '#B3261E';

/** A figure that says at a glance whether it is good. */
export function Badge({ text, isGood }: { text: string; isGood: boolean }) {
  return (
    <View style={[styles.badge, { backgroundColor: isGood ? GOOD : POOR }]}>
      <CustomText desc={text} p3 bold center textColor={colorSchemes.white} />
    </View>
  );
}

interface CardProps {
  picture: ComponentType<PictureProps>;
  ground: string;
  title: string;
}

interface GoalCardProps extends CardProps {
  description: string;
  goal: Text;
  actual: Text;
  deviation: Text;
  isGood: boolean;
}

/** A daily habit beside its goal. */
export function GoalCard({ picture: Picture, ground, title, description, isGood, ...figures }: GoalCardProps) {
  const column = (value: Text, caption: string) => (
    <View style={styles.column}>
      <CustomText desc={value ?? ''} p2 bold center textColor={colorSchemes.black} />
      <CustomText desc={caption} p2 regular center textColor={colorSchemes.brownishGrey} />
    </View>
  );
  return (
    <View style={[styles.card, { backgroundColor: ground }]}>
      <View style={styles.about}>
        <Picture size={72} />
        <View style={styles.texts}>
          <CustomText accessibilityRole="header" desc={title} title bold textColor={colorSchemes.black} />
          <CustomText desc={description} p2 regular textColor={colorSchemes.brownishGrey} />
        </View>
      </View>
      <View style={styles.columns}>
        {column(figures.goal, 'Goal')}
        <View style={styles.rule} />
        {column(figures.actual, 'Actual')}
        <View style={styles.rule} />
        <View style={styles.column}>
          <Badge text={figures.deviation ?? ''} isGood={isGood} />
          <CustomText desc="Deviation" p2 regular center textColor={colorSchemes.brownishGrey} />
        </View>
      </View>
    </View>
  );
}

/** A habit that the server has judged. */
export function AssessedCard({ picture: Picture, ground, title, level }: CardProps & { level: Text }) {
  return (
    <View style={[styles.card, styles.tall, { backgroundColor: ground }]}>
      <CustomText accessibilityRole="header" desc={title} h3 bold center textColor={colorSchemes.black} />
      <Picture size={96} />
      <View style={styles.level}>
        <CustomText desc={level ?? ''} h5 bold center textColor={colorSchemes.black} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, padding: 14, gap: 12, ...cardShadow },
  about: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  columns: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingTop: 12,
    borderTopWidth: 2,
    borderTopColor: colorSchemes.white,
  },
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  rule: { width: 2, alignSelf: 'stretch', backgroundColor: colorSchemes.white },
  badge: { minWidth: 40, minHeight: 22, borderRadius: 11, paddingHorizontal: 8, paddingVertical: 3 },
  tall: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  level: { alignSelf: 'stretch', paddingTop: 12, borderTopWidth: 2, borderTopColor: colorSchemes.white },
});
