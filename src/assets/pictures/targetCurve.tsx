import { Circle, Path, Svg } from '@/components/vector';
import { ink } from './frame';

/** A line that falls from today's value to the one aimed at; three quarters as high as wide. */
export function TargetCurve({ width }: { width: number }) {
  return (
    <Svg width={width} height={width * 0.75} viewBox="0 0 320 240">
      <Path d="M30 10v220h280" stroke={ink.white} strokeWidth={2} strokeOpacity={0.6} fill="none" />
      <Path d="M30 83h280M30 156h280" stroke={ink.white} strokeWidth={1} strokeOpacity={0.2} fill="none" />
      <Path d="M50 62C140 62 180 172 290 176V230H50z" fill={ink.teal} fillOpacity={0.3} />
      <Path d="M50 62C140 62 180 172 290 176" stroke={ink.teal} strokeWidth={5} strokeLinecap="round" fill="none" />
      <Circle cx={50} cy={62} r={8} fill={ink.red} stroke={ink.white} strokeWidth={2} />
      <Circle cx={290} cy={176} r={8} fill={ink.gold} stroke={ink.white} strokeWidth={2} />
    </Svg>
  );
}
