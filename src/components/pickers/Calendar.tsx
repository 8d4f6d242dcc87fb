/*
 * Shows one month as a grid of weeks and reports the day that is tapped. The month in view is the
 * calendar's own state, while the chosen day belongs to the owner and comes back as `chosen`.
 * Arrows and swipes both go through `turnBy`, which stops at the months of `earliest` and
 * `latest`. Each day of the month gets its look from `lookOf`, and days of the neighbouring months
 * leave empty cells that keep the columns in line.
 */
import { addMonths } from 'date-fns/addMonths';
import { eachDayOfInterval } from 'date-fns/eachDayOfInterval';
import { endOfMonth } from 'date-fns/endOfMonth';
import { endOfWeek } from 'date-fns/endOfWeek';
import { format } from 'date-fns/format';
import { isAfter } from 'date-fns/isAfter';
import { isBefore } from 'date-fns/isBefore';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameMonth } from 'date-fns/isSameMonth';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfWeek } from 'date-fns/startOfWeek';
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { spokenRoles } from '@/platform/spokenRoles';
import { useIsSmallPhone } from '../appWindow';
import { CustomText } from '../CustomText';
import { DragArea } from '../DragArea';
import { IconButton } from '../IconButton';
import { SpokenArea } from '../SpokenArea';
import { colorSchemes } from '../theme';

/**
 * Passed to both ends of the grid, which must agree on the first weekday, or the rows wouldn't be
 * whole weeks.
 */
const monday = { weekStartsOn: 1 } as const;

/** How a day differs from the others. */
interface DayLook {
  /** Of the whole cell, so that marks of neighbouring days can meet. */
  cell?: StyleProp<ViewStyle>;
  /** Of the disc around the number. */
  disc?: StyleProp<ViewStyle>;
  /**
   * Gives way to white while the day is chosen.
   */
  textColour?: string;
  /** In place of the disc with its number. */
  content?: ReactNode;
  /** What the look means, for a screen reader. */
  meaning?: string;
  /**
   * Stops taps but doesn't fade the day; only days outside the limits are faded by the calendar
   * itself.
   */
  disabled?: boolean;
}

interface CalendarProps {
  chosen?: Date;
  /** Shown at first where no day is chosen. */
  month?: Date;
  /**
   * Its time of day doesn't matter: the whole day can be chosen.
   */
  earliest?: Date;
  /**
   * Compared with the midnight at which each day starts, so the day of `latest` itself can still
   * be chosen, whatever its time.
   */
  latest?: Date;
  onChoose: (day: Date) => void;
  /**
   * Asked for every day of the month at each render, so it should be quick.
   */
  lookOf?: (day: Date) => DayLook | undefined;
  /** Of the chosen day. */
  colour?: string;
  /** The form of the month's title. */
  titleForm?: string;
  /** Of a day, where it draws more than its number. */
  dayHeight?: number;
}

interface DayProps extends Pick<CalendarProps, 'onChoose' | 'colour'> {
  day: Date;
  height: number;
  selected: boolean;
  outside: boolean;
  look?: DayLook;
}

function Day({ day, height, selected, outside, look, colour, onChoose }: DayProps) {
  // Either reason is enough, and a look can't open a day that lies outside the limits.
  const disabled = outside || look?.disabled;
  // Spoken in full, since the number alone would tell neither the month nor the weekday.
  const date = format(day, 'EEEE, d MMMM yyyy');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={look?.meaning ? `${date}, ${look.meaning}` : date}
      {...spokenRoles.chosen(selected)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onChoose(day)}
      style={[styles.cell, { height }, look?.cell, outside && styles.outside]}
    >
      {look?.content ?? (
        <View style={[styles.disc, look?.disc, selected && { backgroundColor: colour }]}>
          <CustomText
            desc={day.getDate()}
            p1
            semibold
            textColor={selected ? colorSchemes.white : (look?.textColour ?? colorSchemes.black)}
          />
        </View>
      )}
    </Pressable>
  );
}

