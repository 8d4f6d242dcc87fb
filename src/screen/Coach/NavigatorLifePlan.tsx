/*
 * Lays out what is known of a participant for the coach: answers from the profile, diseases, goals
 * and the events planned for one day. It loads nothing itself; the plan, profile and day come in
 * as props, and domain helpers turn them into rows. The profile may be missing, and the goals and
 * the day's events are still shown then. Rows of the plan react to a press only for meals and
 * workouts, and only when logging is allowed.
 */
import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { Tablet } from '@/assets/pictures/tablet';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { eventsOf, regimeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent } from '@/domain/day/lifePlanDay';
import { fullName } from '@/domain/people/names';
import { answerTables, complicationsOf } from '@/domain/people/participantAnswers';
import type { AnswerRow } from '@/domain/people/participantAnswers';
import { goalFigures, isGoal } from '@/domain/day/planGoals';
import type { LifePlan, NavigatorParticipant, Profile } from '@/services/records';
import { useOpenEvent } from '@/shared/lifePlan/openEvent';
import { PlanRows } from '@/shared/lifePlan/PlanRows';
import type { RowBehaviour } from '@/shared/lifePlan/PlanRows';

const Heading = ({ text }: { text: string }) => (
  <CustomText accessibilityRole="header" desc={text} h4 bold textColor={colorSchemes.black} />
);

/**
 * Labels are the React keys, so they must differ within one table. The dividing line sits on top
 * of each row but the first, where it would double the table's own border.
 */
const Table = ({ rows }: { rows: readonly AnswerRow[] }) => (
  <View style={styles.table}>
    {rows.map(({ label, value }, place) => (
      <View key={label} style={[styles.row, place > 0 && styles.next]}>
        <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} style={styles.label} />
        <CustomText desc={value} p2 regular textColor={colorSchemes.black} style={styles.value} />
      </View>
    ))}
  </View>
);

interface NavigatorLifePlanProps {
  newData: LifePlan;
  selDate: Date;
  /**
   * When false, the day is only used for display and isn't passed on when an event is opened.
   */
  isDayChosen: boolean;
  profile?: Profile;
  selectedParticipant: NavigatorParticipant;
  /** Whether the rows for meals and workouts answer: only once it is known for whom. */
  canLog: boolean;
}

/** What a participant has told, aims at within ninety days, and has planned for a day. */
export function NavigatorLifePlan({
  newData,
  selDate,
  isDayChosen,
  profile,
  selectedParticipant,
  canLog,
}: NavigatorLifePlanProps) {
  const openEvent = useOpenEvent();
  const plan = newData.lifePlanRequests;
  const events = eventsOf(plan, selDate);
  // Diet and steps are shown only if they pass isGoal: a step goal of 8000 that passes reads "8000
  // Steps", otherwise "---" stands there. The weight is printed without that test.
  const { DietGoalCal, FitnessGoal, WeightGoal } = goalFigures(plan);
  // A missing profile or details that aren't a list become an empty list, so the map below can't
  // throw. The heading "Disease details" then stands alone.
  const conditions = Array.isArray(profile?.diseaseDetails) ? profile.diseaseDetails : [];

  // Decides per event whether its row answers. An empty object leaves the row without handlers,
  // which is how events of other regimes and all events without permission to log stay read-only.
  const behaviourOf = (event: LifePlanEvent): RowBehaviour => {
    if (!canLog || !['dietRegime', 'fitnessRegime'].includes(regimeOf(event))) return {};
    // An undefined day leaves it to the opener to settle the day, whereas a chosen one is fixed to
    // the day on display.
    const open = () => openEvent(event, { day: isDayChosen ? selDate : undefined });
    return { onPress: open, onMore: open };
  };

  // An answer table without rows is dropped together with its heading, unlike the sections for
  // diseases, goals and plan, whose headings are drawn regardless.
  return (
    <>
      {answerTables(profile).map(
        ({ heading, rows }) =>
          rows.length > 0 && (
            <View key={heading} style={styles.section}>
              <Heading text={heading} />
              <Table rows={rows} />
            </View>
          ),
      )}
      <View style={styles.section}>
        <Heading text="Disease details" />
        {conditions.map((condition, place) => {
          // Two complications are put on two lines. An empty list joins to an empty text, which
          // falls through to "---", as a missing duration does. The position is part of the key
          // because the same disease name may occur twice.
          const complications = complicationsOf(condition);
          return (
            <View key={`${condition.name}${place}`} style={[styles.table, styles.condition]}>
              <CustomText desc={`Name : ${condition.name}`} p2 semibold textColor={colorSchemes.black} />
              <CustomText
                desc={`Duration : ${condition.duration || '---'}`}
                p2
                regular
                textColor={colorSchemes.black}
              />
              <CustomText
                desc={`Complications : ${complications.join('\n') || '---'}`}
                p2
                regular
                textColor={colorSchemes.black}
              />
            </View>
          );
        })}
      </View>
      <View style={styles.section}>
        <Heading text="Goals (90 Days)" />
        <Table
          rows={[
            { label: 'Nutrition (Diet)', value: isGoal(DietGoalCal) ? `${DietGoalCal} kcal` : '---' },
            { label: 'Fitness (Steps)', value: isGoal(FitnessGoal) ? `${FitnessGoal} Steps` : '---' },
            { label: 'Weight', value: `${WeightGoal} kg` },
          ]}
        />
      </View>
      <View style={styles.section}>
        <Heading text={`${fullName(selectedParticipant)} lifeplan for ${format(selDate, 'EEEE')}`} />
        <PlanRows events={events} behaviourOf={behaviourOf} dash="- " formless={Tablet} />
      </View>
    </>
  );
}

/**
 * Label and value share a row as 2 to 3, so 300 wide gives 120 and 180, and the columns line up
 * from row to row. Hiding the overflow clips the grey label cells to the table's rounded corners.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  table: { borderWidth: 1, borderColor: colorSchemes.borderGray, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  next: { borderTopWidth: 1, borderColor: colorSchemes.borderGray },
  label: { flex: 2, padding: 10, backgroundColor: colorSchemes.paleGrey },
  value: { flex: 3, padding: 10 },
  condition: { gap: 4, padding: 10 },
});
