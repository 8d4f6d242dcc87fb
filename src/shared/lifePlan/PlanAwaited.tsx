import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { settings } from '@/platform/settings';

interface PlanAwaitedProps {
  /** What has to wait: "You can ... here". */
  purpose: string;
  style?: StyleProp<ViewStyle>;
}

/** Says why a page is faded for somebody who has no plan of their own yet. */
export const PlanAwaited = ({ purpose, style }: PlanAwaitedProps) => (
  <View style={[styles.notice, style]}>
    <CustomText
      desc={`You can ${purpose} here after we set up your personalized Lifeplan. Please email us at ${settings.planSetupEmail} and we will schedule an appointment in the next 48 working hours!`}
      h5
      semibold
      center
      textColor={colorSchemes.white}
    />
  </View>
);

const styles = StyleSheet.create({
  notice: { padding: 20, borderRadius: 18, backgroundColor: colorSchemes.appThemeblue },
});
