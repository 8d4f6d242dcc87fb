import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Applause } from '@/assets/pictures/applause';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useCountdown } from '@/components/useCountdown';
import { useInFront } from '@/components/useInFront';
import { moveOn, restSeconds } from '@/domain/media/exerciseFlow';
import { messageInTurn } from '@/domain/media/exerciseMessages';
import { isDone } from '@/domain/media/exercises';
import { useAppNavigation } from '@/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setExerciseRestMessageIndex, storeMove } from '@/store/actions';
import { TimeLeft } from './TimeLeft';
import { ExerciseHeader } from './ExerciseHeader';

/** Counts down the rest between two sets, or the break between two exercises. */
export default function ExerciseRest() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const inFront = useInFront();
  const product = useAppSelector((state) => state.product);
  // What the rest is for stays, also when the next exercise has its turn already.
  const [status] = useState(product.currentExerciseStatus);
  const [next] = useState(product.upcomingExercise);
  const [message] = useState(() => messageInTurn(product.exerciseSetMessages, product.exerciseSetMessageIndex));
  const isBreak = isDone(status);
  const toList = () => navigation.navigate('ExerciseList', { selectedDate: status.selectedDate });

  const moved = useRef(false);
  const moveOnce = () => {
    if (moved.current || !navigation.isFocused()) return;
    moved.current = true;
    const move = moveOn(product.allExercises, status, 'restOver');
    dispatch(storeMove(move));
    if (move.opens === 'Exercise') navigation.navigate('Exercise');
    else toList();
  };
  const countdown = useCountdown({ from: restSeconds(status), waits: !inFront, onEnd: moveOnce });

  const turnMessage = useEffectEvent(() => isBreak && dispatch(setExerciseRestMessageIndex(message.next)));
  useEffect(() => void turnMessage(), []);

  return (
    <View style={styles.page}>
      <ExerciseHeader title="Exercise" onBack={navigation.goBack} onExit={toList} />
      <ScrollView contentContainerStyle={styles.middle}>
        {isBreak && (
          <>
            <Applause size={96} />
            <CustomText desc={message.text} h3 bold center textColor={colorSchemes.blackTwo} />
            <CustomText
              desc={`Next exercise : ${next.name ?? ''}`}
              h5
              semibold
              center
              textColor={colorSchemes.greyBlack}
            />
          </>
        )}
        <CustomText accessibilityRole="header" desc="Rest" h2 bold textColor={colorSchemes.appThemeblue} />
        <TimeLeft countdown={countdown} canPause={!isBreak} named />
      </ScrollView>
      <View style={styles.bar}>
        <Button label={isBreak ? 'Start Next Exercise' : 'Start Next Set'} onPress={moveOnce} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 18, padding: 20 },
  bar: { padding: 16 },
});
