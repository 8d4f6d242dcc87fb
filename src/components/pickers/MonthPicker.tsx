import { Pressable, StyleSheet, View } from 'react-native';
import type { AnyDate } from '@/domain/time/dateWindows';
import { isMonthClosed, yearsToChoose } from '@/domain/readings/periodChoice';
import { fullMonthNames } from '@/domain/time/dateWindows';
import { spokenRoles } from '@/platform/spokenRoles';
import { CustomText } from '../CustomText';
import { colorSchemes } from '../theme';

interface MonthPickerProps {
  showMonths?: boolean;
  showYears?: boolean;
  /** A date in what is chosen; its year decides which months can be chosen. */
  monthValue?: AnyDate;
  /** January is 0. */
  setMonthsvalue?: (month: number) => void;
  setYearValue?: (year: number) => void;
}

interface CellProps {
  label: string | number;
  chosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Cell({ label, chosen, disabled = false, onPress }: CellProps) {
  return (
    <View style={styles.cell}>
      <Pressable
        accessibilityRole="button"
        {...spokenRoles.chosen(chosen)}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onPress}
        style={[styles.choice, chosen && styles.chosen, disabled && styles.disabled]}
      >
        <CustomText
          desc={label}
          p2
          regular={!chosen}
          bold={chosen}
          center
          numberOfLines={1}
          textColor={chosen ? colorSchemes.white : colorSchemes.black}
        />
      </Pressable>
    </View>
  );
}

/** The months of a year, the years since 2020, or both. */
export function MonthPicker({
  showMonths = false,
  showYears = false,
  monthValue,
  setMonthsvalue,
  setYearValue,
}: MonthPickerProps) {
  const chosen = monthValue === undefined ? undefined : new Date(monthValue);
  return (
    <View style={styles.panel}>
      {showMonths &&
        fullMonthNames.map((name, month) => (
          <Cell
            key={name}
            label={name}
            chosen={month === chosen?.getMonth()}
            disabled={chosen !== undefined && isMonthClosed(chosen, month)}
            onPress={() => setMonthsvalue?.(month)}
          />
        ))}
      {showYears &&
        yearsToChoose().map((one) => (
          <Cell key={one} label={one} chosen={one === chosen?.getFullYear()} onPress={() => setYearValue?.(one)} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch', backgroundColor: colorSchemes.white },
  cell: { width: `${100 / 3}%`, padding: 3 },
  choice: { minHeight: 44, borderRadius: 12, justifyContent: 'center' },
  chosen: { backgroundColor: colorSchemes.appThemeblue },
  disabled: { opacity: 0.5 },
});
