import { useRef } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { pillars } from '@/components/pillars';
import type { Pillar } from '@/components/pillars';
import { cardShadow, colorSchemes } from '@/components/theme';
import { isTypedByHand } from '@/domain/day/endOfDay';
import { SOURCE_DISPLAY_NAMES } from '@/domain/day/sources';

interface SectionCardProps {
  pillar: Pillar;
  title: string;
  description: string;
  /** Draws a tick in place of the arrow. */
  logged: boolean;
  open: boolean;
  onToggle: () => void;
  /** Told where the open part lies, with the room for the button that a change brings. */
  onOpened: (place: LayoutRectangle) => void;
  children: ReactNode;
}

/** A "Save" and the gap above it. */
const SAVE = 66;

/** One part of the day, folded until it is tapped. */
export function SectionCard({
  pillar,
  title,
  description,
  logged,
  open,
  onToggle,
  onOpened,
  children,
}: SectionCardProps) {
  const { icon, ground } = pillars[pillar];
  /** Until the first touch: later a tick must not move away from the finger. */
  const comesIntoView = useRef(true);
  const laidOut = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    open && comesIntoView.current && onOpened({ ...layout, height: layout.height + SAVE });
  return (
    <View onLayout={laidOut} style={styles.card}>
      <Pressable
        // The second tap of a quick pair doesn't fold it in again.
        nativeID={open ? `${pillar}-open` : undefined}
        accessibilityRole="button"
        accessibilityLabel={`${title.trim()}${logged ? ', logged' : ''}`}
        aria-expanded={open}
        onPress={() => {
          comesIntoView.current = true;
          onToggle();
        }}
        style={styles.head}
      >
        <View style={[styles.picture, { backgroundColor: ground[1] }]}>
          <Icon name={icon} size={26} colour={colorSchemes.qvBlue} />
        </View>
        <View style={styles.words}>
          <CustomText desc={title.trim()} h5 bold textColor={colorSchemes.black} />
          <CustomText desc={description} p2 regular textColor={colorSchemes.greyBlack} />
        </View>
        <Icon
          name={logged ? 'check-circle' : open ? 'chevron-up' : 'chevron-down'}
          size={28}
          colour={logged ? '#17aa71' : colorSchemes.greyBlack}
        />
      </Pressable>
      {open && (
        <View
          onStartShouldSetResponderCapture={() => {
            comesIntoView.current = false;
            return false;
          }}
          style={styles.content}
        >
          {children}
        </View>
      )}
    </View>
  );
}

/** Where the section's figures come from. Lists of devices write "manual" small. */
export function SourceLine({ source }: { source: string }) {
  if (!source) return null;
  const name = isTypedByHand(source) ? SOURCE_DISPLAY_NAMES.manual : source;
  return <CustomText desc={`Source: ${name}`} p3 regular textColor={colorSchemes.greyBlack} style={styles.source} />;
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, backgroundColor: colorSchemes.white, ...cardShadow },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  picture: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 2 },
  content: { gap: 14, paddingHorizontal: 16, paddingBottom: 18 },
  source: { alignSelf: 'flex-end' },
});
