/*
 * Draws two ornaments of fixed size, each in its own Svg without the round ground; they share just
 * the colours of the pictures.
 */
import { Circle, G, Path, Rect, Svg } from '@/components/vector';
import { ink } from './frame';

const flags = [ink.red, ink.gold, ink.teal, ink.blue, ink.red, ink.gold];

/** A string of little flags; several in a row join. */
export function Decor2() {
  // The string meets both edges at height 6, so copies side by side join without a step.
  return (
    <Svg width={180} height={40} viewBox="0 0 180 40">
      <Path d="M0 6q90 22 180 0" stroke={ink.grey} strokeWidth={2} fill="none" />
      {flags.map((colour, place) => {
        const x = 6 + place * 29;
        // Half a sine wave, taken at the flag's middle, follows the sag of the string: the first
        // flag has x 6, so y is 8 + 10 * sin(17°), about 10.9.
        const y = 8 + 10 * Math.sin((Math.PI * (x + 11)) / 180);
        return <Path key={place} d={`M${x} ${y}h22l-11 20z`} fill={colour} />;
      })}
    </Svg>
  );
}

/** A cup with confetti. */
export function Decoration() {
  return (
    <Svg width={64} height={64} viewBox="0 0 64 64">
      <Path d="M18 16h-8q0 16 12 17M46 16h8q0 16-12 17" stroke={ink.gold} strokeWidth={4} fill="none" />
      <Path d="M17 11h30v12a15 16 0 0 1-30 0z" fill={ink.gold} />
      <Rect x={29} y={37} width={6} height={10} fill={ink.gold} />
      <Rect x={20} y={46} width={24} height={8} rx={3} fill={ink.blue} />
      <G fill={ink.red}>
        <Circle cx={8} cy={6} r={3} />
        <Circle cx={57} cy={44} r={3} />
      </G>
      <G fill={ink.teal}>
        <Circle cx={57} cy={7} r={3} />
        <Circle cx={9} cy={43} r={3} />
      </G>
    </Svg>
  );
}
