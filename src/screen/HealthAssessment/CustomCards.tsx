import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { BandMark, ConfidenceMark, DietMark, MedicationMark } from '@/assets/pictures/assessmentMarks';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { categoryMarks, confidenceBands, dietBands, factorMarks, overallBands } from '@/domain/assessments/bands';
import { capitalised } from '@/domain/basics/words';

interface CustomCardsProps {
  /** One of these six says which card it is. */
  whiteboxcard?: boolean;
  blueboxcard?: boolean;
  confidencewhitecard?: boolean;
  medicationbluecard?: boolean;
  stressAssessmentCard?: boolean;
  nutritionWhiteboxcard?: boolean;
  /** The band, in lower case. */
  riskcategory?: string;
  confidencecategory?: string;
  /** Of a glucose target, where being sure is good. */
  nonIdrs?: boolean;
  titletext?: string;
  cattext?: string;
  desctext?: string;
  whiteboxtext?: string;
  nutritionWhiteboxtext?: string;
  medicationRecomendMsg?: string;
  medicaitonStopped?: boolean;
  /** In per cent of the page's width. */
  widthval?: number;
  cardbgcolor?: string;
  /** Of a category's band and card, in per cent of the page's width and height. */
  stressWidth?: number;
  stressHeight?: number;
  /** Offers an explanation of the risk score. */
  idrsFlow?: boolean;
  handleIDRSCitiation?: (shown: true) => void;
  style?: StyleProp<ViewStyle>;
}

const INDIGO = '#2932B4';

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

/** The cards on which the assessments show their results; they only give each band its mark and colour. */
export function CustomCards({
  riskcategory = '',
  confidencecategory = '',
  widthval = 88,
  cardbgcolor = colorSchemes.white,
  stressWidth = 20,
  stressHeight = 13,
  style,
  ...card
}: CustomCardsProps) {
  const window = useAppWindow();
  const share = (percent: number) => (window.width * percent) / 100;
  const large = share(8);
  const overall = overallBands[riskcategory];
  const diet = dietBands[riskcategory];
  const confidence = confidenceBands[confidencecategory];
  const factor = factorMarks[riskcategory];
  const category = categoryMarks[riskcategory];
  const centred = card.whiteboxcard || card.nutritionWhiteboxcard || card.confidencewhitecard;

  return (
    <View
      style={[
        styles.card,
        { width: share(widthval), backgroundColor: cardbgcolor },
        centred && styles.centred,
        // A long band on a narrow phone takes another line.
        card.stressAssessmentCard && { minHeight: (window.height * stressHeight) / 100 },
        style,
      ]}
    >
      {card.blueboxcard && (
        <>
          <View style={styles.row}>
            {factor && <BandMark mark={factor} size={share(5)} />}
            <CustomText desc={card.titletext} p3 regular textColor={colorSchemes.white} style={styles.rest} />
          </View>
          <CustomText desc={card.cattext} p2 regular textColor={colorSchemes.white} />
          <CustomText desc={card.desctext} h4 bold textColor={colorSchemes.white} />
        </>
      )}
      {card.stressAssessmentCard && (
        <>
          <CustomText desc={card.cattext} p2 regular textColor={colorSchemes.black} />
          <View style={styles.row}>
            {category && <BandMark mark={category} size={share(5)} />}
            <CustomText
              desc={card.titletext}
              p3
              regular
              textColor={colorSchemes.black}
              style={[styles.rest, { minWidth: share(stressWidth) }]}
            />
          </View>
        </>
      )}
      {card.confidencewhitecard && (
        <View style={styles.confidence}>
          <CustomText desc="Confidence" h5 bold textColor={colorSchemes.qvBlue} />
          <Band
            mark={
              confidence?.mark === 'confident' ? (
                <ConfidenceMark size={large} colour={card.nonIdrs ? 'green' : 'red'} />
              ) : (
                confidence && <BandMark mark={confidence.mark} size={large} />
              )
            }
            word={confidencecategory}
            colour={confidence?.colour}
            isPale={confidence?.isPale}
          />
        </View>
      )}
      {card.medicationbluecard && (
        <>
          <View style={styles.row}>
            <MedicationMark stopped={card.medicaitonStopped === true} size={share(6)} />
            <CustomText
              desc={card.medicaitonStopped ? ' Medication Stopped' : 'Medication'}
              p1
              bold
              textColor={colorSchemes.white}
            />
          </View>
          <CustomText desc={card.medicationRecomendMsg} p2 regular textColor={colorSchemes.white} />
        </>
      )}
      {card.whiteboxcard && (
        <>
          <CustomText desc={card.whiteboxtext} h5 bold center textColor={riskcategory === 'low' ? INDIGO : 'blue'} />
          <Band
            mark={overall && <BandMark mark={overall.mark} size={large} />}
            word={capitalised(riskcategory)}
            colour={overall?.colour}
            isPale={overall?.isPale}
          />
          {card.idrsFlow === true && (
            <ScoreInformation colour={colorSchemes.qvBlue} onPress={() => card.handleIDRSCitiation?.(true)} />
          )}
        </>
      )}
      {card.nutritionWhiteboxcard && (
        <>
          <CustomText desc={card.nutritionWhiteboxtext} h5 bold center textColor={INDIGO} />
          <Band
            mark={diet && <DietMark mark={diet.mark} size={large} />}
            word={diet?.word ?? 'Imbalanced'}
            colour={diet?.colour}
            isPale={diet?.isPale}
          />
        </>
      )}
    </View>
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
  card: { alignSelf: 'center', justifyContent: 'center', gap: 8, padding: 14, borderRadius: 12 },
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  rest: { flexShrink: 1 },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, flexShrink: 1 },
  word: { flexShrink: 1 },
  pale: { paddingHorizontal: 12, paddingVertical: 2, borderRadius: 12 },
  confidence: { width: '90%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  score: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
