/*
 * Keeps one ready-made drawing per cycle mark on a 24 by 24 grid and shows the one asked for,
 * scaled to the given size.
 */
import type { ReactNode } from 'react';
import { Circle, Path, Svg } from '@/components/vector';

export type CycleMark =
  | 'periodDayImage'
  | 'predictedPeriodImage'
  | 'fertileWindowDotImage'
  | 'ovulatinDayImage'
  | 'selectedDateImage'
  | 'getSomeImage';

const pink = '#FD9CC2';
/**
 * One circle above the middle is turned about 12, 12 in steps of 60 degrees; at 180 it lands at
 * 12, 18. The keys are needed because the circles become children in an array.
 */
const petals = [0, 60, 120, 180, 240, 300].map((angle) => (
  <Circle key={angle} cx={12} cy={6} r={4.2} fill="#7A4FB5" transform={`rotate(${angle} 12 12)`} />
));

/**
 * The Record type makes a newly added mark fail to compile until it has a drawing here.
 */
const drawings: Record<CycleMark, ReactNode> = {
  periodDayImage: <Circle cx={12} cy={12} r={10} fill={pink} />,
  predictedPeriodImage: <Circle cx={12} cy={12} r={9.5} fill="white" stroke={pink} strokeWidth={3.5} strokeDasharray="4 3.5" />,
  fertileWindowDotImage: <Circle cx={12} cy={12} r={8.5} fill="#1F9C8F" stroke="white" strokeWidth={2} />,
  ovulatinDayImage: [...petals, <Circle key="heart" cx={12} cy={12} r={4} fill="#FACD64" />],
  selectedDateImage: <Path d="M3 6h18l-9 14z" fill="#4A4F9E" />,
  getSomeImage: (
    <Path d="M12 21 10.6 19.7C5.4 15 2 12 2 8.2 2 5.1 4.4 2.8 7.5 2.8c1.7 0 3.4.8 4.5 2.1 1.1-1.3 2.8-2.1 4.5-2.1 3.1 0 5.5 2.3 5.5 5.4 0 3.8-3.4 6.8-8.6 11.5z" fill="#C4273F" stroke="white" strokeWidth={1.4} />
  ),
};

/** What marks a day of the cycle; the legend names them. */
export const CycleMarkPicture = ({ name, size }: { name: CycleMark; size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    {drawings[name]}
  </Svg>
);
