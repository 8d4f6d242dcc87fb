import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { pillars } from '@/components/pillars';
import { colorSchemes } from '@/components/theme';
import type { Figure, PillarCard } from './periodCards';

const iconOf = ({ section }: PillarCard) => (section === 'Deficit' ? 'fire' : pillars[section].icon);

interface CardProps {
  card: PillarCard;
  onEdit?: () => void;
}

function EditMark({ card, onEdit }: CardProps) {
  if (!onEdit || !card.editEvent) return null;
  return (
    <IconButton
      icon="pencil-outline"
      label={`Edit ${card.title.replace(/\s+/g, ' ')}`}
      size={22}
      colour={colorSchemes.qvBlue}
      onPress={onEdit}
      style={styles.edit}
    />
  );
}

function FigureText({ figure }: { figure: Figure }) {
  const text = (
    <CustomText
      desc={figure.text}
      p1
      bold
      center
      textColor={figure.textColour ?? (figure.pill ? colorSchemes.white : colorSchemes.black)}
    />
  );
  return (
    <View style={styles.figure}>
      {figure.pill ? (
        <View
          style={[
            styles.pill,
            { backgroundColor: figure.pill },
            figure.textColour !== undefined && { borderWidth: 1, borderColor: figure.textColour },
          ]}
        >
          {text}
        </View>
      ) : (
        <View style={styles.plain}>{text}</View>
      )}
      {figure.caption !== undefined && (
        <CustomText desc={figure.caption} p3 regular center textColor={colorSchemes.greyBlack} />
      )}
    </View>
  );
}

function Source({ source }: { source?: string }) {
  if (!source) return null;
  return <CustomText desc={`Source: ${source}`} p3 regular textColor={colorSchemes.greyBlack} style={styles.source} />;
}

/** A card as wide as the screen: what the pillar means today, and three figures. */
export function WideCard({ card, onEdit }: CardProps) {
  return (
    <LinearGradient colors={card.colours} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.picture}>
          <Icon name={iconOf(card)} size={26} colour={colorSchemes.qvBlue} />
        </View>
        <View style={styles.words}>
          <CustomText accessibilityRole="header" desc={card.title} h4 bold textColor={colorSchemes.black} />
          <CustomText desc={card.description} p2 regular textColor={colorSchemes.greyBlack} />
        </View>
        <EditMark card={card} onEdit={onEdit} />
      </View>
      <View style={styles.figures}>
        {card.figures.map((figure, place) => (
          <FigureText key={place} figure={figure} />
        ))}
      </View>
      <Source source={card.source} />
    </LinearGradient>
  );
}

/** One of two cards that stand side by side. */
export function HalfCard({ card, onEdit }: CardProps) {
  return (
    <LinearGradient colors={card.colours} style={[styles.card, styles.half]}>
      <View style={styles.halfHead}>
        <Icon name={iconOf(card)} size={24} colour={colorSchemes.qvBlue} />
        <EditMark card={card} onEdit={onEdit} />
      </View>
      <CustomText
        accessibilityRole="header"
        desc={card.title.replace(/\s*\n\s*/g, '\n')}
        h5
        bold
        adjustfont
        textColor={colorSchemes.black}
      />
      {card.description !== undefined && <CustomText desc={card.description} h5 regular textColor="#787C87" />}
      {card.figures.map((figure, place) => (
        <FigureText key={place} figure={figure} />
      ))}
      <Source source={card.source} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, padding: 16, gap: 14 },
  half: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  halfHead: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  words: { flex: 1, gap: 2 },
  edit: { margin: -8 },
  figures: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  plain: { minHeight: 32, justifyContent: 'center' },
  pill: { minHeight: 32, borderRadius: 16, paddingHorizontal: 10, paddingVertical: 4, justifyContent: 'center' },
  source: { alignSelf: 'flex-end' },
});
