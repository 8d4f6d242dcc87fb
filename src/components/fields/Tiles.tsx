import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import type { IconName } from '../Icon';
import { colorSchemes } from '../theme';

interface Tile {
  value: string;
  title: string;
  subtitle?: string;
}

interface TilesProps {
  tiles: readonly Tile[];
  /** How many stand beside one another. */
  columns?: number;
  chosen: readonly string[];
  /** As many as apply, in place of one. */
  several?: boolean;
  /** Room for so many rows, where fewer may follow. */
  rows?: number;
  /** A drawing for each tile, by what it stands for. */
  icons?: Partial<Record<string, IconName>>;
  onChoose: (value: string) => void;
}

const GAP = 8;
const DRAWN = 76;

const inRows = <Item,>(items: readonly Item[], length: number) =>
  Array.from({ length: Math.ceil(items.length / length) }, (_, row) => items.slice(row * length, (row + 1) * length));

/** Answers to choose from, each large enough for any thumb. */
export function Tiles({ tiles, columns = 2, chosen, several = false, rows = 0, icons, onChoose }: TilesProps) {
  return (
    <View style={[styles.tiles, icons && styles.panel, { minHeight: rows * (DRAWN + GAP) + GAP }]}>
      {inRows(tiles, columns).map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map(({ value, title, subtitle }) => {
            const isChosen = chosen.includes(value);
            const icon = icons?.[value];
            const colour = isChosen && !icons ? colorSchemes.white : colorSchemes.black;
            return (
              <Pressable
                key={value}
                accessibilityRole={several ? 'checkbox' : 'radio'}
                accessibilityLabel={title.replace(/\s+/g, ' ')}
                aria-checked={isChosen}
                onPress={() => onChoose(value)}
                style={[
                  styles.tile,
                  icons ? styles.drawn : styles.plain,
                  isChosen && (icons ? styles.drawnChosen : styles.plainChosen),
                ]}
              >
                {icon && <Icon name={icon} size={34} colour={colorSchemes.qvBlue} />}
                <CustomText desc={title} p1 semibold center textColor={colour} />
                {subtitle !== undefined && <CustomText desc={subtitle} p4 regular center textColor={colour} />}
              </Pressable>
            );
          })}
          {Array.from({ length: columns > 2 ? 0 : columns - row.length }, (_, missing) => (
            <View key={missing} style={styles.missing} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: GAP },
  panel: { padding: GAP, borderRadius: 20, backgroundColor: colorSchemes.white },
  row: { flexDirection: 'row', gap: GAP },
  tile: {
    flex: 1,
    minHeight: 56,
    borderRadius: 12,
    borderWidth: 1,
    paddingHorizontal: 4,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plain: { borderColor: colorSchemes.white, backgroundColor: colorSchemes.white },
  plainChosen: { backgroundColor: colorSchemes.qvBlue },
  drawn: { minHeight: DRAWN, borderColor: '#efefef', backgroundColor: '#efefef' },
  drawnChosen: { borderColor: colorSchemes.indigo, backgroundColor: '#2761881A' },
  missing: { flex: 1 },
});
