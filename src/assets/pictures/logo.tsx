/*
 * Draws a word mark from stroked paths in two colours, so no font is needed; its grid is 155 by
 * 56, the same as the default size.
 */
import { Circle, G, Path, Svg } from '@/components/vector';

interface LogoProps {
  width?: number;
  height?: number;
  /**
   * Strokes of the first path; the default is white and needs a darker ground to be seen.
   */
  colour?: string;
  /**
   * Strokes of the second path and both dots.
   */
  accent?: string;
}

/** The maker's word mark, drawn with one round pen. */
export function Logo({ width = 155, height = 56, colour = '#ffffff', accent = '#72e3d7' }: LogoProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 155 56">
      <G strokeWidth={5} strokeLinecap="round" strokeLinejoin="round" fill="none">
        <Path
          stroke={colour}
          d="M8 13h24M20 13v29M55 24v18M55 33a9 9 0 1 1-18 0 9 9 0 0 1 18 0M62 24l8 18 8-18M102 33a9 9 0 1 1-18 0 9 9 0 0 1 18 0"
        />
        <Path stroke={accent} d="M133 11h-1.5a6.5 6.5 0 0 0-6.5 6.5V42M118.5 25H131M137.5 25v17M147 15v21a6 6 0 0 0 5 6M142.5 25h9" />
      </G>
      <Circle cx={111} cy={41} r={3.5} fill={accent} />
      <Circle cx={137.5} cy={15} r={3.2} fill={accent} />
    </Svg>
  );
}
