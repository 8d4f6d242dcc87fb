import { Text } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LinkedText } from '@/components/LinkedText';
import { copyText } from '@/platform/clipboard';
import { showToast } from '@/services/notices';

const SUBSCRIPTION = '#openyoursubscription';

interface MessageTextProps {
  text: string;
  colour: string;
  linkColour: string;
  /** Turns the first "#openyoursubscription" into a link. */
  onSubscription?: () => void;
}

async function copy(text: string) {
  if (await copyText(text)) showToast('Copied to clipboard!');
}

/** What somebody has written, with its addresses to tap. A long press copies. */
export function MessageText({ text, colour, linkColour, onSubscription }: MessageTextProps) {
  const place = onSubscription ? text.indexOf(SUBSCRIPTION) : -1;
  const look = {
    p1: true,
    regular: true,
    textColor: colour,
    linkColour,
    onLongPress: () => void copy(text),
    onLongPressLink: (link: string) => void copy(link),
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
