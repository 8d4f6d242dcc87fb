import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useLoaded } from '@/components/useLoaded';
import { latestWeightData } from '@/domain/weight/weighings';
import { useAppNavigation } from '@/routes';
import { getHealthDataBasedonCount } from '@/services/requests/progress';
import type { Subject } from './useSubject';

/** The ways from the weight's chart to weighing, to the latest weighing and to all earlier ones. */
export function WeightLinks({ subject: { email, goals, coach } }: { subject: Subject }) {
  const navigation = useAppNavigation();
  const latest = useLoaded(email, () => getHealthDataBasedonCount(email ?? '', 2, 'BODY_WEIGHT'), { onFocus: true });
  const weightData = latestWeightData(latest.value?.bodyWeightList, goals.WeightGoal);
  return (
    <View style={styles.links}>
      <View style={styles.buttons}>
        {!coach && (
          <Button
            label="Log weight"
            icon="scale-bathroom"
            onPress={() => navigation.navigate('WeightTracker', {})}
            style={styles.button}
          />
        )}
        {weightData ? (
          <Button label="Last Entry" onPress={() => navigation.push('Details', { weightData })} style={styles.button} />
        ) : (
          // Its place is kept free, lest "Log weight" shrinks away from the finger.
          latest.loading && <View style={styles.button} />
        )}
      </View>
      <Button
        label="View History"
        kind="link"
        icon="history"
        onPress={() => navigation.navigate('History', { date: new Date(), type: '' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  links: { gap: 4, paddingTop: 6 },
  // As high as a button: the link below stays where it is when "Last Entry" comes.
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, minHeight: 50 },
  button: { flex: 1, paddingHorizontal: 10 },
});
