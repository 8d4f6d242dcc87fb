import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { cardFigure, judge } from '@/domain/day/goalCards';
import type { CardTitle } from '@/domain/day/goalCards';
import type { Point } from '@/domain/readings/vitalSeries';
import { SeriesName } from './SeriesName';
import { cardGoals } from './testCharts';
import type { SeriesSymbol } from './testCharts';

interface GoalCardProps {
  value: readonly Point[];
  units: string;
  goals: number;
  Title: CardTitle;
  icon: SeriesSymbol;
  /** In place of the one goal: the values between which all is well. */
  goalRange?: readonly [number, number];
  ofDay: boolean;
}

/** A series against its goal: the goal, where the series stands, and how good that is. */
function GoalCard({ value, units, goals, Title, icon, goalRange, ofDay }: GoalCardProps) {
  const figure = cardFigure(value, ofDay);
  if (figure === undefined) return null;
  const { colour, word } = judge(Title, figure) ?? {};
  const columns = [
    { text: `${goalRange ? goalRange.join('-') : goals} ${units}`, caption: 'Goal' },
    { text: `${figure} ${units}`, caption: ofDay ? 'Latest' : 'Average' },
  ];
  return (
    <View>
      <View style={styles.head}>
        <SeriesName symbol={icon} />
        <CustomText desc={Title} p1 bold textColor={colorSchemes.black} />
      </View>
      <View style={styles.card}>
        {columns.map(({ text, caption }) => (
          <View key={caption} style={styles.column}>
            <CustomText desc={text} p2 bold center textColor={colorSchemes.black} />
            <CustomText desc={caption} p3 regular center textColor={colorSchemes.greyBlack} />
          </View>
        ))}
        <View style={[styles.column, styles.last]}>
          <View style={[styles.badge, { backgroundColor: colour }]}>
            <CustomText
              desc={goalRange ? word : `${Math.abs(goals - figure)} ${units}`}
              p3
              bold
              center
              numberOfLines={1}
              adjustfont
              textColor={colour === '#FFBF00' || colour === 'orange' ? colorSchemes.black : colorSchemes.white}
            />
          </View>
          {!goalRange && <CustomText desc="Difference" p3 regular center textColor={colorSchemes.greyBlack} />}
        </View>
      </View>
    </View>
  );
}

interface GoalCardsProps {
  cards: readonly { title: CardTitle; points: readonly Point[]; symbol: SeriesSymbol }[];
  units: string;
  ofDay: boolean;
}

/** A card for each series that has a goal. */
export function GoalCards({ cards, units, ofDay }: GoalCardsProps) {
  return cards.map(({ title, points, symbol }) => (
    <GoalCard
      key={title}
      Title={title}
      value={points}
      units={units}
      icon={symbol}
      ofDay={ofDay}
      {...cardGoals[title]}
    />
  ));
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingBottom: 6 },
  card: { flexDirection: 'row', paddingVertical: 10, borderRadius: 14, backgroundColor: colorSchemes.whiteSix },
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 4,
    borderRightWidth: 1,
    borderColor: 'rgba(0,0,0,0.34)',
  },
  last: { borderRightWidth: 0 },
  badge: { minWidth: '60%', maxWidth: '100%', paddingHorizontal: 8, paddingVertical: 5, borderRadius: 14 },
});
