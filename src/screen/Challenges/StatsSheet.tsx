/*
 * Lists the days of one leaderboard entry in a bottom sheet, each with its steps, a verdict and an
 * icon. The raw steps are first grouped into days, and those days feed both the overall status and
 * the sorted list. The status picks the message at the top and the warning at the bottom, which
 * are shown for the reader's own entry and not for someone else's. Each row is judged separately
 * against the section.
 */
import { isPast } from 'date-fns/isPast';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { judgedDay, stepStatus } from '@/domain/day/challengeSteps';
import { instantOf } from '@/domain/time/dateWindows';
import { timeText } from '@/domain/time/timeText';
import { groupByDateStepsData } from '@/domain/day/readings';
import type { LeaderboardEntry, LeaderboardSection } from '@/services/records';

/**
 * The keys are the values that stepStatus returns, so a new status needs a text here.
 */
const messages = {
  failed:
    "Don’t worry! You couldn't hit your steps mark for the day. Keep up the hard work and reach your goals today!",
  inProgress: 'Make sure you keep the step streak alive for the day!',
  reached: 'Congratulations! You’ve completed your steps for the day! Keep it going!',
};
const THANKS = 'Thanks for participating in the step challenge! Congratulation on making it till the end! \u{1F389}';
const WARNING = 'Looks like you couldn’t maintain your streak, this may affect your final standing on the leaderboard';

/**
 * Keyed by the mark that judgedDay gives a day. The const assertion keeps the icon names as
 * literals, which lets them pass as names of icons and not as plain strings.
 */
const marks = {
  done: { icon: 'check-circle', colour: colorSchemes.greenishTeal },
  running: { icon: 'timer-sand', colour: colorSchemes.orangeYellow },
  missed: { icon: 'close-circle-outline', colour: colorSchemes.wateronTwo },
} as const;

interface StatsSheetProps {
  visible: boolean;
  entry: LeaderboardEntry;
  /**
   * Turns on the message and the warning. The name, the days and their verdicts are shown either
   * way.
   */
  isOwn: boolean;
  section: LeaderboardSection;
  onClose: () => void;
}

/** Somebody's steps day by day, the newest first. */
export function StatsSheet({ visible, entry, isOwn, section, onClose }: StatsSheetProps) {
  const { height } = useAppWindow();
  const days = groupByDateStepsData(entry.steps) ?? [];
  // An entry without steps gets no status, so it is not counted as failed and shows no warning.
  const status = entry.steps ? stepStatus(days, section) : undefined;
  // Once the end has passed, the thanks replace the message of the status, whatever that status is
  // and even when there is none.
  const isOver = isPast(instantOf(section.endDate));
  const message = isOver ? THANKS : status && messages[status];
  // toSorted returns a new list and leaves days as it was. Subtracting the first date from the
  // second puts the later one in front: 1, 3 and 2 May come out as 3, 2 and 1 May.
  const newestFirst = days.toSorted((one, other) => instantOf(other.date) - instantOf(one.date));
  // The list has a ScrollView of its own and the warning stands after it, so the warning stays in
  // sight while the days scroll.
  return (
    <BottomSheet visible={visible} onClose={onClose} height={height * 0.6} scrolls={false}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.sheet}>
        <CustomText accessibilityRole="header" desc="Challenge Stats" h4 bold textColor={colorSchemes.appThemeblue} />
        <CustomText desc={entry.name} h5 semibold textColor={colorSchemes.blackTwo} />
        {isOwn && message && <CustomText desc={message} p1 regular textColor={colorSchemes.greyBlack} />}
        {newestFirst.length === 0 && (
          <CustomText desc="No Records Found" p1 regular center textColor={colorSchemes.greyBlack} />
        )}
        {newestFirst.map((day) => {
          // The verdict's mark selects icon and colour, its text goes under the steps. The row's
          // key is the calendar day, so the grouping must leave no more than one entry for each
          // day.
          const { text, mark } = judgedDay(day, section);
          return (
            <View key={timeText(day.date, 'yyyy-MM-dd')} style={styles.day}>
              <Icon name={marks[mark].icon} size={32} colour={marks[mark].colour} />
              <View style={styles.fill}>
                <CustomText desc={day.stepsTaken || 0} h5 bold textColor={colorSchemes.blackTwo} />
                <CustomText desc={text} p2 regular textColor={colorSchemes.greyBlack} />
              </View>
              <CustomText desc={timeText(day.date, 'do MMM')} p2 semibold textColor={colorSchemes.greyBlack} />
            </View>
          );
        })}
      </ScrollView>
      {isOwn && status === 'failed' && (
        <View style={styles.warning}>
          <Icon name="alert" colour={colorSchemes.wateronTwo} />
          <CustomText desc={WARNING} p2 regular textColor={colorSchemes.blackTwo} style={styles.fill} />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { gap: 10, paddingHorizontal: 20, paddingBottom: 28 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colorSchemes.lightPink,
  },
  day: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
});
