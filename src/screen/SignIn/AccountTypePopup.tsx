import { StyleSheet } from 'react-native';
import { Letter } from '@/assets/pictures/letter';
import { Button } from '@/components/Button';
import { CustomPopup } from '@/components/popups/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { backdropColour, cardShadow, colorSchemes } from '@/components/theme';

export type AccountType = 'personal' | 'corporate';

const offers = {
  personal: {
    text: 'We’re sorry, looks like you’ve entered your corporate email ID.\n\n Please enter your personal email ID or create a corporate account using your corporate email ID.',
    change: 'Create Corporate Account',
    to: 'corporate',
  },
  corporate: {
    text: 'We’re sorry, looks like you’ve entered your personal email ID or a corporate email ID not registered with us.\n\n Please edit your email ID or create a personal account using your personal email ID.',
    change: 'Create Personal Account',
    to: 'personal',
  },
} as const;

interface AccountTypePopupProps {
  visible: boolean;
  accountType: AccountType;
  onClose: () => void;
  onChange: (type: AccountType) => Promise<void>;
}

/** Opens when the typed address is of the wrong kind for the account. */
export function AccountTypePopup({ visible, accountType, onClose, onChange }: AccountTypePopupProps) {
  const offer = offers[accountType];
  return (
    <CustomPopup showPopup={visible} mainviewstyle={styles.backdrop} submainviewstyle={styles.card}>
      {() => (
        <>
          <IconButton icon="close" label="Close" size={26} onPress={onClose} style={styles.close} />
          <Letter size={120} />
          <CustomText desc={offer.text} p1 regular center textColor={colorSchemes.black} />
          <Button label={offer.change} onPress={() => onChange(offer.to)} style={styles.wide} />
          <Button label="Edit Email ID" kind="link" icon="pencil-outline" onPress={onClose} />
        </>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: backdropColour },
  card: {
    alignItems: 'center',
    gap: 18,
    padding: 24,
    borderRadius: 24,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  close: { position: 'absolute', top: 10, right: 10, zIndex: 1 },
  wide: { alignSelf: 'stretch' },
});
