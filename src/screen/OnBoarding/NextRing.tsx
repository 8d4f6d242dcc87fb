import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowRing } from '@/components/conversation/ArrowRing';
import { useAppSelector } from '@/store';

/** Some questions come with an answer, so the second tap of a quick pair must not take it. */
const PAIR_MILLISECONDS = 400;

/** Shows how far the step has come, and leads on. */
export function NextRing({ onPress }: { onPress: () => void }) {
  const percent = useAppSelector((state) => state.progressiveCircle.progressValue);
  const last = useRef(0);
  const press = () => {
    const now = Date.now();
    const isPair = now - last.current < PAIR_MILLISECONDS;
    last.current = now;
    if (!isPair) onPress();
  };
  return (
    <View style={styles.place}>
      <ArrowRing onColour percent={Math.min(percent, 100)} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { paddingTop: 8, paddingBottom: 12 } });
