import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pentagon } from '@/components/charts/Pentagon';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';
import { pillarBadge } from '@/domain/day/goalCards';
import { pillarsOf } from './pillars';
import type { PillarScore } from './pillars';
import { SliderComponent } from './SliderComponent';

/** A pillar's picture and name, and how far it is from its goal. */
function Badge({ pillar: { name, icon, percent, value } }: { pillar: PillarScore }) {
  const { text, colour } = pillarBadge(percent, name === 'Nutrition');
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${name}: ${value === undefined ? 'No Data' : `${Math.trunc(percent)}% of the goal`}`}
      style={styles.badge}
    >
      <Icon name={icon} size={24} colour={colorSchemes.qvBlue} />
      <CustomText desc={name} p3 semibold center numberOfLines={2} adjustfont textColor={colorSchemes.black} />
      <View style={[styles.pill, { backgroundColor: colour }]}>
        <CustomText
          desc={text}
          p3
          bold
          center
          textColor={colour === '#FFC200' ? colorSchemes.black : colorSchemes.white}
        />
      </View>
    </View>
  );
}

function PillarCard({ pillar, onEdit }: { pillar: PillarScore; onEdit?: () => void }) {
  const { name, icon, subtitle, range, base, goal, value, hasData, isPercent, source, colour, paleColour } = pillar;
  return (
    <LinearGradient colors={pillar.ground} style={styles.card}>
      <View style={styles.head}>
        <Icon name={icon} size={32} colour={colorSchemes.qvBlue} />
        <View style={styles.titles}>
          <CustomText accessibilityRole="header" desc={name} h5 bold textColor={colorSchemes.black} />
          <CustomText desc={subtitle} p2 regular textColor={colorSchemes.black} />
        </View>
        {onEdit && (
          <IconButton
            icon="pencil-outline"
            label={`Edit ${name}`}
            size={22}
            colour={colorSchemes.qvBlue}
            onPress={onEdit}
          />
        )}
      </View>
      <SliderComponent
        label={subtitle}
        minValue={range[0]}
        maxValue={range[1]}
        baseValue={base}
        GoalValue={goal}
        actualValue={hasData && value ? value : 0}
        data={value}
        suffix={isPercent ? '%' : ''}
        minimumColor={colour}
        maximumColor={paleColour}
      />
      {source !== '' && (
        <CustomText desc={`Source: ${source}`} p3 regular textColor={colorSchemes.black} style={styles.source} />
      )}
    </LinearGradient>
  );
}

interface PillarViewProps {
  /** Absent until it is loaded. */
  summary: DaySummary | undefined;
  periodText: string;
  /** Opens a section of the end-of-day summary; only a participant's own day can be edited. */
  onEdit?: (section: PillarScore['section'], event: string) => void;
}

/** The five pillars of a period against their goals: as a radar with badges, and a card for each. */
export function PillarView({ summary, periodText, onEdit }: PillarViewProps) {
  const [width, setWidth] = useState(0);
  const pillars = summary ? pillarsOf(summary) : [];
  const [sleep, nutrition, fitness, medication, selfTests] = pillars.map((pillar) => (
    <Badge key={pillar.name} pillar={pillar} />
  ));
  const radar = Math.max(width - 2 * BADGE + 2 * OVERLAP, 0);
  return (
    <View style={styles.view}>
      <View style={styles.legend}>
        {[
          { text: 'Base', colour: colorSchemes.tealish },
          { text: periodText, colour: '#ff967c' },
          { text: 'Your Goal', colour: colorSchemes.tealish30 },
        ].map(({ text, colour }) => (
          <View key={text} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: colour }]} />
            <CustomText desc={text} p3 semibold textColor={colorSchemes.black} />
          </View>
        ))}
      </View>
      <View style={styles.radar} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {sleep}
        <View style={styles.corners}>
          <View style={styles.side}>
            {fitness}
            {medication}
          </View>
          <View style={styles.middle}>
            {width > 0 && summary && <Pentagon width={radar} height={radar} {...summary} />}
          </View>
          <View style={styles.side}>
            {nutrition}
            {selfTests}
          </View>
        </View>
      </View>
      {pillars.map((pillar) => (
        <PillarCard key={pillar.name} pillar={pillar} onEdit={onEdit && (() => onEdit(pillar.section, pillar.event))} />
      ))}
    </View>
  );
}

const BADGE = 76;
/** The radar's corners reach between the badges of each side. */
const OVERLAP = 16;

const styles = StyleSheet.create({
  view: { gap: 16 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 14 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  radar: { alignItems: 'center', gap: 4 },
  corners: { flexDirection: 'row', alignItems: 'stretch', alignSelf: 'stretch', justifyContent: 'space-between' },
  side: { width: BADGE, justifyContent: 'space-between', gap: 18 },
  middle: { marginHorizontal: -OVERLAP, justifyContent: 'center' },
  badge: { width: BADGE, alignItems: 'center', gap: 3 },
  pill: { width: 70, paddingVertical: 3, borderRadius: 12 },
  card: { gap: 6, padding: 14, borderRadius: 18 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1 },
  source: { textAlign: 'right' },
});