/**
 * A slower drag must go further than this to turn the month; a fling turns it at any length.
 */
const SWIPED_BY = 50;

/** One month of days, a week to a row; the arrows or a swipe turn to another month. */
export function Calendar({
  chosen,
  month: first = chosen ?? new Date(),
  earliest,
  latest,
  onChoose,
  lookOf,
  colour = colorSchemes.appButtonTheme,
  titleForm = 'MMMM yyyy',
  dayHeight,
}: CalendarProps) {
  // A small phone shows a whole month in a popup too.
  const height = useIsSmallPhone() ? 38 : 44;
  // Read only once: a later change of `chosen` or `month` doesn't turn the page. Starting from the
  // first of the month keeps `addMonths` from shortening a date such as the 31st, and the limits
  // in `closed` count on it.
  const [month, setMonth] = useState(() => startOfMonth(first));
  // Filled up to whole weeks at both ends. January 2025 runs from a Wednesday to a Friday, so the
  // grid goes from 30 December to 2 February: 35 days in 5 rows.
  const days = eachDayOfInterval({ start: startOfWeek(month, monday), end: endOfWeek(endOfMonth(month), monday) });
  const outside = (day: Date) =>
    (earliest !== undefined && isBefore(day, startOfDay(earliest))) || (latest !== undefined && isAfter(day, latest));
  const title = format(month, titleForm);
  // Keyed by the step that `turnBy` takes. With `earliest` on 10 March, 1 March isn't after it, so
  // March has no way back, while April has. Forward is closed once the first of the next month
  // lies after `latest`.
  const closed = {
    [-1]: earliest !== undefined && !isAfter(month, earliest),
    1: latest !== undefined && isAfter(addMonths(month, 1), latest),
  };
  // Checks the limit itself, because a swipe gets here without the arrow that would be disabled.
  const turnBy = (months: -1 | 1) => {
    if (!closed[months]) setMonth(addMonths(month, months));
  };

  const arrow = (months: -1 | 1, label: string) => (
    <IconButton
      icon={months < 0 ? 'chevron-left' : 'chevron-right'}
      label={label}
      size={28}
      colour={colorSchemes.black}
      disabled={closed[months]}
      onPress={() => turnBy(months)}
      style={closed[months] && styles.outside}
    />
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        {arrow(-1, 'Previous month')}
        <SpokenArea says={title}>
          <CustomText desc={title} h5 bold textColor={colorSchemes.black} />
        </SpokenArea>
        {arrow(1, 'Next month')}
      </View>
      <DragArea
        axis="x"
        onEnd={(by, flung) => {
          // A drag to the right brings the month before, as if the pages lay side by side.
          if (flung || Math.abs(by) > SWIPED_BY) turnBy(by > 0 ? -1 : 1);
        }}
        style={styles.days}
      >
        {days.slice(0, 7).map((day) => (
          <View key={day.getDay()} style={[styles.cell, { height }]}>
            <CustomText desc={format(day, 'EEEEE')} p3 semibold textColor={colorSchemes.greyBlack} />
          </View>
        ))}
        {days.map((day) =>
          isSameMonth(day, month) ? (
            <Day
              key={day.getTime()}
              day={day}
              height={dayHeight ?? height}
              selected={chosen !== undefined && isSameDay(day, chosen)}
              outside={outside(day)}
              look={lookOf?.(day)}
              colour={colour}
              onChoose={onChoose}
            />
          ) : (
            <View key={day.getTime()} style={[styles.cell, { height: dayHeight ?? height }]} />
          ),
        )}
      </DragArea>
    </View>
  );
}

/**
 * Seven cells of a seventh of the width fill a row, and the wrapping then starts the next week.
 */
const styles = StyleSheet.create({
  calendar: { alignSelf: 'stretch', gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  outside: { opacity: 0.25 },
});
