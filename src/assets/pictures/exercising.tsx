/*
 * Draws line figures for exercises, the introduction's pages, a stopwatch and a mark for the
 * fitness level. An exercise is stored as data: a few path strings and a head position per pose,
 * which one component strokes in fixed widths and colours. The introduction and the stopwatch are
 * drawn directly on Frame, while the level mark has a wide Svg of its own and works out its shapes
 * from the level's place in a table.
 */
import { colorSchemes } from '@/components/theme';
import { Circle, Path, Rect, Svg } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/**
 * Spread into each stroked path so that it gets round ends and no filled area. Without "as const"
 * the values would widen to plain strings, which props limited to certain words refuse.
 */
const lines = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * One figure on the 120 by 120 grid. The strings are SVG path data for centre lines; thickness and
 * colour are added when drawn, so limbs need room for half their stroke on either side.
 */
interface Pose {
  /** Behind the figure: chair, mat or way. */
  around?: string;
  /** Where the head is. */
  head: readonly [x: number, y: number];
  /**
   * Stroked 17 wide, so a single short line is enough for a body.
   */
  trunk: string;
  /**
   * Both legs in one string; each M starts another leg.
   */
  legs: string;
  /**
   * Both arms in one string, drawn over the trunk.
   */
  arms: string;
  /** Where the movement goes. */
  move?: string;
}

/**
 * A flat line at height 97, shared by the poses on the floor so that they rest at the same level.
 */
const MAT = 'M18 97h84';

/**
 * "satisfies" checks each entry against Pose yet keeps the exact keys, from which ExercisePose is
 * made. A plain Record<string, Pose> annotation would turn that type into any string.
 */
const poses = {
  walk: {
    around: 'M24 101h72',
    head: [62, 25],
    trunk: 'M60 43l-2 20',
    legs: 'M58 66l13 15 3 17h6M57 66l-9 17-13 12 4 4',
    arms: 'M60 42l13 14 12-4M59 42l-13 13-3 13',
  },
  run: {
    around: 'M28 101h68',
    head: [73, 26],
    trunk: 'M67 43l-8 19',
    legs: 'M59 65l17 9-4 21h7M58 65l-11 17-17 1v6',
    arms: 'M67 43l13 13 12-9M66 42l-17 5-5 13',
    move: 'M18 44h16M14 56h14M20 68h10',
  },
  'push-up': {
    around: MAT,
    head: [95, 50],
    trunk: 'M80 60L56 73',
    legs: 'M52 76L38 91l-18-6',
    arms: 'M81 60l1 32h7',
    move: 'M66 40v14M61 49l5 6 5-6',
  },
  'chair-stand': {
    around: 'M28 44v53M28 72h25M52 72v25',
    head: [66, 30],
    trunk: 'M61 47l-9 19',
    legs: 'M52 69l20 5-3 22h8',
    arms: 'M62 47l10 11 15-2',
    move: 'M92 62V40M86 47l6-7 6 7',
  },
  'sit-up': {
    around: MAT,
    head: [40, 46],
    trunk: 'M43 63l11 20',
    legs: 'M56 88l20-22 12 26h7',
    arms: 'M43 62l16 3 12-7',
    move: 'M15 80q-2-14 7-26M14 59l9-6 2 10',
  },
  'seated-bend': {
    around: MAT,
    head: [76, 62],
    trunk: 'M60 66L41 79',
    legs: 'M38 90h56v-9',
    arms: 'M62 67l14 12 16-2',
    move: 'M48 42q16-10 30-2M71 33l8 7-8 6',
  },
  'chair-twist': {
    around: 'M42 38h36M42 38v60M78 38v60M42 76h36',
    head: [60, 28],
    trunk: 'M60 48v20',
    legs: 'M54 76l-6 6v16h-6M66 76l6 6v16h6',
    arms: 'M52 47l7 14 18 2M68 46l20 5-4 14',
    move: 'M18 48q-1 15 13 22M23 73h9l-1-9',
  },
} satisfies Record<string, Pose>;

/**
 * Adding an entry to the table adds its name here.
 */
export type ExercisePose = keyof typeof poses;

/** Somebody in the middle of an exercise. */
export function Exercising({ pose, ...props }: PictureProps & { pose: ExercisePose }) {
  // The Pose annotation matters: walk has no move, and without it the optional field could not be
  // read from the union of entries. For walk the last path simply gets an undefined d. The way or
  // chair is drawn first and the head after the limbs, so nearer parts cover further ones.
  const { around, head, trunk, legs, arms, move }: Pose = poses[pose];
  return (
    <Frame {...props}>
      <Path d={around} stroke={ink.grey} strokeWidth={6} {...lines} />
      <Path d={legs} stroke={ink.deep} strokeWidth={8} {...lines} />
      <Path d={trunk} stroke={ink.teal} strokeWidth={17} {...lines} />
      <Path d={arms} stroke={ink.blue} strokeWidth={7} {...lines} />
      <Circle cx={head[0]} cy={head[1]} r={10} fill={ink.red} />
      <Path d={move} stroke={ink.gold} strokeWidth={4} {...lines} />
    </Frame>
  );
}

