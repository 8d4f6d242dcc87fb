import { Pressable, StyleSheet, View } from 'react-native';
import { dismissNotification, pressNotification } from '@/platform/localNotifications';
import { CustomText } from '../CustomText';
import { IconButton } from '../IconButton';
import { cardShadow, colorSchemes } from '../theme';
import { useShownNotifications } from './useNotices';

/** Incoming notifications at the top of the screen; a tap follows one to its place in the app. */
export function NotificationBanners() {
  const notifications = useShownNotifications();
  return (
    <View style={styles.banners} aria-live="polite">
      {notifications.map((notification) => {
        const { id, title = '', body = '' } = notification;
        return (
          <View key={id} style={styles.banner}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={[title, body].filter(Boolean).join(', ')}
              onPress={() => pressNotification(notification)}
              style={styles.texts}
            >
              {title !== '' && <CustomText desc={title} p1 bold numberOfLines={1} textColor={colorSchemes.blackTwo} />}
              {body !== '' && (
                <CustomText desc={body} p2 regular numberOfLines={3} textColor={colorSchemes.greyBlack} />
              )}
            </Pressable>
            <IconButton
              icon="close"
              label="Dismiss notification"
              size={20}
              onPress={() => dismissNotification(id)}
              style={styles.close}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  banners: { position: 'absolute', top: 12, left: 12, right: 12, zIndex: 1000, gap: 8, pointerEvents: 'box-none' },
  banner: {
    flexDirection: 'row',
    borderRadius: 18,
    borderLeftWidth: 5,
    borderLeftColor: colorSchemes.tavoGreen,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  texts: { flex: 1, gap: 2, paddingVertical: 12, paddingLeft: 14 },
  close: { width: 48, height: 'auto', minHeight: 48 },
});
