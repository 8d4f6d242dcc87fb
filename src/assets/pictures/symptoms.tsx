import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from '@/components/vector';
import type { SymptomImage } from '@/domain/cycle/symptoms';
import { Frame, ink } from './frame';

const skin = '#F3C9A9';
const line = { fill: 'none', stroke: ink.deep, strokeWidth: 5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const spot = (x: number, y: number) => (
  <G key={`${x} ${y}`}>
    <Circle cx={x} cy={y} r={13} fill={ink.red} opacity={0.3} />
    <Circle cx={x} cy={y} r={6} fill={ink.red} />
  </G>
);

/** Shoulders to hips, with what hurts. */
const body = (...signs: ReactNode[]) => (
  <>
    <Path d="M36 24c10 5 38 5 48 0 6 12 2 22-4 32 2 14 12 22 13 40H27c1-18 11-26 13-40-6-10-10-20-4-32z" fill={skin} />
    <Path d="M30 84h60l3 14a56 56 0 0 1-66 0z" fill={ink.teal} />
    {signs}
  </>
);

const face = (features: ReactNode, colour: string = ink.gold) => (
  <>
    <Circle cx={60} cy={60} r={38} fill={colour} />
    {features}
  </>
);

const eyes = (
  <>
    <Circle cx={47} cy={55} r={4.5} fill={ink.deep} />
    <Circle cx={73} cy={55} r={4.5} fill={ink.deep} />
  </>
);
const drop = (x: number, y: number) => <Path d={`M${x} ${y}c6 8 7 10 7 13a7 7 0 0 1-14 0c0-3 1-5 7-13z`} fill={ink.blue} />;

const drawings: Record<SymptomImage, ReactNode> = {
  abdominalCrampsImage: body(<Path key="cramp" d="m64 50-12 15h14l-12 17" {...line} stroke={ink.red} />),
  pelvicPainImage: body(spot(60, 80)),
  lowBackacheImage: body(<Path key="spine" d="M60 34v40" {...line} strokeDasharray="3 9" />, spot(60, 76)),
  breastTendernessImage: body(spot(48, 44), spot(72, 44)),
  bloatingImage: body(<Circle key="belly" cx={60} cy={70} r={20} fill={ink.rose} />, <Path key="air" d="M49 70a11 11 0 0 1 11-11M60 81a11 11 0 0 0 11-11" {...line} stroke={ink.red} strokeWidth={4} />),
  acneImage: face(<>{eyes}<Path d="M50 76q10 6 20 0" {...line} /><Circle cx={37} cy={68} r={4} fill={ink.red} /><Circle cx={45} cy={74} r={3} fill={ink.red} /><Circle cx={80} cy={69} r={4} fill={ink.red} /><Circle cx={62} cy={38} r={3.5} fill={ink.red} /></>, skin),
  cravingsImage: (
    <>
      <Path d="M36 62h48l-7 34H43z" fill={ink.teal} />
      <Path d="M32 62c-4-12 6-18 12-18 2-12 26-14 32 0 8 0 16 8 12 18z" fill={ink.rose} />
      <Circle cx={60} cy={30} r={8} fill={ink.red} />
      <Path d="m50 66 3 26M70 66l-3 26" {...line} stroke={ink.mint} strokeWidth={3} />
    </>
  ),
  fatiqueImage: (
    <>
      <Rect x={24} y={42} width={66} height={38} rx={8} fill={ink.white} stroke={ink.deep} strokeWidth={5} />
      <Rect x={92} y={53} width={7} height={16} rx={3} fill={ink.deep} />
      <Rect x={31} y={49} width={12} height={24} rx={3} fill={ink.red} />
    </>
  ),
  othersImage: [36, 60, 84].map((x) => <Circle key={x} cx={x} cy={60} r={8} fill={ink.blue} />),
  crankyImage: face(<>{eyes}<Path d="m38 44 15 4M82 44l-15 4M48 78l8-4 8 4 8-4" {...line} /></>),
  lazyImage: face(<Path d="M40 55h14M66 55h14M50 75q12 5 20-2" {...line} />),
  stressedImage: face(<Path d="m41 49 11 6-11 6M79 49l-11 6 11 6M44 78l6-5 6 5 6-5 6 5 6-5" {...line} />),
  anxiousImage: face(<>{eyes}<Path d="m39 46 13-5M81 46l-13-5" {...line} /><Circle cx={60} cy={77} r={6} fill={ink.deep} />{drop(91, 34)}</>),
  angryImage: face(<>{eyes}<Path d="m37 41 17 8M83 41l-17 8M46 80q14-12 28 0" {...line} /></>, '#F08A76'),
  emotionalImage: face(<>{eyes}<Path d="M49 79q11-8 22 0" {...line} />{drop(46, 61)}</>),
};

/** One symptom or mood. */
export const SymptomPicture = ({ name, size }: { name: SymptomImage; size: number }) => (
  <Frame size={size}>{drawings[name]}</Frame>
);
