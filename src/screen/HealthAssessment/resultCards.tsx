import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BandMark, ConfidenceMark, DietMark, MedicationMark } from '@/assets/pictures/assessmentMarks';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { categoryMarks, confidenceBands, dietBands, factorMarks, overallBands } from '@/domain/assessments/bands';
import { capitalised } from '@/domain/basics/words';

const INDIGO = '#2932B4';

/** Marks grow with the page: so many per cent of its width. */
const useShare = () => {
  const { width } = useAppWindow();
  return (percent: number) => (width * percent) / 100;
};

/** The band of a whole assessment: its mark, and its name in its colour. */
function Band({ mark, word, colour, isPale }: { mark: ReactNode; word: string; colour?: string; isPale?: boolean }) {
  return (
    <View style={styles.band}>
      {mark}
      <View style={[styles.word, isPale && [styles.pale, { backgroundColor: colour }]]}>
        <CustomText desc={word} h5 bold textColor={isPale ? colorSchemes.black : colour} />
      </View>
    </View>
  );
}

interface FactorProps {
  /** In lower case, as of all bands here. */
  band: string;
  title: string | undefined;
  category: string | undefined;
  value: string | undefined;
}

/** One factor of the risk score. */
export function Factor({ band, title, category, value }: FactorProps) {
  const share = useShare();
  const mark = factorMarks[band];
  return (
    <>
      <View style={styles.row}>
        {mark && <BandMark mark={mark} size={share(5)} />}
        <CustomText desc={title} p3 regular textColor={colorSchemes.white} style={styles.rest} />
      </View>
      <CustomText desc={category} p2 regular textColor={colorSchemes.white} />
      <CustomText desc={value} h4 bold textColor={colorSchemes.white} />
    </>
  );
}

interface CategoryProps extends Omit<FactorProps, 'value'> {
  /** Of its title, in per cent of the page's width. */
  width: number;
}

/** One category of the stress and nutrition results. */
export function Category({ band, title, category, width }: CategoryProps) {
  const share = useShare();
  const mark = categoryMarks[band];
  return (
    <>
      <CustomText desc={category} p2 regular textColor={colorSchemes.black} />
      <View style={styles.row}>
        {mark && <BandMark mark={mark} size={share(5)} />}
        <CustomText
          desc={title}
          p3
          regular
          textColor={colorSchemes.black}
          style={[styles.rest, { minWidth: share(width) }]}
        />
      </View>
    </>
  );
}

/** How sure a result is; of a glucose target that is good. */
export function Confidence({ band, isGood }: { band: string; isGood: boolean }) {
  const size = useShare()(8);
  const { mark, ...shade } = confidenceBands[band] ?? {};
  return (
    <View style={styles.confidence}>
      <CustomText desc="Confidence" h5 bold textColor={colorSchemes.qvBlue} />
      <Band
        {...shade}
        mark={
          mark === 'confident' ? (
            <ConfidenceMark size={size} colour={isGood ? 'green' : 'red'} />
          ) : (
            mark && <BandMark mark={mark} size={size} />
          )
        }
        word={band}
      />
    </View>
  );
}

/** What to do about the medicines. */
export function Medication({ stopped, advice }: { stopped: boolean; advice: string | undefined }) {
  const share = useShare();
  return (
    <>
      <View style={styles.row}>
        <MedicationMark stopped={stopped} size={share(6)} />
        <CustomText desc={stopped ? ' Medication Stopped' : 'Medication'} p1 bold textColor={colorSchemes.white} />
      </View>
      <CustomText desc={advice} p2 regular textColor={colorSchemes.white} />
    </>
  );
}

/** What the whole assessment came to. */
export function Overall({ band, text }: { band: string; text: string | undefined }) {
  const size = useShare()(8);
  const { mark, ...shade } = overallBands[band] ?? {};
  return (
    <>
      <CustomText desc={text} h5 bold center textColor={band === 'low' ? INDIGO : 'blue'} />
      <Band {...shade} mark={mark && <BandMark mark={mark} size={size} />} word={capitalised(band)} />
    </>
  );
}

/** What somebody's meals came to. */
export function Diet({ band, text }: { band: string; text: string | undefined }) {
  const size = useShare()(8);
  const { mark, word = 'Imbalanced', ...shade } = dietBands[band] ?? {};
  return (
    <>
      <CustomText desc={text} h5 bold center textColor={INDIGO} />
      <Band {...shade} mark={mark && <DietMark mark={mark} size={size} />} word={word} />
    </>
  );
}

/** The name of the risk score, with a mark that explains it. */
export function ScoreInformation({ colour, onPress }: { colour: string; onPress: () => void }) {
  return (
    <View style={styles.score}>
      <CustomText desc="Indian Diabetes Risk Score " p2 bold textColor={colour} />
      <IconButton icon="information" label="About the risk score" size={25} colour={colour} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  rest: { flexShrink: 1 },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, flexShrink: 1 },
  word: { flexShrink: 1 },
  pale: { paddingHorizontal: 12, paddingVertical: 2, borderRadius: 12 },
  confidence: { width: '90%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  score: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
