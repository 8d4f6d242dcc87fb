/*
 * Covers the page with a popup during a registration: a spinner while it runs, then
 * congratulations, the first day in a framed box and a hint about connecting a health app. It
 * holds no state of its own. The parent's state value opens the popup, picks its content and
 * decides whether there is a footer, so these three can't disagree.
 */
import { StyleSheet, View } from 'react-native';
import { Applause } from '@/assets/pictures/applause';
import { CustomText } from '@/components/CustomText';
import { GradientPill } from '@/components/GradientPill';
import { Icon } from '@/components/Icon';
import { PopupCard } from '@/components/popups/PopupCard';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { timeText } from '@/domain/time/timeText';

interface RegisteredProps {
  /**
   * Undefined hides the popup. Whatever is neither undefined nor 'done' shows the spinner.
   */
  state: 'running' | 'done' | undefined;
  /**
   * Read just in the 'done' branch, so it may still be undefined while the registration runs.
   */
  start: string | number | undefined;
  /**
   * Reached through the footer button, which exists once the state is 'done'. The popup doesn't
   * close by itself: the parent must set state back to undefined here.
   */
  onClose: () => void;
}

/** Stands over the page while somebody registers, and says when it begins. */
export function RegisteredPopup({ state, start, onClose }: RegisteredProps) {
  // The button goes in as the footer and not among the children, so it needs its own check of the
  // state. Without that check it would stand under the spinner and could be pressed before the
  // registration is through.
  return (
    <PopupCard
      visible={state !== undefined}
      footer={state === 'done' ? <GradientPill label="Got it" onPress={onClose} /> : undefined}
    >
      {state === 'done' ? (
        <>
          <Applause size={110} />
          <CustomText accessibilityRole="header" desc="Congratulations!" h4 bold textColor={colorSchemes.black} />
          <CustomText
            desc={'Registration complete.\nTime to gear up for the Stepathon!'}
            p1
            semibold
            center
            textColor={colorSchemes.black}
          />
          <View style={styles.start}>
            <CustomText desc="The challenge will begin on" p2 regular center textColor={colorSchemes.greyBlack} />
            <View style={styles.day}>
              <Icon name="calendar" size={20} colour={colorSchemes.qvBlue} />
              <CustomText desc={timeText(start, 'dd MMMM yyyy')} p1 bold textColor={colorSchemes.qvBlue} />
            </View>
          </View>
          <CustomText
            desc="Please connect your Google Fit/Apple Health with the Quorvellin App before the challenge begins."
            p2
            regular
            center
            textColor={colorSchemes.greyBlack}
          />
        </>
      ) : (
        <Spinner />
      )}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  start: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colorSchemes.borderGray,
  },
  day: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
