import { symbolPath } from '@/components/charts/symbols';
import { Path, Svg } from '@/components/vector';
import type { PointSymbol } from './testCharts';
import { colorSchemes } from '@/components/theme';

/** The picture of a chart's points, beside the name of what they stand for. */
export function Mark({ symbol }: { symbol: PointSymbol }) {
  if (symbol === 'none') return null;
  return (
    <Svg width={16} height={16}>
      <Path d={symbolPath(symbol, 8, 8, 5)} fill={colorSchemes.white} stroke="#913037" strokeWidth={2} />
    </Svg>
  );
}
