import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { Spinner } from '@/components/Spinner';
import { SpokenText } from '@/components/SpokenText';
import { colorSchemes } from '@/components/theme';
import { resultTitle } from '@/domain/assessments/fitness';
import { AbortableHeader } from '@/shared/assessments/AbortableHeader';
import { BottomBar } from './BottomBar';
import type { BarControl } from './BottomBar';
import { frame } from './frame';
import { FitnessResult } from './FitnessResult';
import type { FitnessTaking } from './useFitnessTest';

interface TestFrameProps {
  taking: FitnessTaking;
  /** In place of a mere step back. */
  onBack?: () => void;
  controls?: readonly BarControl[];
  children: ReactNode;
}

/** What all pages of a fitness test share: title, way back, "Abort test" and the controls at the foot. */
export function TestFrame({ taking, onBack = taking.back, controls = [], children }: TestFrameProps) {
  const { test, record, viewReport, isThere, sending, page, title, abort, toHub } = taking;
  const back = viewReport ? () => undefined : isThere ? onBack : toHub;
  const bar = isThere ? controls : [{ desc: 'Back to Health Assessment', actionPress: toHub }];
  return (
    <View style={frame.page}>
      <AbortableHeader desc={title} hideBack={viewReport || !isThere} backHandler={back} onAbort={abort} />
      <SpokenText text={isThere && taking.asks ? taking.questionText : ''} />
      {viewReport ? (
        <FitnessResult title={resultTitle(test.result)} progress={record.previousResponse} report="fitness" />
      ) : (
        <KeyboardRoom key={page} style={styles.rest}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={frame.content}>
            {isThere ? (
              children
            ) : (
              <CustomText desc="The test couldn't be loaded." h3 semibold center textColor={colorSchemes.white} />
            )}
          </ScrollView>
          {bar.length > 0 && <BottomBar controls={bar} />}
        </KeyboardRoom>
      )}
      {/* A button shows by itself that it waits. Without one there is a place for it, so that nothing moves. */}
      {!viewReport && bar.length === 0 && (
        <View style={styles.wait}>{sending && <Spinner colour={colorSchemes.white} />}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  wait: { height: 52, alignItems: 'center' },
});
