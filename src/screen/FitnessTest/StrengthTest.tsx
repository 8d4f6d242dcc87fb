import { useEffect, useState } from 'react';
import { Exercising, StopwatchPicture } from '@/assets/pictures/exercising';
import type { ExercisePose } from '@/assets/pictures/exercising';
import { CustomText } from '@/components/CustomText';
import { ScrollPicker } from '@/components/pickers/ScrollPicker';
import { colorSchemes } from '@/components/theme';
import { useInFront } from '@/components/useInFront';
import { resetAt, started, stopped } from '@/domain/time/stopwatch';
import type { Stopwatch } from '@/domain/time/stopwatch';
import { keepAwake } from '@/platform/wakefulness';
import { QuestionText } from './QuestionText';
import type { BarControl } from './BottomBar';
import { RunningStopwatch } from './RunningStopwatch';
import { DemoFilm } from './DemoFilm';
import { TestFrame } from './TestFrame';
import { useFitnessTest } from './useFitnessTest';
import { useTestPicture } from './useTestPicture';

interface StrengthProps {
  route: 'UpperBody' | 'LowerBody' | 'CoreStrength';
  pose: ExercisePose;
  instruction: string;
  /** How long it is done; a test without a limit has no clock. */
  seconds?: number;
  /** "Reset" also starts the clock, and it runs on while one looks at the pages before. */
  keepsRunning?: boolean;
}

const counts = Array.from({ length: 100 }, (_, place) => place + 1);

/** An exercise that is done as often as possible: how it goes, a film, the clock, and how many there were. */
function StrengthTest({ route, pose, instruction, seconds, keepsRunning = false }: StrengthProps) {
  const taking = useFitnessTest(route);
  const { page, next } = taking;
  const size = useTestPicture();
  const inFront = useInFront();
  const [watch, setWatch] = useState<Stopwatch>(stopped);
  const [count, setCount] = useState(0);
  const [filmOpened, setFilmOpened] = useState(false);
  const running = watch.since !== undefined;
  const content = page === 3 && seconds === undefined ? 4 : page;

  // Nothing but the page itself tells that the time is over.
  const awake = running && inFront;
  useEffect(() => {
    if (!awake) return;
    keepAwake(true);
    return () => keepAwake(false);
  }, [awake]);

  const back = () => {
    setWatch(keepsRunning ? resetAt(watch, Date.now()) : stopped);
    taking.back();
  };
  const reset = () => {
    const anew = resetAt(watch, Date.now());
    setWatch(keepsRunning ? started(anew, Date.now()) : anew);
  };
  const onward = { desc: 'Next', actionPress: next };
  const controls: BarControl[] =
    content < 3
      ? [onward]
      : content === 3
        ? [
            { desc: 'Reset', actionPress: reset, secondary: true },
            ...(running ? [] : [{ desc: 'Start', actionPress: () => setWatch(started(watch, Date.now())) }]),
          ]
        : [{ desc: 'Submit', disabled: count === 0, actionPress: () => taking.answer(count) }];

  return (
    <TestFrame taking={taking} onBack={back} controls={controls}>
      {content === 1 && (
        <>
          <Exercising pose={pose} size={size} />
          <CustomText desc={instruction} h3 semibold center textColor={colorSchemes.white} />
        </>
      )}
      {content === 2 && <DemoFilm film={taking.demo} opened={filmOpened} onOpen={setFilmOpened} />}
      {content === 3 && (
        <>
          <StopwatchPicture size={size} />
          <RunningStopwatch
            watch={watch}
            limit={seconds}
            onOver={() => {
              setWatch(stopped);
              next();
            }}
          />
        </>
      )}
      {content === 4 && (
        <>
          <Exercising pose={pose} size={size} />
          <QuestionText text={taking.questionText} />
          <ScrollPicker
            accessibilityLabel="How many"
            dataSource={counts}
            selectedIndex={Math.max(count - 1, 0)}
            itemHeight={50}
            wrapperHeight={120}
            scrollerWidth={100}
            wrapperBackground="transparent"
            borderColor={colorSchemes.white}
            onValueChange={setCount}
          />
        </>
      )}
    </TestFrame>
  );
}

export const UpperBody = () => (
  <StrengthTest
    route="UpperBody"
    pose="push-up"
    instruction={'It’s push-up time! \n\n Perform as many knee push-ups as you can without a break, and keep counting!'}
  />
);

export const LowerBody = () => (
  <StrengthTest
    route="LowerBody"
    pose="chair-stand"
    instruction={
      'It’s time for some chair-sit-to-stands!\n\nPerform as many as you can in 30 seconds!\n\nDon’t forget to keep counting!'
    }
    seconds={30}
  />
);

export const CoreStrength = () => (
  <StrengthTest
    route="CoreStrength"
    pose="sit-up"
    instruction={
      'Let’s do some sit-ups! \n\nPerform as many sit-ups as you can in 1 minute! \n\nDon’t forget to keep counting!'
    }
    seconds={60}
    keepsRunning
  />
);