/** What the introduction says, a picture for each of its pages. */
export function FitnessStep({ step, ...props }: PictureProps & { step: number }) {
  // Steps count from 0: raised arms, a squat with dumbbells, a screen with a mat, a medal. Any
  // other number leaves just the empty round ground. The first two share the same trunk and head
  // and differ in limbs.
  return (
    <Frame {...props}>
      {step === 0 && (
        <>
          <Path d="M54 76l-6 24M66 76l6 24" stroke={ink.deep} strokeWidth={8} {...lines} />
          <Path d="M60 52v18" stroke={ink.teal} strokeWidth={19} {...lines} />
          <Path d="M53 49L36 36l-5-15M67 49l17-13 5-15" stroke={ink.blue} strokeWidth={7} {...lines} />
          <Circle cx={60} cy={30} r={10} fill={ink.red} />
        </>
      )}
      {step === 1 && (
        <>
          <Path d="M55 76l-15 9v15h-6M65 76l15 9v15h6" stroke={ink.deep} strokeWidth={8} {...lines} />
          <Path d="M60 52v18" stroke={ink.teal} strokeWidth={19} {...lines} />
          <Path d="M53 49L37 57l-7-17M67 49l16 8 7-17" stroke={ink.blue} strokeWidth={7} {...lines} />
          <Circle cx={60} cy={30} r={10} fill={ink.red} />
          <Path d="M22 34h16M82 34h16" stroke={ink.deep} strokeWidth={4} {...lines} />
          <Path d="M22 28v12M38 28v12M82 28v12M98 28v12" stroke={ink.gold} strokeWidth={6} {...lines} />
        </>
      )}
      {step === 2 && (
        <>
          <Rect x={40} y={20} width={40} height={56} rx={7} fill={ink.deep} />
          <Rect x={45} y={27} width={30} height={42} rx={3} fill={ink.white} />
          <Path d="M55 39v18l14-9z" fill={ink.red} />
          <Path d="M24 92h60" stroke={ink.teal} strokeWidth={11} {...lines} />
          <Circle cx={88} cy={88} r={10} fill={ink.teal} />
          <Path d="M88 92a4 4 0 1 1 4-4" stroke={ink.white} strokeWidth={2.5} {...lines} />
        </>
      )}
      {step === 3 && (
        <>
          <Path d="M44 18l12 32M76 18L64 50" stroke={ink.red} strokeWidth={11} {...lines} />
          <Circle cx={60} cy={70} r={25} fill={ink.gold} />
          <Path d="M60 54l5 10 11 2-8 8 2 11-10-5-10 5 2-11-8-8 11-2z" fill={ink.white} />
        </>
      )}
    </Frame>
  );
}

/** For an exercise that is done against the clock. */
export function StopwatchPicture(props: PictureProps) {
  // The gold wedge runs from the top of the dial to 84, 76, which is 24 across and 10 down from
  // the centre and so exactly 26 away, on the white rim. The hand lies close to the wedge's end,
  // at about 19 seconds.
  return (
    <Frame {...props}>
      <Path d="M60 30V19M51 18h18M85 39l6-6" stroke={ink.deep} strokeWidth={7} {...lines} />
      <Circle cx={60} cy={66} r={34} fill={ink.blue} />
      <Circle cx={60} cy={66} r={26} fill={ink.white} />
      <Path d="M60 66V40a26 26 0 0 1 24 36z" fill={ink.gold} />
      <Path d="M60 66l16 7" stroke={ink.red} strokeWidth={4} {...lines} />
      <Circle cx={60} cy={66} r={4} fill={ink.red} />
    </Frame>
  );
}

/**
 * The order of the keys is the ranking from lowest to highest; FitnessLevelMark counts on it.
 */
const grounds = { low: ink.gold, average: '#7CCBE8', good: '#7BDB8A' } as const;

/** One, two or three steps of a stair, with a flag on the one that was reached. */
export function FitnessLevelMark({
  level,
  ...size
}: {
  level: keyof typeof grounds;
  width: number;
  height: number;
}) {
  // Place of the level from 0 to 2. Steps up to it all take this level's one colour, the rest a
  // neutral one. For average it is 1: the flagpole stands at x 53 and runs from 36 up to 14,
  // ending 2 above the second step, whose top is at 38. Each step is 12 taller and starts 12
  // higher, so all stand on 62.
  const reached = Object.keys(grounds).indexOf(level);
  return (
    <Svg {...size} viewBox="0 0 112 64">
      {[0, 1, 2].map((step) => (
        <Rect
          key={step}
          x={8 + step * 33}
          y={50 - step * 12}
          width={30}
          height={12 + step * 12}
          rx={3}
          fill={step <= reached ? grounds[level] : colorSchemes.boxbgcolor}
        />
      ))}
      <Path
        d={`M${20 + reached * 33} ${48 - reached * 12}V${26 - reached * 12}l14 6-14 6`}
        stroke={ink.white}
        strokeWidth={3.5}
        strokeLinejoin="round"
        strokeLinecap="round"
        fill={ink.red}
      />
    </Svg>
  );
}
