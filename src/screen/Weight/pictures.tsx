/*
 * Draws the two round pictures of the weighing pages as vectors, each in a 200 by 200 box centred
 * on 100, 100.
 */
import { Circle, Path, Rect, Svg } from '@/components/vector';

/** A bathroom scale in a circle. */
export const WeightMachine = () => (
  <Svg width={200} height={200} viewBox="0 0 200 200">
    <Circle cx={100} cy={100} r={98} fill="#E3F3F5" />
    <Rect x={45} y={48} width={110} height={110} rx={20} fill="#ffffff" />
    <Rect x={45} y={48} width={110} height={110} rx={20} fill="none" stroke="#0c608a" strokeWidth={4} />
    <Path d="M70 92a30 30 0 0 1 60 0z" fill="#2ac5cc" />
    <Path d="M100 90l11-18" stroke="#0c608a" strokeWidth={4} strokeLinecap="round" />
    <Path
      d="M74 112c-6 9-6 26 2 30 9 3 10-9 9-18s-6-17-11-12zM126 112c6 9 6 26-2 30-9 3-10-9-9-18s6-17 11-12z"
      fill="#DCECF5"
    />
  </Svg>
);

/**
 * Radii from the largest to the smallest, as later circles are painted over earlier ones. The
 * opacities rise with the place, 0.1, 0.18 and 0.26, and add up where circles overlap, so the
 * picture grows whiter towards the middle. Each radius is also a key and must differ from the
 * others.
 */
const waves = [96, 72, 48];

/** A phone's waves, looking for a scale. */
export const ScanningCircle = () => (
  <Svg width={200} height={200} viewBox="0 0 200 200">
    {waves.map((radius, place) => (
      <Circle key={radius} cx={100} cy={100} r={radius} fill="#ffffff" fillOpacity={0.1 + place * 0.08} />
    ))}
    <Circle cx={100} cy={100} r={28} fill="#ffffff" />
    <Path
      d="M91 91l18 18-9 8V83l9 8-18 18"
      fill="none"
      stroke="#0c608a"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
