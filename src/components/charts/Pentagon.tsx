import { View } from 'react-native';
import { Circle, Defs, Line, LinearGradient, Path, Stop, Svg } from '../vector';
import { colorSchemes } from '../theme';

interface PentagonProps {
  width: number;
  height?: number;
  dotHeight?: number;
  SleepPercentage?: number | null;
  FitnessPercentage?: number | null;
  MedicationPercentage?: number | null;
  SelfTestPercentage?: number | null;
  DietPercentage?: number | null;
}

const margin = 8;
const target = [80, 80, 60, 60, 80];

/** A score as the chart draws it: never above the outer ring, and 0 when there is none. */
function drawnScore(score: number | null | undefined): number {
  return typeof score === 'number' && Number.isFinite(score) ? Math.min(Math.max(score, 0), 100) : 0;
}

/** The five pillar scores on five axes: sleep upwards, then fitness, medicines, self-tests and nutrition to the left around. */
export function Pentagon({ width, height = 300, dotHeight = 5, ...scores }: PentagonProps) {
  const pillars = [
    ['Sleep', scores.SleepPercentage],
    ['Fitness', scores.FitnessPercentage],
    ['Medical Adherence', scores.MedicationPercentage],
    ['Self Testing', scores.SelfTestPercentage],
    ['Nutrition', scores.DietPercentage],
  ] as const;
  const values = pillars.map(([, score]) => drawnScore(score));
  const reach = Math.min(width, height) / 2 - margin;

  const corner = (axis: number, percent: number) => {
    const angle = ((90 + axis * 72) * Math.PI) / 180;
    const distance = (reach * percent) / 100;
    return { x: width / 2 + distance * Math.cos(angle), y: height / 2 - distance * Math.sin(angle) };
  };
  const shape = (percents: number[]) =>
    `M${percents
      .map((percent, axis) => corner(axis, percent))
      .map(({ x, y }) => `${x} ${y}`)
      .join(' L')}Z`;
  const even = (percent: number) => shape(target.map(() => percent));

  const label = pillars.map(([name], axis) => `${name} ${Math.trunc(values[axis] ?? 0)} percent`);

  return (
    <View accessible accessibilityRole="image" accessibilityLabel={`Your health scores: ${label.join(', ')}`}>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient id="scores" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#3ddecc" />
            <Stop offset="1" stopColor="#ff967c" />
          </LinearGradient>
        </Defs>
        <Path d={even(100)} fill={colorSchemes.tealish} fillOpacity={0.3} />
        {[80, 60, 40, 20].map((percent) => (
          <Path key={percent} d={even(percent)} fill="none" stroke={colorSchemes.white} strokeWidth={0.6} />
        ))}
        <Path d={shape(target)} fill="none" stroke="#2dc7cb" strokeWidth={2} />
        <Path d={shape(values)} fill="url(#scores)" fillOpacity={0.7} stroke={colorSchemes.white} strokeWidth={2} />
        {values.map((value, axis) => {
          const { x, y } = corner(axis, value);
          return (
            <Circle key={axis} cx={x} cy={y} r={dotHeight} fill={colorSchemes.white} stroke="#7ddbdd" strokeWidth={2} />
          );
        })}
        {target.map((_, axis) => {
          const { x, y } = corner(axis, 100);
          return (
            <Line
              key={axis}
              x1={width / 2}
              y1={height / 2}
              x2={x}
              y2={y}
              stroke={colorSchemes.white}
              strokeWidth={0.3}
            />
          );
        })}
      </Svg>
    </View>
  );
}
