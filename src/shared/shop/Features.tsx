/*
 * Lists what a plan includes and its terms, either within a page or in a sheet, and offers a
 * control that shows the number of items. The sheet and the control both read the features through
 * `featuresOf`, so the number matches the features listed. Neither keeps state: the parent gets
 * the press on the control and passes `visible` to the sheet.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import type { IconName } from '@/components/Icon';
import { LinkedText } from '@/components/LinkedText';
import { colorSchemes } from '@/components/theme';
import type { SubscriptionPlan } from '@/services/records';

interface FeaturesProps {
  /**
   * A feature without a name still gets its row, with an empty text, so it also counts in
   * `ItemCount`.
   */
  features?: readonly (string | undefined)[];
  terms?: readonly string[] | null;
}

/**
 * The icon is part of the key because features and terms are siblings and both count from 0.
 * Without it the first feature and the first term would share a key. The text is left out, so
 * equal texts do no harm.
 */
const row = (icon: IconName, text: string, index: number) => (
  <View key={`${icon} ${index}`} style={styles.row}>
    <Icon name={icon} size={22} colour={colorSchemes.qvSangria} />
    <LinkedText desc={text} p1 regular textColor={colorSchemes.blackTwo} style={styles.text} />
  </View>
);

/** What something for sale includes, then its terms. */
export const Features = ({ features = [], terms }: FeaturesProps) => (
  <View style={styles.rows}>
    {features.map((feature, index) => row('check-circle-outline', feature ?? '', index))}
    {terms?.map((term, index) => row('star-outline', term, index))}
  </View>
);

/** What the length that was bought or chosen includes: it is the plan's first. */
const featuresOf = (plan: SubscriptionPlan | null | undefined) =>
  (plan?.price?.[0]?.featureList ?? []).map(({ name }) => name);

interface FeaturesSheetProps {
  /**
   * May be missing, for instance before a plan is known: the sheet then has its header and no
   * rows.
   */
  plan: SubscriptionPlan | null | undefined;
  visible: boolean;
  onClose: () => void;
}

/** Features and terms of a plan over the whole page. */
export function FeaturesSheet({ plan, visible, onClose }: FeaturesSheetProps) {
  // Pulling is turned off for this sheet, so the back control in the header calls `onClose`.
  return (
    <BottomSheet visible={visible} onClose={onClose} closedByPull={false} height={Infinity} scrolls>
      <View style={styles.header}>
        <IconButton
          icon="chevron-left"
          label="Back"
          size={36}
          colour={colorSchemes.appThemeblue}
          onPress={onClose}
          style={styles.back}
        />
        <CustomText accessibilityRole="header" desc="Features List" h3 bold textColor={colorSchemes.black} />
      </View>
      <View style={styles.sheet}>
        <Features features={featuresOf(plan)} terms={plan?.tncArray} />
      </View>
    </BottomSheet>
  );
}

/** Says how much a plan includes, and opens the list. */
export function ItemCount({ plan, onPress }: { plan: SubscriptionPlan | null | undefined; onPress: () => void }) {
  // Counts features only: a plan with 4 features and 2 terms reads "4 Items", while the sheet
  // lists 6 rows. A count of 0 is left out, so only the word "Items" remains, and `trim` takes the
  // leading space off the spoken label.
  const count = featuresOf(plan).length;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${count || ''} Items`.trim()}
      onPress={onPress}
      style={styles.count}
    >
      <CustomText desc={`${count || ''} Items`} p1 semibold textColor={colorSchemes.appThemeblue} />
      <Icon name="chevron-down" colour={colorSchemes.appThemeblue} />
    </Pressable>
  );
}

/**
 * `flex: 1` on the text keeps a long feature inside its frame by wrapping it beside the icon.
 */
const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colorSchemes.lightGray,
  },
  text: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  back: { width: 48, height: 48 },
  sheet: { padding: 20, paddingBottom: 40 },
  count: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
