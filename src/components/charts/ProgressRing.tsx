import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, G, Svg } from '../vector';
import { useGrowingNumber } from './useGrowingNumber';

interface ProgressRingProps {
  /** What a screen reader says, such as "Sleep: 66 percent". */
  label: string;
  size: number;
  lineWidth: number;
  /** How much of the ring is filled; what lies outside 0 to 100 is drawn at the nearer end. */
  percent: number;
  colour: string;
  trackColour: string;
  trackWidth?: number;
  /** How much of a full turn the ring covers; the gap is at the bottom. */
  sweep?: number;
  /** Radius of a dot that marks the end of the fill. */
  cap?: number;
  children?: ReactNode;
}

/** A ring that fills clockwise, from the top or, with a gap, from the gap's left end. */
export function ProgressRing({
  label,
  size,
  lineWidth,
  percent,
  colour,
  trackColour,
  trackWidth = lineWidth,
  sweep = 360,
  cap = 0,
  children,
}: ProgressRingProps) {
  const filled = useGrowingNumber(Math.min(Math.max(percent, 0), 100));
  const centre = size / 2;
  const radius = centre - Math.max(lineWidth / 2, trackWidth / 2, cap);
  const length = (2 * Math.PI * radius * sweep) / 360;
  const around = 2 * Math.PI * radius;
  const start = sweep === 360 ? -90 : 90 + (360 - sweep) / 2;
  const end = (filled / 100) * sweep * (Math.PI / 180);
  const arc = { cx: centre, cy: centre, r: radius, fill: 'none', strokeLinecap: 'round' } as const;

  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={label} style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        <G transform={`rotate(${start} ${centre} ${centre})`}>
          <Circle {...arc} stroke={trackColour} strokeWidth={trackWidth} strokeDasharray={`${length} ${around}`} />
          {filled > 0 && (
            <Circle
              {...arc}
              stroke={colour}
              strokeWidth={lineWidth}
              strokeDasharray={`${(length * filled) / 100} ${around}`}
            />
          )}
          {cap > 0 && filled > 0 && (
            <Circle cx={centre + radius * Math.cos(end)} cy={centre + radius * Math.sin(end)} r={cap} fill={colour} />
          )}
        </G>
      </Svg>
      <View style={styles.inside}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  inside: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
