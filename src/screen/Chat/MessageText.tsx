import { Platform, Text } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LinkedText } from '@/components/LinkedText';
import { copyAndTell } from '@/services/copyAndTell';

const SUBSCRIPTION = '#openyoursubscription';

interface MessageTextProps {
  text: string;
  colour: string;
  linkColour: string;
  /** Since a phone's text that can be held keeps taps from what lies around it. */
  onPress?: () => void;
  /** Turns the first "#openyoursubscription" into a link. */
  onSubscription?: () => void;
}

/** What somebody has written, with its addresses to tap. A long press copies. */
export function MessageText({ text, colour, linkColour, onPress, onSubscription }: MessageTextProps) {
  const place = onSubscription ? text.indexOf(SUBSCRIPTION) : -1;
  const look = {
    p1: true,
    regular: true,
    textColor: colour,
    linkColour,
    // A browser's lets them through, and knows there whether words were only marked.
    onPress: Platform.OS === 'web' ? undefined : onPress,
    onLongPress: () => void copyAndTell(text),
    onLongPressLink: (link: string) => void copyAndTell(link),
  };
  if (place < 0) return <LinkedText desc={text} {...look} />;
  return (
    <CustomText>
      <LinkedText desc={text.slice(0, place)} {...look} />
      <CustomText p1 regular accessibilityRole="link" onPress={onSubscription} textColor={linkColour}>
        <Text style={{ textDecorationLine: 'underline' }}>{SUBSCRIPTION}</Text>
      </CustomText>
      <LinkedText desc={text.slice(place + SUBSCRIPTION.length)} {...look} />
    </CustomText>
  );
}
