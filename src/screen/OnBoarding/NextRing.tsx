import { StyleSheet, View } from 'react-native';
import { ArrowRing } from '@/components/conversation/ArrowRing';
import { useAppSelector } from '@/store';

/** Shows how far the step has come, and leads on. */
export function NextRing({ question, onPress }: { question?: string; onPress: () => void }) {
  const percent = useAppSelector((state) => state.progressiveCircle.progressValue);
  return (
    <View style={styles.place}>
      <ArrowRing onColour question={question} percent={Math.min(percent, 100)} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { paddingTop: 8, paddingBottom: 12 } });
