import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { TellingPopup } from '@/components/popups/TellingPopup';
import { colorSchemes } from '@/components/theme';
import { openAddress } from '@/platform/addresses';
import { shareText } from '@/platform/textSharing';
import { showToast } from '@/services/notices';
import type { ReferralContent } from '@/services/records';

/** Gives in words what went wrong, if anything did. */
type Way = () => Promise<string | undefined>;

function waysOf({ emailTitle = '', emailContent = '', referralUrl = '', ...content }: ReferralContent) {
  const opened = async (address: string, name: string) =>
    (await openAddress(address)) ? undefined : `${name} couldn't be opened.`;
  const letter = [emailContent, referralUrl].filter(Boolean).join('\n\n');
  const byEmail: Way = () =>
    opened(`mailto:?subject=${encodeURIComponent(emailTitle)}&body=${encodeURIComponent(letter)}`, 'Your e-mail app');
  const byWhatsApp: Way = () =>
    opened(`https://wa.me/?text=${encodeURIComponent(content.whatsappContent ?? '')}`, 'WhatsApp');
  const byOtherApps: Way = async () => {
    try {
      const outcome = await shareText(emailTitle, content.otherAppMessage ?? '');
      if (outcome === 'copied') showToast('The invitation is copied. You can paste it anywhere.');
      return undefined;
    } catch (error) {
      // Whoever closes the phone's sheet has changed their mind.
      if (error instanceof Error && ['AbortError', 'User did not share'].includes(error.name)) return undefined;
      return "The invitation couldn't be shared.";
    }
  };
  return { 'Via Email': byEmail, 'Via WhatsApp': byWhatsApp, 'Other Apps': byOtherApps };
}

interface ShareSheetProps {
  visible: boolean;
  content: ReferralContent;
  onClose: () => void;
}

/** Sends an invitation on. What goes wrong is told in the sheet's place. */
export function ShareSheet({ visible, content, onClose }: ShareSheetProps) {
  const [told, setTold] = useState<string>();

  const send = (way: Way) => async () => {
    const failure = await way();
    if (failure === undefined) return;
    onClose();
    setTold(failure);
  };

  return (
    <>
      <BottomSheet visible={visible} onClose={onClose}>
        <View style={styles.sheet}>
          {Object.entries(waysOf(content)).map(([label, way]) => (
            <Button key={label} label={label} kind="outlined" colour={colorSchemes.appThemeblue} onPress={send(way)} />
          ))}
        </View>
      </BottomSheet>
      <TellingPopup text={told} onRead={() => setTold(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 14, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 32 } });
