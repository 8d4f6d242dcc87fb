/*
 * Ends the home screen with links to the social networks and to the maker's own site. The networks
 * come from one fixed list and open outside the app, each tap being recorded first, while the site
 * opens in the app's own web view. Every address is taken from the settings.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { openOutside } from '@/services/openOutside';
import { settings } from '@/platform/settings';
import { captureEvent } from '@/services/analytics';
import { PoweredBy } from '@/shared/home/PoweredBy';
import { useAppSelector } from '@/store';
import { Section } from './Section';

/**
 * The name serves as key, spoken label and part of the event name, so changing one here also
 * changes what analytics records. The row follows the order of this list.
 */
const networks: readonly { name: string; icon: IconName; address: string }[] = [
  { name: 'Facebook', icon: 'account-group', address: settings.facebookUrl },
  { name: 'Instagram', icon: 'camera-iris', address: settings.instagramUrl },
  { name: 'Youtube', icon: 'play-circle-outline', address: settings.youtubeUrl },
];

/** The maker's pages elsewhere, and who stands behind the app. */
export function Footer() {
  const navigation = useAppNavigation();
  const user = useAppSelector((state) => state.auth.user);
  // The site's link is shown without its leading http or https part, which only shortens the text;
  // the tap still passes the full address to the web view.
  return (
    <>
      <Section title="Follow us on Social Media">
        <View style={styles.card}>
          {networks.map(({ name, icon, address }) => (
            <Pressable
              key={name}
              accessibilityRole="link"
              accessibilityLabel={name}
              onPress={() => {
                // The event keeps the spelling of the list, "Youtube", while the text beneath the
                // icon is written "YouTube". Opening isn't waited for.
                captureEvent(`Dashboard_Social_Media_${name}_clicked`, user);
                void openOutside(address);
              }}
              style={styles.network}
            >
              <Icon name={icon} size={30} colour={colorSchemes.qvBlue} />
              <CustomText desc={name === 'Youtube' ? 'YouTube' : name} p3 semibold textColor={colorSchemes.black} />
            </Pressable>
          ))}
        </View>
      </Section>
      <View style={styles.footer}>
        <PoweredBy />
        <Pressable
          accessibilityRole="link"
          hitSlop={12}
          onPress={() => navigation.navigate('AppWebView', { url: settings.nerysaUrl, title: 'Nerysa' })}
        >
          <CustomText
            desc={settings.nerysaUrl.replace(/^https?:\/\//, '')}
            p3
            regular
            textColor={colorSchemes.brownishGrey}
            style={styles.link}
          />
        </Pressable>
      </View>
    </>
  );
}

/**
 * The least width and height give a network with a short name an area that is still easy to tap.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    padding: 14,
    borderRadius: 24,
    backgroundColor: colorSchemes.excerciseGrey2,
  },
  network: { minWidth: 80, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 4 },
  footer: { alignItems: 'center', gap: 6, paddingVertical: 12 },
  link: { textDecorationLine: 'underline' },
});
