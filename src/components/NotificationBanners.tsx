import { Pressable, StyleSheet, View } from 'react-native';
import { dismissNotification, pressNotification } from '@/platform/localNotifications';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { cardShadow, colorSchemes } from './theme';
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
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Dismiss notification"
              onPress={() => dismissNotification(id)}
              style={styles.close}
            >
              <Icon name="close" size={20} />
            </Pressable>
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
  close: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
