/*
 * Draws the dashboard's tiles, each a number with a caption that opens the list behind it. The
 * table of tiles ties a caption and icon to the count it shows and the list it opens, so the
 * components hold no knowledge of single tiles beyond the special case of chats. A row looks up
 * each tile's count by its field and hands it down with the navigation.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { AppNavigation } from '@/routes';
import type { CoachDashboardCounts } from '@/services/records';
import type { PatientGroup } from '@/services/requests/coaching';

interface Tile {
  title: string;
  icon: IconName;
  /**
   * Being a key of the counts, a misspelt or removed field fails to compile instead of showing an
   * empty number.
   */
  field: keyof CoachDashboardCounts;
  /**
   * Unread chats are no group of patients, so the type is widened by this one value, which also
   * decides which page is opened.
   */
  listType: PatientGroup | 'unreadChats';
}

/**
 * Titles must stay unique within a row, as they serve as React keys there. A title is also the
 * caption, the spoken label and the heading text sent to the patients' list.
 */
export const tiles: readonly Tile[] = [
  { title: 'All Patients', icon: 'account-group', field: 'allPatientsCount', listType: 'allPatients' },
  { title: 'Vitals Updated', icon: 'heart-pulse', field: 'vitalsUpdatedCount', listType: 'hasUpdatedVitals' },
  { title: 'Critical Patients', icon: 'alert', field: 'criticalPatientsCount', listType: 'isCritical' },
  { title: 'Unread Chats', icon: 'chat-outline', field: 'unreadChatCount', listType: 'unreadChats' },
  { title: 'Active Patients', icon: 'run', field: 'activePatientCount', listType: 'isActive' },
];

interface GridItemProps {
  tile: Tile;
  /**
   * While it is undefined the spoken label is the title alone; with 12 it becomes "Active
   * Patients, 12". Zero is a real count and is spoken too.
   */
  count?: number;
  navigation: AppNavigation;
}

/** One number, and the way to the people or chats behind it. */
function GridItem({ tile: { title, icon, listType }, count, navigation }: GridItemProps) {
  const open = () => {
    // Ruling out the chats narrows the type to a patient group for the other branch. The list
    // receives the count this tile showed, not a fresh one.
    if (listType === 'unreadChats') navigation.navigate('ChatScreen', { listType });
    else navigation.navigate('PatientsList', { listType, titleText: title, count });
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={count === undefined ? title : `${title}, ${count}`}
      onPress={open}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        <Icon name={icon} size={20} colour={colorSchemes.qvBlue} />
      </View>
      <CustomText desc={title} p1 semibold textColor={colorSchemes.greyBlack} />
      <View style={styles.count}>
        <CustomText desc={count} title2 bold textColor={colorSchemes.black} />
        <CustomText desc="›" title2 bold textColor={colorSchemes.appButtonTheme} />
      </View>
    </Pressable>
  );
}

interface GridRowProps {
  items: readonly Tile[];
  navigation: AppNavigation;
  doctorDashboardCount: CoachDashboardCounts;
}

/** One or two tiles side by side. */
export const GridRow = ({ items, navigation, doctorDashboardCount }: GridRowProps) => (
  <View style={styles.row}>
    {items.map((tile) => (
      <GridItem key={tile.title} tile={tile} count={doctorDashboardCount[tile.field]} navigation={navigation} />
    ))}
    {items.length === 1 && <View style={styles.gap} />}
  </View>
);

/**
 * The gap shares flex and padding with a tile, so a lone tile keeps half the row: at 334 wide,
 * less 14 between, each side gets 160. The minimum height of the count line keeps tiles from
 * growing once a number arrives, as far as it fits in 32.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14 },
  gap: { flex: 1, padding: 14 },
  tile: {
    flex: 1,
    gap: 8,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  icon: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.paleBlue,
  },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
});
