/*
 * Three dialogs that can come between a tap on somebody in the care team and what was wanted: a
 * warning of extra charges, an offer of a yearly plan, and a notice that an expert isn't in the
 * subscription. Whoever shows one owns its visibility: a boolean goes in, and the handlers that
 * come with it have to turn that boolean off again. The only state kept here is the short busy
 * spell of the plan offer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/routes';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { openPlans } from '../shop/openPlans';

/**
 * Counted from the moment the plan offer is closed, not from a tap on its button.
 */
const BUSY_MILLISECONDS = 500;

interface Choice {
  label: string;
  onPress: () => void;
}

/**
 * Each choice is spread into its button, so its label and onPress arrive as they are. The outlined
 * one comes first.
 */
function Choices({ plain, highlighted }: { plain: Choice; highlighted: Choice }) {
  return (
    <View style={styles.choices}>
      <Button {...plain} kind="outlined" colour={colorSchemes.greyBlack} style={styles.choice} />
      <Button {...highlighted} colour={colorSchemes.topaz} style={styles.choice} />
    </View>
  );
}

interface HealthCoachModalProps {
  showHealthCoachModal: boolean;
  /**
   * Runs for both answers, so it can't be taken as a refusal; only handleSlot tells that the
   * booking goes on.
   */
  handleHealthCoachModal: () => void;
  handleSlot: () => void;
}

/** Warns that a further consultation costs extra before it is booked. */
export function HealthCoachModal({ showHealthCoachModal, handleHealthCoachModal, handleSlot }: HealthCoachModalProps) {
  return (
    <PopupCard visible={showHealthCoachModal}>
      <CustomText
        desc={
          'Since you are currently on an active program, any additional consultations will incur additional charges.\n \nWould you still like to proceed with this booking?'
        }
        p1
        semibold
        center
        textColor={colorSchemes.black}
      />
      <Choices
        plain={{ label: 'Talk to an expert', onPress: handleHealthCoachModal }}
        highlighted={{
          label: 'Continue booking',
          // Hiding comes first and is needed: handleSlot alone would leave the warning up for as
          // long as showHealthCoachModal stays true.
          onPress: () => {
            handleHealthCoachModal();
            handleSlot();
          },
        }}
      />
    </PopupCard>
  );
}

interface CustomSlotBookingPopupProps {
  showcustomModal: boolean;
  handleCustomModal: () => void;
  handleNavigation: () => void;
}

/** Offers the partner's yearly plan before a session is booked at its full price. */
export function CustomSlotBookingPopup({
  showcustomModal,
  handleCustomModal,
  handleNavigation,
}: CustomSlotBookingPopupProps) {
  const [busy, setBusy] = useState(false);
  // Serves only the closing of the card. "Subscribe now" calls handleNavigation directly, so the
  // owner has to hide the popup there if it shall not stay over the next page.
  const close = () => {
    setBusy(true);
    handleCustomModal();
    setTimeout(() => setBusy(false), BUSY_MILLISECONDS);
  };
  return (
    <PopupCard visible={showcustomModal} onClose={close}>
      <Icon name="gift-outline" size={56} colour={colorSchemes.tavoGreen} />
      <CustomText
        desc={'Avail this session at an 85%\ndiscount with the Peludrix Annual\nWellness Plan!'}
        h5
        bold
        center
        textColor={colorSchemes.black}
      />
      <Button label="Subscribe now" colour={colorSchemes.deepTavoGreen} busy={busy} onPress={handleNavigation} />
    </PopupCard>
  );
}

interface NoChatModalProps {
  noChatModal: boolean;
  /**
   * Called on closing and ahead of both ways on, so it should do no more than hide the notice.
   */
  handlenoChatModal: () => void;
  handleNavigation: () => void;
}

/** Says that an expert is not part of the participant's subscription, and offers the ways on. */
export function NoChatModal({ noChatModal, handlenoChatModal, handleNavigation }: NoChatModalProps) {
  const navigation = useAppNavigation();
  return (
    <PopupCard visible={noChatModal} onClose={handlenoChatModal}>
      <CustomText
        desc="The expert is not available to you in your current subscription"
        p1
        semibold
        center
        textColor={colorSchemes.black}
      />
      <Choices
        plain={{
          label: 'Update Subscription',
          // The plans are opened from here with this component's own navigation, while the way to
          // the chat is left to the owner's handleNavigation.
          onPress: () => {
            handlenoChatModal();
            openPlans(navigation);
          },
        }}
        highlighted={{
          label: 'View Chat',
          onPress: () => {
            handlenoChatModal();
            handleNavigation();
          },
        }}
      />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignSelf: 'stretch' },
  choice: { flexGrow: 1, flexBasis: 130, paddingHorizontal: 8 },
});
