import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { dayParts } from '@/domain/time/dayParts';
import { spokenRoles } from '@/platform/spokenRoles';

const icons: Record<(typeof dayParts)[number], IconName> = {
  Night: 'weather-night',
  Morning: 'weather-sunset-up',
  Afternoon: 'weather-sunny',
  Evening: 'weather-sunset-down',
};

interface DayPartTabsProps {
  chosen: number;
  onChoose: (part: number) => void;
}

/** The quarters of a day, side by side. */
export function DayPartTabs({ chosen, onChoose }: DayPartTabsProps) {
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {dayParts.map((name, part) => {
        const selected = part === chosen;
        return (
          <Pressable
            key={name}
            accessibilityRole={spokenRoles.tab}
            accessibilityLabel={name}
            aria-selected={selected}
            onPress={() => onChoose(part)}
            style={[styles.tab, selected && styles.selected]}
          >
            <Icon name={icons[name]} size={28} colour={selected ? colorSchemes.appThemeblue : '#939393'} />
            <CustomText desc={name} p3 semibold center numberOfLines={1} textColor={colorSchemes.black} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', alignSelf: 'stretch' },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: 'rgba(0,0,0,0.15)',
  },
  selected: { borderBottomWidth: 2, borderColor: colorSchemes.appThemeblue },
});
