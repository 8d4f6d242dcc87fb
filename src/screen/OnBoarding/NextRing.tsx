import { StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { ArrowRing } from '@/components/conversation/ArrowRing';
import { useAppSelector } from '@/store';

/** Shows how far the step has come, and leads on. */
export function NextRing({ question, onPress }: { question?: string; onPress: () => void }) {
  const percent = useAppSelector((state) => state.progressiveCircle.progressValue);
  return (
    <View style={[styles.place, useIsSmallPhone() && styles.close]}>
      <ArrowRing onColour question={question} percent={Math.min(percent, 100)} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingTop: 8, paddingBottom: 12 },
  close: { paddingTop: 4, paddingBottom: 6 },
});
