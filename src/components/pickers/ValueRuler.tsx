/*
 * Shows a slidable ruler with a pointer over its centre tick and a box above it that spells out
 * the value. Two ticks are tracked apart: the one under the centre line, which changes throughout
 * the opening slide, and the chosen one, which changes only once a person takes over. The first
 * sets the pointer's height; the second feeds the box and `onChange`, so the box shows the opening
 * value from the first draw and doesn't count up to it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { Ruler, tickHeight } from './Ruler';
import type { RulerLook } from './Ruler';
import { valueScales } from './rulerScales';
import { colorSchemes } from '../theme';
import { Path, Svg } from '../vector';

type ValueScale = keyof typeof valueScales;

interface ValueRulerProps {
  scale: ValueScale;
  /** Where it opens, counted as the scale's ticks are: whole inches, kilograms or pounds, tenths of a percent. */
  start: number;
  accessibilityLabel: string;
  /** Called once a person moves it, with what the box shows: "5.10" is five feet and ten inches. */
  onChange: (value: string) => void;
}

const look: RulerLook = {
  tickColour: colorSchemes.white,
  markedColour: colorSchemes.qvSangria,
  labelColour: 'rgba(255,255,255,0.85)',
  long: 38,
  middle: 32,
  short: 26,
};

const units: Record<ValueScale, string> = { height: 'ft', kilograms: 'kg', pounds: 'lb', hba1c: '%' };
/**
 * A scale without an entry takes the marked colour of `look`. The same colour goes to the pointer
 * and to the tick it points at.
 */
const accents: Partial<Record<ValueScale, string>> = { pounds: '#33CCC6' };

/** The foot of the ticks, and the height of the pointer that rests on them. */
const TICK_FOOT = 60;
/**
 * Also the strip's top padding, which makes the pointer's tip meet the tick. Over a long tick of
 * 38 the pointer starts at 60 - 38 = 22 and ends at 29, and the tick begins at 7 + 60 - 38 = 29.
 * This holds only while `TICK_FOOT` equals the height of the ruler's tick column.
 */
const POINTER = 7;

function Reading({ scale, value }: { scale: ValueScale; value: string }) {
  const part = (text: string) => <CustomText desc={text} title bold textColor={colorSchemes.white} />;
  const small = (text: string) => (
    <CustomText desc={text} h5 bold textColor={colorSchemes.white} style={styles.small} />
  );
  // A height is split as text, since as a number "5.10" would become 5.1 and lose its ten inches.
  // The defaults keep both parts strings when there is no point in the value.
  const [feet = '', inches = ''] = value.split('.');
  if (scale !== 'height') return part(value);
  return (
    <>
      {part(feet)}
      {small('ft ')}
      {part(inches)}
      {small('in')}
    </>
  );
}

/** A ruler on a coloured page, with its value in a box above it. */
export function ValueRuler({ scale, start, accessibilityLabel, onChange }: ValueRulerProps) {
  const table = valueScales[scale];
  // Turns a value into a tick and keeps it within the scale. If a table began at 40, a start of
  // 71.6 would round to 72 and open on tick 32. It is worked out once, so a later `start` doesn't
  // move a mounted ruler.
  const [opens] = useState(() => Math.min(Math.max(Math.round(start) - table.start, 0), table.count - 1));
  const [chosen, setChosen] = useState(opens);
  // Begins at 0 like the ruler's own mark, so that the pointer fits the tick really under it while
  // the ruler slides to its start.
  const [marked, setMarked] = useState(0);
  const colour = accents[scale] ?? look.markedColour;
  return (
    <View style={styles.ruler}>
      <View style={styles.box}>
        <View style={styles.value}>
          <Reading scale={scale} value={String(table.valueOf(chosen))} />
        </View>
        <View style={styles.divider} />
        <CustomText desc={units[scale]} h4 bold textColor={colorSchemes.white} />
      </View>
      <View style={styles.strip}>
        <View style={[styles.pointer, { top: TICK_FOOT - tickHeight(table, look, marked) }]}>
          <Svg width={10} height={POINTER} viewBox="0 0 10 7">
            <Path d="M0 0h10L5 7z" fill={colour} />
          </Svg>
        </View>
        <Ruler
          scale={table}
          count={table.count}
          look={{ ...look, markedColour: colour }}
          touchable
          start={{ tick: opens, after: 0 }}
          onMark={setMarked}
          onChoose={(tick) => {
            // The ruler has already called `onMark` for a newly reached tick, so pointer and box
            // change together.
            setChosen(tick);
            onChange(String(table.valueOf(tick)));
          }}
          accessibilityLabel={accessibilityLabel}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ruler: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  box: {
    minWidth: 180,
    height: 60,
    borderRadius: 30,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.5)',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  value: { flexDirection: 'row', alignItems: 'baseline' },
  small: { marginLeft: 2 },
  divider: { width: 1, height: 32, backgroundColor: 'rgba(255,255,255,0.6)' },
  strip: { alignSelf: 'stretch', paddingTop: POINTER },
  pointer: { position: 'absolute', left: '50%', marginLeft: -5, zIndex: 1 },
});
