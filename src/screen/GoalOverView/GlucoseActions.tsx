import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LogFood } from '@/shared/food/LogFood';
import { TolVixInfo } from '@/shared/glucoseSensor/TolVixInfo';
import { TolVixScanModal } from '@/shared/glucoseSensor/TolVixScanModal';

interface GlucoseActionsProps {
  date: Date;
  hasReader: boolean;
  /** Whether the ways of logging food are shown; the curve can ask for them too. */
  logsFood: boolean;
  onLogFood: (logs: boolean) => void;
}

/** What a participant can add to the day's curve: a scan of the sensor, and food. */
export function GlucoseActions({ date, hasReader, logsFood, onLogFood }: GlucoseActionsProps) {
  const [explains, setExplains] = useState(false);
  return (
    <View style={styles.row}>
      {hasReader && (
        <View style={styles.half}>
          <TolVixScanModal bannerVisible={false} buttonVisible handleInfoScreen={() => setExplains(true)} />
          <TolVixInfo modalVisible={explains} onClose={() => setExplains(false)} />
        </View>
      )}
      <Button
        label="Add food item"
        icon="plus-circle-outline"
        onPress={() => onLogFood(true)}
        style={[styles.half, hasReader && styles.beside]}
      />
      <LogFood visible={logsFood} onClose={() => onLogFood(false)} day={date} screenName="GoalOverview" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  half: { flex: 1 },
  /** As high as the longer label beside it. */
  beside: { minHeight: 64, paddingHorizontal: 8 },
});
