import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Confetti } from '@/assets/pictures/confetti';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes, themeColour } from '@/components/theme';
import { messageInTurn } from '@/domain/media/exerciseMessages';
import { useAppNavigation } from '@/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setExerciseRoutineMessageIndex } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';

/** The end of a routine. Every way out leads to its list. */
export default function ExercisesComplete() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const product = useAppSelector((state) => state.product);
  const { category, selectedDate } = product.currentExerciseStatus;
  const [message] = useState(() =>
    messageInTurn(product.exerciseRoutineCompleteMessages, product.exerciseRoutineCompleteMessageIndex),
  );
  const turnMessage = useEffectEvent(() => dispatch(setExerciseRoutineMessageIndex(message.next)));
  useEffect(() => void turnMessage(), []);

  const toList = () => navigation.navigate('ExerciseList', { selectedDate });

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScreenHeader title={category} onBack={toList} />
      <View style={styles.middle}>
        <Confetti size={152} />
        <CustomText accessibilityRole="header" desc={message.text} h3 bold center textColor={colorSchemes.white} />
      </View>
      <View style={styles.bar}>
        <Button label="Continue" onPress={toList} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 28 },
  bar: { padding: 16 },
});
