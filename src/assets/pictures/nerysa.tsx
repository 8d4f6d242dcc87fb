/*
 * Draws a pale leaf crossed by a pulse line, with the name below it in thin strokes, on a 60 by 60
 * grid that scales with size.
 */
import { View } from 'react-native';
import { Circle, G, Path, Svg } from '@/components/vector';

/** The mark of the company behind the app: its name under a leaf with a pulse. */
export function NerysaLogo({ size = 60 }: { size?: number }) {
  // The letters are mere paths, so the role and label on the View are what give a screen reader
  // the name. The dot at 44, 26 sits where the pulse line ends.
  return (
    <View role="img" aria-label="Nerysa">
      <Svg width={size} height={size} viewBox="0 0 60 60">
        <Path fill="#e1f8f7" d="M30 4c12 5 18 13 18 22 0 8-7 13-18 13S12 34 12 26C12 17 18 9 30 4Z" />
        <G fill="none" strokeLinecap="round" strokeLinejoin="round">
          <Path stroke="#25b8b4" strokeWidth={2.4} d="M16 26h8l3-8 5 15 4-10 2 3h6" />
          <Path
            stroke="#0c608a"
            strokeWidth={1.9}
            d="M5 55v-8l6 8v-8M21 47h-5.500v8H21M15.500 51h4.500M26 55v-8h3a2.300 2.300 0 0 1 0 4.600h-3M29 51.600l2.800 3.400M35 47l3 4 3-4M38 51v4M49 48c-1-1.300-4.800-1.300-4.800 1 0 2.600 5 1.300 5 4 0 2.400-4 2.500-5.200.8M52 55l3-8 3 8M53 52.500h4"
          />
        </G>
        <Circle cx={44} cy={26} r={2} fill="#25b8b4" />
      </Svg>
    </View>
  );
}
