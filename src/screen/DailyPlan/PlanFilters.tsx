/*
 * Draws the row of round pictures by which the day's events are narrowed to one regime or shown
 * whole. It keeps no choice of its own: the parent passes in what is chosen and is told of each
 * tap, along with the name under which to count it.
 */
import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AllLp } from '@/assets/pictures/allLp';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import type { PictureProps } from '@/assets/pictures/frame';
import { MedicineLp } from '@/assets/pictures/medicineLp';
import { TestingLp } from '@/assets/pictures/testingLp';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { pillars } from '@/components/pillars';
import { colorSchemes } from '@/components/theme';
import type { Regime } from '@/domain/day/lifePlanDay';
import { spokenRoles } from '@/platform/spokenRoles';

/**
 * The regimes are the keys used in the life plan, so a filter can be handed to eventsOf as it is;
 * 'all' is the one value added here.
 */
export type PlanFilter = Regime | 'all';

/**
 * The order here is the order on screen, and the number of entries sets how narrow each one may
 * be. A line break in a label is for the eye only: it becomes a blank in the spoken label, and
 * only the first one is replaced.
 */
const filters: readonly { filter: PlanFilter; label: string; event: string; picture: ComponentType<PictureProps> }[] = [
  { filter: 'all', label: 'All', event: 'LifePlan_Filter_All_clicked', picture: AllLp },
  { filter: 'dietRegime', label: pillars.Nutrition.name, event: 'LifePlan_Filter_Nutrition_clicked', picture: DietLp },
  {
    filter: 'fitnessRegime',
    label: pillars.Fitness.name,
    event: 'LifePlan_Filter_Fitness_clicked',
    picture: FitnessLp,
  },
  {
    filter: 'rxRegime',
    label: pillars.Medication.name,
    event: 'LifePlan_Filter_Medication_clicked',
    picture: MedicineLp,
  },
  { filter: 'smregime', label: 'Self\nAwareness', event: 'LifePlan_Filter_SelfAwareness_clicked', picture: TestingLp },
];

interface PlanFiltersProps {
  chosen: PlanFilter;
  /**
   * Called on a tap on the chosen filter too, with the event name from the table.
   */
  onChoose: (filter: PlanFilter, event: string) => void;
}

/** Narrows the day's events to one regime. */
export function PlanFilters({ chosen, onChoose }: PlanFiltersProps) {
  // All five stand in view on a narrow phone too; where letters are enlarged, the row scrolls.
  const minWidth = Math.min(68, (useAppWindow().width - 2 * EDGE) / filters.length);
  // At a width of 320 each filter gets at least (320 - 24) / 5 = 59.2 points. At 390 the share
  // would be 73.2, so the limit of 68 holds and the row spreads out the rest.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.bar}
      contentContainerStyle={styles.row}
    >
      {filters.map(({ filter, label, event, picture: Picture }) => (
        <Pressable
          key={filter}
          accessibilityRole={spokenRoles.tab}
          accessibilityLabel={label.replace('\n', ' ')}
          aria-selected={filter === chosen}
          onPress={() => onChoose(filter, event)}
          style={[styles.filter, { minWidth }]}
        >
          <View style={[styles.picture, filter === chosen && styles.chosen]}>
            <Picture size={48} />
          </View>
          <CustomText desc={label} p3 semibold center textColor={colorSchemes.black} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * The blank at either end of the row, used both for the padding and for the width sum, which must
 * agree. It has to stand above the styles, which read it while the module loads; the component
 * reads it only when drawn.
 */
const EDGE = 12;

/**
 * Each picture has a border from the start, transparent until chosen, so choosing one does not
 * shift the row.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  row: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: EDGE, paddingVertical: 12 },
  filter: { alignItems: 'center', gap: 4, paddingHorizontal: 1 },
  picture: { padding: 3, borderRadius: 30, borderWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: colorSchemes.appButtonTheme },
});
