import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { clockText } from '@/domain/time/clocks';
import { regimeOf, remarksOf, shortened, timeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent } from '@/domain/day/lifePlanDay';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { eventCardOf } from './eventsData';

interface EventCardViewProps {
  event: LifePlanEvent;
  buttonLabel: string;
  /** Overrides the heading of the event's regime. */
  detail?: string;
  /** Overrides the event's own text. */
  remark?: string;
  /** Between the clock and AM or PM. */
  clockGap?: string;
  /** Gives a long text all the lines that it needs, where the card may grow. */
  whole?: boolean;
  onOpen: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One event of the day as a card: when, what, and the way to do it. */
export function EventCardView({
  event,
  buttonLabel,
  detail,
  remark,
  clockGap,
  whole = false,
  onOpen,
  style,
}: EventCardViewProps) {
  const [showsAll, setShowsAll] = useState(false);
  const card = eventCardOf(regimeOf(event));
  if (!card) return null;
  const Picture = card.src;
  const text = remark ?? remarksOf(event);
  const cut = whole ? undefined : shortened(text);
  return (
    <LinearGradient colors={[card.backgrClr, card.backcolor]} style={[styles.card, style]}>
      <Picture size={88} />
      <CustomText desc={clockText(timeOf(event), clockGap)} title bold textColor={colorSchemes.black} />
      <CustomText desc={detail ?? card.detail} h4 semibold center textColor={colorSchemes.black} />
      <View style={styles.remark}>
        <CustomText
          desc={cut ?? text}
          p1
          regular
          center
          numberOfLines={whole ? undefined : 1}
          textColor={colorSchemes.greyBlack}
          style={styles.text}
        />
        {cut !== undefined && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="More about this event"
            hitSlop={12}
            onPress={() => setShowsAll(true)}
            style={styles.more}
          >
            <CustomText desc=" More " p4 bold textColor={colorSchemes.white} />
          </Pressable>
        )}
      </View>
      <Button
        label={buttonLabel}
        accessibilityLabel={`${buttonLabel}, ${detail ?? card.detail}, ${clockText(timeOf(event))}`}
        onPress={onOpen}
        style={styles.open}
      />
      <PopupCard visible={showsAll}>
        <CustomText accessibilityRole="header" desc="Event Details:" h4 bold center textColor={colorSchemes.black} />
        <CustomText desc={text} h5 regular center textColor={colorSchemes.black} />
        <Button label="Close" onPress={() => setShowsAll(false)} />
      </PopupCard>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center', gap: 6, padding: 18, borderRadius: 24 },
  remark: {
    minHeight: 26,
    gap: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
  },
  text: { flexShrink: 1, minWidth: 0 },
  more: { borderRadius: 12, paddingHorizontal: 6, paddingVertical: 3, backgroundColor: '#1a8287' },
  open: { minHeight: 44, marginTop: 6 },
});
