import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { FlatList } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { GradientPill } from '@/components/GradientPill';
import { Icon } from '@/components/Icon';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { BookingDays } from './BookingDays';
import type { PickerDay } from './BookingDays';

const markColours = {
  red: [colorSchemes.appButtonTheme, '#b94d5c'],
  turquoise: ['#1C8287', '#15856D'],
} as const;

type MarkColour = keyof typeof markColours;

interface PickerTime {
  key: string;
  free: boolean;
}

interface SlotPickerProps<Time extends PickerTime> {
  title: string;
  name: string;
  /** Stands in the header. */
  picture?: ReactNode;
  mark: MarkColour;
  /** In place of everything below the header, such as while the days are still to come. */
  instead?: ReactNode;
  days: readonly PickerDay[];
  day: string | undefined;
  onDay: (key: string) => void;
  /** Of the chosen day. */
  times: readonly Time[];
  labelOf: (time: Time) => string;
  /** In place of the times, while they load or when they can't be had. */
  insteadOfTimes?: ReactNode;
  /** Stands above the times. */
  note?: string;
  picked: string | undefined;
  onPick: (key: string) => void;
  /** The bar for a picked time. */
  actions: { label: string; onPress: () => unknown; onCancel: () => void };
}

interface TimeRowProps {
  label: string;
  free: boolean;
  picked: boolean;
  mark: MarkColour;
  onPress: () => void;
}

const TimeRow = ({ label, free, picked, mark, onPress }: TimeRowProps) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={label}
    aria-checked={picked}
    aria-disabled={!free}
    disabled={!free}
    onPress={onPress}
    style={[styles.row, !free && styles.taken]}
  >
    {picked ? (
      <LinearGradient colors={markColours[mark]} style={styles.mark}>
        <Icon name="check" size={18} colour={colorSchemes.white} />
      </LinearGradient>
    ) : (
      <View style={[styles.mark, styles.ring]} />
    )}
    <CustomText desc={label} h5 semibold textColor={colorSchemes.black} style={styles.label} />
  </Pressable>
);

const NONE_FREE = 'Sorry, there is no slot available for this day';

/** A day, one of its times, and a bar that goes on with it. The page says what it loads and what it sends. */
export function SlotPicker<Time extends PickerTime>({
  title,
  name,
  picture,
  mark,
  instead,
  days,
  day,
  onDay,
  times,
  labelOf,
  insteadOfTimes,
  note,
  picked,
  onPick,
  actions,
}: SlotPickerProps<Time>) {
  const navigation = useAppNavigation();
  // Another day's times take the rows that stand, which is far quicker than new ones.
  const rows = times.map((time, place) => ({ time, place }));
  const list = useRef<FlatList<(typeof rows)[number]>>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [day]);
  const heading = (text: string) => (
    <CustomText accessibilityRole="header" desc={text} h5 bold textColor={colorSchemes.black} style={styles.heading} />
  );
  return (
    <SheetPage
      onBack={navigation.goBack}
      right={picture}
      below={
        <>
          <CustomText
            accessibilityRole="header"
            desc={title}
            h5
            bold
            numberOfLines={1}
            adjustfont
            textColor={colorSchemes.white}
          />
          <CustomText desc={name} p1 semibold numberOfLines={2} textColor={colorSchemes.white} />
        </>
      }
    >
      {instead ?? (
        <>
          {heading('Select a booking date')}
          {days.length === 0 ? (
            <EmptyState text="Sorry, no slots available" />
          ) : (
            <>
              <BookingDays days={days} chosen={day} onChoose={onDay} />
              {heading('Select a booking time')}
              {note !== undefined && (
                <CustomText desc={note} p2 regular textColor={colorSchemes.greyBlack} style={styles.note} />
              )}
              {insteadOfTimes ?? (
                <LongList
                  ref={list}
                  items={rows}
                  keyOf={({ place }) => String(place)}
                  rowHeight={ROW}
                  renderRow={({ time }) => (
                    <TimeRow
                      label={labelOf(time)}
                      free={time.free}
                      picked={time.key === picked}
                      mark={mark}
                      onPress={() => onPick(time.key)}
                    />
                  )}
                  footer={times.some(({ free }) => free) ? undefined : <EmptyState text={NONE_FREE} />}
                  style={styles.list}
                />
              )}
            </>
          )}
          {picked !== undefined && (
            <View style={styles.bar}>
              <Button label="Cancel" kind="outlined" onPress={actions.onCancel} style={styles.action} />
              <GradientPill
                label={actions.label}
                colours={markColours[mark]}
                onPress={actions.onPress}
                style={styles.main}
              />
            </View>
          )}
        </>
      )}
    </SheetPage>
  );
}

const ROW = 56;

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 12 },
  note: { paddingHorizontal: 20, paddingBottom: 8 },
  list: { flex: 1 },
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 20 },
  taken: { opacity: 0.3 },
  label: { flexShrink: 1 },
  mark: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 1.5, borderColor: '#9CA3AF' },
  bar: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderColor: colorSchemes.lightGray,
    backgroundColor: colorSchemes.white,
  },
  action: { flex: 2, paddingHorizontal: 8 },
  main: { flex: 3, alignSelf: 'center' },
});
