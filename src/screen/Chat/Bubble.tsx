import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { clockTime } from '@/domain/chat/chatMessages';

/** How a bubble looks: the reader's own stands at the right, dark. */
export const looks = {
  own: { ground: colorSchemes.qvBlue, text: colorSchemes.white, link: '#bcdaff' },
  other: { ground: '#E9EBF8', text: colorSchemes.blackTwo, link: '#197479' },
} as const;

const PADDING = 14;
const othersWidth = (width: number) => width - 100;

/** How wide a picture may be in a bubble of either side. */
export const tileWidth = (width: number) => Math.min(width * 0.68, othersWidth(width) - 2 * PADDING);

const SLOW = 1000;

/** Says "Sending..." once a message has been on its way for a while. */
function Time({ sentAt, waiting, colour }: { sentAt?: string; waiting: boolean; colour: string }) {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    if (!waiting) return;
    const clock = setTimeout(() => setSlow(true), SLOW);
    return () => {
      clearTimeout(clock);
      setSlow(false);
    };
  }, [waiting]);
  return <CustomText desc={waiting && slow ? 'Sending...' : clockTime(sentAt)} p3 regular textColor={colour} />;
}

interface BubbleProps {
  own: boolean;
  sentAt?: string;
  waiting?: boolean;
  children?: ReactNode;
}

/** The frame of one message, with the time under it. */
export function Bubble({ own, sentAt, waiting = false, children }: BubbleProps) {
  const { width } = useAppWindow();
  const look = own ? looks.own : looks.other;
  return (
    <View
      style={[
        styles.bubble,
        own ? styles.own : styles.other,
        { backgroundColor: look.ground, maxWidth: own ? width * 0.76 : othersWidth(width) },
      ]}
    >
      {children}
      <View style={own ? styles.timeAtRight : styles.timeAtLeft}>
        <Time sentAt={sentAt} waiting={waiting} colour={own ? 'rgba(255,255,255,0.8)' : colorSchemes.brownishGrey} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { minWidth: 90, gap: 4, paddingHorizontal: PADDING, paddingVertical: 10, borderRadius: 20 },
  own: { alignSelf: 'flex-end', borderBottomRightRadius: 8 },
  other: { alignSelf: 'flex-start', borderBottomLeftRadius: 0 },
  timeAtLeft: { alignSelf: 'flex-start' },
  timeAtRight: { alignSelf: 'flex-end' },
});
