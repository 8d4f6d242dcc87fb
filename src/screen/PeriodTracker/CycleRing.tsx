import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { calculateDisplayedData, cycleLengthOf, ringTexts } from '@/domain/cycle/cycleTexts';
import type { PeriodTrackerRecord } from '@/services/records';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';

interface CycleRingProps {
  day: string;
  today: string;
  /** Missing while they are on their way. */
  cycles?: PeriodTrackerRecord;
  markedDates: PeriodTrackerRecord;
}

/** How far the cycle is on the chosen day. */
export function CycleRing({ day, today, cycles, markedDates }: CycleRingProps) {
  const { width } = useAppWindow();
  const texts = cycles && ringTexts(day, today, cycles, markedDates);
  const gone = cycles?.currentPeriodCycle
    ? calculateDisplayedData(day, cycles, markedDates).dayNumber / cycleLengthOf(cycles)
    : 0;
  const part = Math.min(Math.max(gone, 0), 1);
  const disc = width * 0.44;
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <CustomImage source="leftBackgroundForProgressImage" size={120} />
      </View>
      <View style={styles.right}>
        <CustomImage source="rightBackgroundForProgressImage" size={120} />
      </View>
      <ProgressRing
        label={texts ? Object.values(texts).filter(Boolean).join(' ') : 'Your cycle is being loaded'}
        size={width * 0.55}
        lineWidth={7}
        percent={100 * part}
        colour="#C5A6C8"
        trackColour={Colors.white}
      >
        <LinearGradient
          colors={['#B47492', '#48308B']}
          locations={[Math.min(part, 0.99), 1]}
          style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2 }]}
        >
          {texts ? (
            <>
              {texts.above !== '' && <CustomText desc={texts.above} h5 bold center textColor={Colors.white} />}
              <CustomText desc={texts.day} h2 bold center textColor={Colors.white} />
              {texts.below !== '' && <CustomText desc={texts.below} h5 bold center textColor={Colors.white} />}
            </>
          ) : (
            <Spinner colour={Colors.white} />
          )}
        </LinearGradient>
      </ProgressRing>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', overflow: 'hidden', paddingVertical: 4 },
  disc: { alignItems: 'center', justifyContent: 'center' },
  left: { position: 'absolute', left: -70, top: 10 },
  right: { position: 'absolute', right: -70, bottom: 10 },
});
