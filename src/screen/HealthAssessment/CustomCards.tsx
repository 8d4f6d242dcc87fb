import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';
import { Category, Confidence, Diet, Factor, Medication, Overall, ScoreInformation } from './resultCards';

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

/** The frame in which the assessments show their results, each on the card of its kind. */
export function CustomCards({
  riskcategory: band = '',
  confidencecategory = '',
  widthval = 88,
  cardbgcolor = colorSchemes.white,
  stressWidth = 20,
  stressHeight = 13,
  style,
  ...card
}: CustomCardsProps) {
  const { width, height } = useAppWindow();
  const centred = card.whiteboxcard || card.nutritionWhiteboxcard || card.confidencewhitecard;
  const texts = { band, title: card.titletext, category: card.cattext };
  return (
    <View
      style={[
        styles.card,
        { width: (width * widthval) / 100, backgroundColor: cardbgcolor },
        centred && styles.centred,
        // A long band on a narrow phone takes another line.
        card.stressAssessmentCard && { minHeight: (height * stressHeight) / 100 },
        style,
      ]}
    >
      {card.blueboxcard && <Factor {...texts} value={card.desctext} />}
      {card.stressAssessmentCard && <Category {...texts} width={stressWidth} />}
      {card.confidencewhitecard && <Confidence band={confidencecategory} isGood={card.nonIdrs === true} />}
      {card.medicationbluecard && (
        <Medication stopped={card.medicaitonStopped === true} advice={card.medicationRecomendMsg} />
      )}
      {card.whiteboxcard && <Overall band={band} text={card.whiteboxtext} />}
      {card.whiteboxcard && card.idrsFlow === true && (
        <ScoreInformation colour={colorSchemes.qvBlue} onPress={() => card.handleIDRSCitiation?.(true)} />
      )}
      {card.nutritionWhiteboxcard && <Diet band={band} text={card.nutritionWhiteboxtext} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', justifyContent: 'center', gap: 8, padding: 14, borderRadius: 12 },
  centred: { alignItems: 'center' },
});
