import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { AppLayer } from '@/components/popups/AppLayer';
import { ClearOfBars } from '@/components/popups/ClearOfBars';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { settings } from '@/platform/settings';

const picture = { uri: `${settings.payLaterContentUrl}/images/pay_in_3/interstitial_1.jpg` };

/** How paying in instalments works, in the provider's own picture. */
function Explanation({ onClose }: { onClose: () => void }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <AppLayer visible onRequestClose={onClose}>
      <ClearOfBars colour={colorSchemes.white} style={styles.popup}>
        <Image
          source={picture}
          accessibilityLabel="How to pay in 3 instalments"
          resizeMode="contain"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={styles.picture}
        />
        {state === 'loading' && <Spinner />}
        {state === 'failed' && (
          <CustomText desc="The picture couldn't be loaded." p1 regular center textColor={colorSchemes.greyBlack} />
        )}
        <IconButton icon="close" label="Close" size={28} onPress={onClose} style={styles.close} />
      </ClearOfBars>
    </AppLayer>
  );
}

/** Names the provider of payments in instalments, behind a few words, and explains them at a tap. */
export function PayInThree({ text }: { text: string }) {
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.line}>
      <CustomText desc={text} p2 regular textColor={colorSchemes.greyBlack} style={styles.text} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Simpl, how it works"
        hitSlop={12}
        onPress={() => setOpen(true)}
        style={styles.provider}
      >
        <CustomText desc="simpl" p1 bold textColor="#00A88F" />
        <Icon name="information-outline" size={18} colour={colorSchemes.warmGrey} />
      </Pressable>
      {open && <Explanation onClose={() => setOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  text: { flexShrink: 1 },
  provider: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 4 },
  popup: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', top: 48, right: 0, bottom: 0, left: 0 },
  close: { position: 'absolute', top: 12, right: 12, width: 48, height: 48 },
});
