/*
 * Shows a fixed text about a diabetes risk score in a scrolling sheet at the bottom of the window.
 * The text is held as data in a list of blocks, and the component turns each block into a heading,
 * paragraphs and marked lines, in that order. Nothing here computes a score or keeps state: the
 * parent decides through its props whether the popup shows, and the close control only calls back
 * to it.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomPopup } from '@/components/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { backdropColour, colorSchemes } from '@/components/theme';

export interface IDRSCitiationProps {
  /**
   * The parent owns this flag. Pressing the close control doesn't hide the sheet by itself, so
   * `onClose` has to lead to false here.
   */
  modalVisible: boolean;
  onClose: () => void;
}

/**
 * One section of the text. Each part may be left out: a missing heading draws nothing, and missing
 * paragraphs or bullets count as empty lists.
 */
interface Block {
  heading?: string;
  /**
   * Each paragraph is also its own React key, so the same text must not stand twice in one block.
   * The same holds for bullets.
   */
  paragraphs?: string[];
  bullets?: string[];
  /**
   * Marks the bullets with "1.", "2." and so on, counted from their place in the list, in place of
   * the dot. Reordering them therefore renumbers them.
   */
  numbered?: boolean;
}

/**
 * Blocks are drawn in this order and keyed by their place, which works because the list never
 * changes while the app runs. The points in the criteria are all multiples of 10, so the bands "30
 * – 50" and "≥ 60" leave no score between them. For example, age 40 (20), a waist of 85 cm in a
 * woman (10), no exercise (30) and one diabetic parent (10) add up to 70, which falls in the
 * highest band.
 */
const blocks: Block[] = [
  {
    heading: 'Indian Diabetes Risk Score',
    paragraphs: [
      'The Quorvellin diabetes risk assessment relies on the Indian Diabetes Risk Score (IDRS), which the Madras Diabetes Research Foundation (MDRF) developed to detect undiagnosed type 2 diabetes.',
      'The IDRS uses four simple parameters: age, abdominal obesity, family history of diabetes and physical activity.',
      'Two of them can be changed: waist circumference and physical activity. Two can not: age and family history.',
    ],
  },
  {
    heading: 'The MDRF IDRS was calculated using the following criteria:',
    bullets: [
      'Age in years (< 35 = 0 score; 35 - 49 = 20 score; ≥ 50 = 30 score)',
      'Abdominal obesity (waist < 80 cm in female and < 90 cm in male = 0 score; 80 - 89 cm (female) 90-100cm (male) = 10 score and ≥ 90cm (female) and ≥ 100cm (male) = 20 score)',
      'Physical activity (heavy exercise + strenuous work =0; mild exercise or light work = 20; no exercise and totally sedentary = 30)',
      'Family history of diabetes (no family history = 0; either parent diabetic = 10 and both parents diabetic = 20)',
    ],
  },
  {
    paragraphs: [
      'In the study that validated the score, trained doctors measured weight to the nearest 100 g and height, waist and hip to the nearest centimetre, and graded physical activity. Fasting venous blood glucose was measured by the glucose oxidase peroxidase method, and everyone above 126 mg/dL was referred to a doctor. Sensitivity, specificity and ROC curves were computed for every cut-off.',
    ],
  },
  {
    heading: 'IF THE SCORE IS...',
    bullets: [
      '≥ 60: Very HIGH RISK of having diabetes: Oral Glucose Tolerance Test (OGTT) is recommended to rule out diabetes. If this is not possible, at least a random blood sugar or a fasting blood sugar should be done',
      '30 – 50: The risk of having diabetes is MODERATE: It is still recommended to have the above check up.',
      '< 30: Risk of having diabetes is probably LOW',
    ],
  },
  {
    heading: 'References',
    numbered: true,
    bullets: [
      'Mohan V, Deepa R, Deepa M, Somannavar S, Datta M. A simplified Indian Diabetes Risk Score for screening for undiagnosed diabetic subjects. J Assoc Physicians India 2005; 53: 759-763.',
      'Joshi SR. Indian Diabetes Risk Score. J Assoc Physicians India 2005; 53: 755-757.',
    ],
  },
];

/** Says where the diabetes risk score comes from and how it is worked out. */
export function IDRSCitiation({ modalVisible, onClose }: IDRSCitiationProps) {
  // The sheet takes three quarters of this height, so a window 800 high gives a sheet of 600. The
  // text scrolls inside it.
  const { height } = useAppWindow();
  return (
    <CustomPopup
      showPopup={modalVisible}
      mainviewstyle={styles.backdrop}
      submainviewstyle={[styles.sheet, { height: height * 0.75 }]}
    >
      {() => (
        <>
          <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
            <Icon name="close-circle-outline" size={32} colour={colorSchemes.blackOpacity08} />
          </Pressable>
          <ScrollView nestedScrollEnabled contentContainerStyle={styles.text}>
            {blocks.map(({ heading, paragraphs = [], bullets = [], numbered }, place) => (
              <View key={place} style={styles.block}>
                {heading !== undefined && (
                  <CustomText accessibilityRole="header" desc={heading} h5 bold textColor={colorSchemes.black} />
                )}
                {paragraphs.map((paragraph) => (
                  <CustomText key={paragraph} desc={paragraph} p2 regular textColor={colorSchemes.black} />
                ))}
                {bullets.map((bullet, number) => (
                  <View key={bullet} style={styles.bullet}>
                    <CustomText desc={numbered ? `${number + 1}.` : '•'} p2 regular textColor={colorSchemes.black} />
                    <CustomText desc={bullet} p2 regular textColor={colorSchemes.black} style={styles.bulletText} />
                  </View>
                ))}
              </View>
            ))}
          </ScrollView>
        </>
      )}
    </CustomPopup>
  );
}

/**
 * `flex-end` on the backdrop puts the sheet at the bottom edge, which is why only its top corners
 * are rounded. `flex: 1` on the bullet text makes long lines wrap beside their mark.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: backdropColour },
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: colorSchemes.white },
  close: { alignSelf: 'flex-end', padding: 12 },
  text: { gap: 20, paddingHorizontal: 28, paddingBottom: 32 },
  block: { gap: 10 },
  bullet: { flexDirection: 'row', gap: 8 },
  bulletText: { flex: 1 },
});
