import { linkedParts } from '@/domain/chat/chatMessages';
import type { TextPart } from '@/domain/chat/chatMessages';
import { openOutside } from '@/services/openOutside';
import { CustomText } from './CustomText';
import type { CustomTextProps } from './CustomText';
import { colorSchemes } from './theme';

interface LinkedTextProps extends Omit<CustomTextProps, 'desc'> {
  desc: string;
  /** Words that are a link too, in any letter case, such as "Tap here". */
  phrase?: { text: string; onPress: () => void };
  linkColour?: string;
  /** In place of copying, reading or whatever a long press does to the whole text. */
  onLongPressLink?: (link: string) => void;
}

/** The text cut at every place where the phrase stands. */
function cut(text: string, phrase: string | undefined): string[] {
  if (!phrase) return [text];
  const plain = phrase.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return text.split(new RegExp(`(${plain})`, 'i')).filter((part) => part !== '');
}

/** The app's text, in which web and e-mail addresses, and a given phrase, can be tapped. */
export function LinkedText({
  desc,
  phrase,
  linkColour = colorSchemes.appThemeblue,
  onLongPressLink,
  ...text
}: LinkedTextProps) {
  const look = { color: linkColour, textDecorationLine: 'underline' } as const;
  const draw = ({ text: part, link }: TextPart, index: number) =>
    link === undefined ? (
      part
    ) : (
      <CustomText
        key={index}
        accessibilityRole="link"
        onPress={() => void openOutside(link)}
        onLongPress={onLongPressLink && (() => onLongPressLink(link))}
        style={look}
      >
        {part}
      </CustomText>
    );
  return (
    <CustomText {...text}>
      {cut(desc, phrase?.text).map((part, index) =>
        phrase && part.toLowerCase() === phrase.text.toLowerCase() ? (
          <CustomText key={index} accessibilityRole="link" onPress={phrase.onPress} style={look}>
            {part}
          </CustomText>
        ) : (
          linkedParts(part).map((piece, place) => draw(piece, index * 1000 + place))
        ),
      )}
    </CustomText>
  );
}
