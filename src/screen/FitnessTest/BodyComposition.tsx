import { useState } from 'react';
import { Measuring } from '@/assets/pictures/measuring';
import { useIsSmallPhone } from '@/components/appWindow';
import { heightMeasure, heightOf, waistInCm, waistMeasure } from '@/domain/assessments/measures';
import type { Waist } from '@/domain/assessments/measures';
import { cmtoInch, rounded } from '@/domain/basics/units';
import { MeasurePage } from '@/shared/assessments/MeasurePage';
import { useAppSelector } from '@/store';
import { TestFrame } from './TestFrame';
import { useFitnessTest } from './useFitnessTest';
import { useTestPicture } from './useTestPicture';

const USUAL_WAIST_IN_INCHES = 48;
const USUAL_HEIGHT = 168;

/** Up to 160 cm and 49.9 in around the waist, and up to 243 cm and 8 ft. */
const ticks = { waist: [111, 300], height: [184, 73] } as const;

/** Waist and height, which start from the profile. */
export default function BodyComposition() {
  const taking = useFitnessTest('BodyComposition');
  const [{ fitness, gender }] = useState(useAppSelector((state) => state.product.profileDetails));
  // With a ruler below it there is less room.
  const size = useTestPicture() * (useIsSmallPhone() ? 0.6 : 0.8);
  const [waist, setWaist] = useState<Waist>(fitness?.waist ? cmtoInch(fitness.waist) : USUAL_WAIST_IN_INCHES);
  const [height, setHeight] = useState(heightOf(rounded(fitness?.heightInCentimetersScale || USUAL_HEIGHT)));
  const [waistUnit, setWaistUnit] = useState<0 | 1>(0);
  const [heightUnit, setHeightUnit] = useState<0 | 1>(0);
  const sex = gender?.toLowerCase();
  const picture = (part: 'waist' | 'height') =>
    (sex === 'male' || sex === 'female') && <Measuring part={part} sex={sex} size={size} />;

  return (
    <TestFrame
      taking={taking}
      controls={[
        taking.page === 1
          ? { desc: 'Next', actionPress: () => taking.answer(waistInCm(waist)) }
          : { desc: 'Submit', actionPress: () => taking.answer(height.centimetres) },
      ]}
    >
      {taking.page === 1 ? (
        <MeasurePage
          key="waist"
          name="Waist"
          picture={picture('waist')}
          question={taking.questionText}
          measure={waistMeasure}
          ticks={ticks.waist}
          held={waist}
          onChange={setWaist}
          unit={waistUnit}
          onUnit={setWaistUnit}
        />
      ) : (
        <MeasurePage
          key="height"
          name="Height"
          picture={picture('height')}
          question={taking.questionText}
          measure={heightMeasure}
          ticks={ticks.height}
          held={height}
          onChange={setHeight}
          unit={heightUnit}
          onUnit={setHeightUnit}
        />
      )}
    </TestFrame>
  );
}
