import { useState } from 'react';
import { Exercising } from '@/assets/pictures/exercising';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { OptionButtons } from '@/shared/assessments/OptionButtons';
import { QuestionText } from './QuestionText';
import { DemoFilm } from './DemoFilm';
import { TestFrame } from './TestFrame';
import { useFitnessTest } from './useFitnessTest';
import { useTestPicture } from './useTestPicture';

/** Two stretches: for each of them how it goes, a film, and how far one came. */
export default function Flexibility() {
  const taking = useFitnessTest('Flexibility');
  const { page, chosen } = taking;
  const size = useTestPicture();
  const [filmOpened, setFilmOpened] = useState(false);
  const isFirst = page < 4;
  const step = (page - 1) % 3;
  const picture = <Exercising pose={isFirst ? 'seated-bend' : 'chair-twist'} size={size} />;
  return (
    <TestFrame taking={taking} controls={step < 2 ? [{ desc: 'Next', actionPress: taking.next }] : []}>
      {step === 0 && (
        <>
          {picture}
          <CustomText
            desc={isFirst ? 'Get on your yoga mat for this one!' : 'Grab a chair!'}
            h2
            bold
            center
            textColor={colorSchemes.white}
          />
        </>
      )}
      {step === 1 && <DemoFilm key={page} film={taking.demo} opened={filmOpened} onOpen={setFilmOpened} />}
      {step === 2 && (
        <>
          <QuestionText text={taking.questionText} />
          {picture}
          <OptionButtons
            large
            options={taking.options}
            isChosen={({ alias }) => String(alias) === chosen}
            onChoose={({ alias, optionScore }) => void taking.answer(alias, optionScore)}
          />
        </>
      )}
    </TestFrame>
  );
}
