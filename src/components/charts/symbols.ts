export type PointSymbol = 'circle' | 'square' | 'triangle' | 'hexagon';

const corners: Record<Exclude<PointSymbol, 'circle' | 'square'>, { count: number; reach: number }> = {
  triangle: { count: 3, reach: 1.35 },
  hexagon: { count: 6, reach: 1.1 },
};

/** The outline of a point's picture around its middle, as wide as twice the radius. */
export function symbolPath(symbol: PointSymbol, x: number, y: number, radius: number): string {
  if (symbol === 'circle') {
    const half = `a${radius},${radius} 0 1,0`;
    return `M${x - radius},${y}${half} ${radius * 2},0${half} ${-radius * 2},0Z`;
  }
  if (symbol === 'square') {
    const side = radius * 1.8;
    return `M${x - side / 2},${y - side / 2}h${side}v${side}h${-side}Z`;
  }
  const { count, reach } = corners[symbol];
  const points = Array.from({ length: count }, (_, corner) => {
    const angle = (corner / count) * 2 * Math.PI - Math.PI / 2;
    return `${x + radius * reach * Math.cos(angle)},${y + radius * reach * Math.sin(angle)}`;
  });
  return `M${points.join('L')}Z`;
}

/** A small flag whose pole stands on a line. */
export const flagPath = (x: number, y: number) => `M${x - 1},${y}v-22h2v1h13l-4,5l4,5h-13v11Z`;
