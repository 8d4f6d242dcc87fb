import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { Path, Svg } from '@/components/vector';
import { spokenRoles } from '@/platform/spokenRoles';
import type { TabName } from '@/routes/routeSets';
import { tabDrawings } from './drawings';

/** What a screen reader says for a tab, whose mark carries no text. */
const labels: Record<TabName, string> = {
  Dashboard: 'Dashboard',
  DoctorDashboard: 'Dashboard',
  ProgressTracker: 'Progress',
  DailyPlan: 'Daily plan',
  FitnessScreen: 'Libraries',
  ChatScreen: 'Chat',
  ProfileViews: 'Profile',
};

const pillColours = {
  app: [colorSchemes.appButtonTheme, colorSchemes.appButtonTheme, colorSchemes.white],
  indigo: [colorSchemes.indigo, colorSchemes.indigo],
} as const;

interface TabMarkProps {
  name: TabName;
  focused: boolean;
  indigo: boolean;
  pillWidth: number;
}

function TabMark({ name, focused, indigo, pillWidth }: TabMarkProps) {
  const { lines, solid } = tabDrawings[name];
  if (focused) {
    return (
      <LinearGradient
        colors={pillColours[indigo ? 'indigo' : 'app']}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={[styles.pill, { width: pillWidth }]}
      >
        <Svg width={24} height={24} viewBox="0 0 24 24">
          <Path d={solid} fill={colorSchemes.white} fillRule="evenodd" />
        </Svg>
      </LinearGradient>
    );
  }
  return (
    <Svg width={26} height={26} viewBox="0 0 24 24">
      <Path
        d={lines}
        fill="none"
        stroke={indigo ? colorSchemes.indigo : colorSchemes.greyBlack}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** Beside the first and the last tab. */
const EDGE = 4;

interface TabBarProps {
  tabs: readonly TabName[];
  open: TabName;
  indigo: boolean;
  unreadMessages: number;
  onOpen: (tab: TabName) => void;
}

export function TabBar({ tabs, open, indigo, unreadMessages, onOpen }: TabBarProps) {
  const { width } = useAppWindow();
  const pillWidth = width / 5;
  // Among six tabs an equal share would be less than the pill.
  const openWidth = Math.max(pillWidth, (width - 2 * EDGE) / tabs.length);
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map((name) => {
        const unread = name === 'ChatScreen' && unreadMessages > 0;
        return (
          <Pressable
            key={name}
            accessibilityRole={spokenRoles.tab}
            accessibilityLabel={unread ? `${labels[name]}, ${unreadMessages} unread` : labels[name]}
            aria-selected={name === open}
            onPress={() => onOpen(name)}
            style={[styles.tab, name === open && { flexGrow: 0, flexBasis: openWidth }]}
          >
            <TabMark name={name} focused={name === open} indigo={indigo} pillWidth={pillWidth} />
            {unread && (
              <View style={styles.badge}>
                <CustomText desc={unreadMessages} small bold textColor={colorSchemes.white} />
              </View>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 60,
    paddingHorizontal: EDGE,
    flexDirection: 'row',
    backgroundColor: colorSchemes.white,
    boxShadow: '0px -2px 12px rgba(12, 64, 92, 0.08)',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pill: { maxWidth: '96%', height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 6,
    left: '52%',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.wateronTwo,
  },
});
