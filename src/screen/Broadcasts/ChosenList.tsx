import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { SavedBroadcastList } from '@/services/records';

interface ChosenListProps {
  /** None is chosen without it. */
  list?: SavedBroadcastList;
  onAdd: () => void;
  onChange: () => void;
}

/** To whom a broadcast goes. */
export function ChosenList({ list, onAdd, onChange }: ChosenListProps) {
  if (!list) {
    return (
      <View style={[styles.box, styles.empty]}>
        <Pressable accessibilityRole="button" accessibilityLabel="Add users" onPress={onAdd} style={styles.add}>
          <View style={styles.plus}>
            <Icon name="plus" size={22} colour={colorSchemes.white} />
          </View>
          <View style={styles.words}>
            <CustomText desc="Add users" h5 bold textColor={colorSchemes.appButtonTheme} />
            <CustomText desc="(No persons added yet)" p3 regular textColor={colorSchemes.brownishGrey} />
          </View>
        </Pressable>
      </View>
    );
  }
  const count = `${list.broadcastUsersList?.length ?? 0} Users`;
  return (
    <View style={[styles.box, styles.filled]}>
      <Icon name="check-circle" colour={colorSchemes.white} />
      <View style={styles.words}>
        <CustomText desc={list.title || count} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
        {Boolean(list.title) && <CustomText desc={count} p3 regular textColor={colorSchemes.white} />}
      </View>
      <Pressable accessibilityRole="button" accessibilityLabel="Change / Add" onPress={onChange} style={styles.change}>
        <Icon name="swap-horizontal" size={20} colour={colorSchemes.white} />
        <CustomText desc="Change / Add" p2 semibold textColor={colorSchemes.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, borderRadius: 16 },
  filled: { backgroundColor: colorSchemes.appButtonTheme },
  empty: { borderWidth: 1.5, borderColor: colorSchemes.appButtonTheme },
  add: { flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  plus: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
  words: { flex: 1 },
  change: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
