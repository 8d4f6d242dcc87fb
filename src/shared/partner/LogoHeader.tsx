import { useEffect, useEffectEvent, useState } from 'react';
import { BackHandler, Image, StyleSheet, View } from 'react-native';
import { Logo } from '@/assets/pictures/logo';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { useAppWindow } from '@/components/appWindow';
import { IconButton } from '@/components/IconButton';
import { partnerLogoAddress } from './partnerLogo';
import { colorSchemes } from '@/components/theme';

interface LogoHeaderProps {
  /** Called for the back control and for the phone's back button, which never goes back by itself here. */
  backHandler: () => void;
  /** Hides the back control; the phone's back button still calls `backHandler`. */
  hideBack?: boolean;
  /** The size of the maker's logo. */
  width?: number;
  height?: number;
}

/** The maker's logo, or that of the partner through whom the person came. */
export function LogoHeader({ backHandler, hideBack = false, width = 155, height = 56 }: LogoHeaderProps) {
  const window = useAppWindow();
  const navigation = useAppNavigation();
  const found = useAppSelector((state) => partnerLogoAddress(state.product));
  const [address, setAddress] = useState(found);
  const [loading, setLoading] = useState(true);
  if (found && found !== address) setAddress(found);

  const goBack = useEffectEvent(() => {
    // A tab stays built beneath the pages that it opens: their way back is theirs.
    if (!navigation.isFocused()) return false;
    backHandler();
    return true;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => goBack());
    return () => subscription.remove();
  }, []);

  return (
    <View style={styles.header}>
      <View style={styles.logos}>
        {(!address || loading) && (
          <View accessible accessibilityRole="image" accessibilityLabel="Tavo.fit">
            <Logo width={width} height={height} />
          </View>
        )}
        {address && (
          <Image
            source={{ uri: address }}
            accessibilityLabel="Partner logo"
            resizeMode="contain"
            onLoadStart={() => setLoading(true)}
            onLoadEnd={() => setLoading(false)}
            style={[styles.partner, { width: window.width * 0.4 }]}
          />
        )}
      </View>
      {!hideBack && (
        <IconButton
          icon="chevron-left"
          label="Back"
          size={45}
          colour={colorSchemes.white}
          onPress={backHandler}
          style={styles.back}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignSelf: 'stretch', zIndex: 1 },
  logos: { marginTop: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  partner: { height: 56, alignSelf: 'flex-start' },
  back: { position: 'absolute', top: 30, left: 16 },
});
