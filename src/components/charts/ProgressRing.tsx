import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from '../vector';
import { GrowingArc } from './GrowingArc';
import { dash } from './GrowingArc/types';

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
  /** How long it takes to a new value, in milliseconds. */
  growsFor?: number;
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
  growsFor,
  children,
}: ProgressRingProps) {
  const centre = size / 2;
  const radius = centre - Math.max(lineWidth / 2, trackWidth / 2, cap);
  const start = sweep === 360 ? -90 : 90 + (360 - sweep) / 2;

  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={label} style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        <Circle
          cx={centre}
          cy={centre}
          r={radius}
          fill="none"
          stroke={trackColour}
          strokeWidth={trackWidth}
          strokeLinecap="round"
          strokeDasharray={dash({ radius, sweep })}
          transform={`rotate(${start} ${centre} ${centre})`}
        />
      </Svg>
      <GrowingArc
        size={size}
        radius={radius}
        lineWidth={lineWidth}
        colour={colour}
        start={start}
        sweep={sweep}
        percent={Math.min(Math.max(percent, 0), 100)}
        cap={cap}
        growsFor={growsFor}
      />
      <View style={styles.inside}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  inside: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
