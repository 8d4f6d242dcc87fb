import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RiskCheck } from '@/assets/pictures/riskCheck';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { IconButton } from '@/components/IconButton';
import { IDRSCitiation } from '@/shared/assessments/IDRSCitiation';
import { colorSchemes } from '@/components/theme';
import { OfferCard } from './OfferCard';

interface RiskCardProps {
  /** In per cent of the questions. */
  progress: number;
  onStart: () => void;
  onResume: () => void;
  onRetake: () => void;
}

export function RiskCard({ progress, onStart, onResume, onRetake }: RiskCardProps) {
  const [showsSources, setShowsSources] = useState(false);
  return (
    <OfferCard
      title="Diabetes Risk Assessment"
      text="Worried about getting diabetes?"
      picture={<RiskCheck size={84} />}
      mark={
        <IconButton
          icon="information-outline"
          label="About the risk score"
          size={22}
          colour={colorSchemes.appThemeblue}
          onPress={() => setShowsSources(true)}
          style={styles.information}
        />
      }
    >
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel="Answered questions"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
        style={styles.track}
      >
        <View style={[styles.done, { width: `${progress}%` }]} />
      </View>
      {progress > 0 ? (
        <ButtonRow>
          <Button label="Resume" onPress={onResume} />
          <Button label="Retake" kind="outlined" onPress={onRetake} />
        </ButtonRow>
      ) : (
        <Button label="Start" accessibilityLabel="Start the diabetes risk assessment" onPress={onStart} />
      )}
      <IDRSCitiation modalVisible={showsSources} onClose={() => setShowsSources(false)} />
    </OfferCard>
  );
}

const styles = StyleSheet.create({
  information: { width: 40, height: 36 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colorSchemes.lightGreyE5 },
  done: { height: 8, borderRadius: 4, backgroundColor: colorSchemes.tavoGreen },
});
