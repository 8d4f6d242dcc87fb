import { ImageBackground, StyleSheet, View } from 'react-native';
import { healthCoaches, openChatWith } from '@/shared/careTeam/openChat';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { useAppNavigation } from '@/routes';
import type { AppNavigation } from '@/routes';
import { platformKind } from '@/platform/device';
import { logErrorToConsole } from '@/services/errorLog';
import { useAppSelector } from '@/store';

const DAY = 24 * 60 * 60 * 1000;

interface BannerRecord {
  enabled?: boolean;
  bannerImage?: string;
  banners?: Partial<Record<'pre_sync' | 'post_sync', { title?: string; subtitle?: string }>>;
  details?: { text?: string }[];
}

/** Which texts the banner shows; none a day after the last exchange of data. */
function bannerVariant(active: unknown, lastSync: string | number | null | undefined, now = Date.now()) {
  if (lastSync && now - new Date(lastSync).getTime() >= DAY) return undefined;
  return active ? 'post_sync' : 'pre_sync';
}

/** Tells about the phone's health platform, in the words of the remote configuration. */
export function HealthConnectBanner() {
  const navigation = useAppNavigation();
  const banner = useAppSelector((state) => state.product.healthConnectBanner) as BannerRecord;
  const link = useAppSelector((state) => state.product.productData?.healthConnectAuth);
  const participantId = useAppSelector((state) => state.product.profileDetails.id);
  const variant = bannerVariant(link?.active, link?.updatedAt);
  const texts = variant && banner?.banners?.[variant];
  if (platformKind() !== 'android' || !banner?.enabled || !texts) return null;

  const handleChat = (page: AppNavigation) =>
    openChatWith(healthCoaches, participantId ?? '', page).catch((error: unknown) =>
      logErrorToConsole(error, {
        screenName: 'HealthConnectDashboardBanner',
        functionClass: 'handleChat',
        id: participantId ?? null,
      }),
    );

  return (
    <ImageBackground source={{ uri: webAddress(banner.bannerImage) }} style={styles.card} imageStyle={styles.picture}>
      <View style={styles.words}>
        <CustomText desc={texts.title} p2 bold adjustfont numberOfLines={1} textColor={colorSchemes.white} />
        <CustomText
          desc={texts.subtitle}
          p3
          regular
          numberOfLines={3}
          textColor={colorSchemes.white}
          style={styles.subtitle}
        />
      </View>
      {!link?.active && (
        <IconButton
          icon="arrow-right"
          label="About the health platform"
          size={22}
          colour={colorSchemes.appThemeblue}
          onPress={() => navigation.navigate('HealthConnectDetails', { healthConnectBanner: banner, handleChat })}
          style={styles.open}
        />
      )}
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colorSchemes.qvBlue,
  },
  picture: { borderRadius: 18 },
  words: { flex: 1, gap: 4 },
  subtitle: { opacity: 0.9 },
  open: { borderRadius: 22, backgroundColor: colorSchemes.white },
});
