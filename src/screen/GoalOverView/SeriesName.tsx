import { symbolPath } from '@/components/charts/symbols';
import { Path, Svg } from '@/components/vector';
import type { SeriesSymbol } from './testCharts';
import { colorSchemes } from '@/components/theme';

/** The picture of a chart's points, beside the name of what they stand for. */
export function SeriesName({ symbol }: { symbol: SeriesSymbol }) {
  if (symbol === 'none') return null;
  return (
    <Svg width={16} height={16}>
      <Path d={symbolPath(symbol, 8, 8, 5)} fill={colorSchemes.white} stroke="#913037" strokeWidth={2} />
    </Svg>
  );
}
