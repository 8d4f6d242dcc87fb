import type { ReactNode, Ref } from 'react';
import { Platform, StyleSheet, Text } from 'react-native';
import type { TextProps, TextStyle } from 'react-native';
import { useTextSize } from './appWindow';
import { FittedText } from './FittedText';
import { fontSchemes } from './theme';

/** Where several flags are set, the later one wins. */
const sizes = {
  h0: 64,
  h1: 48,
  h2: 32,
  title: 24,
  title2: 22,
  h3: 20,
  h4: 18,
  h5: 16,
  p1: 15,
  p2: 14,
  p3: 12,
  p4: 13,
  small: 10,
} as const;

const faces = {
  regular: fontSchemes.Regular,
  semibold: fontSchemes.SemiBold,
  bold: fontSchemes.Bold,
  italic: fontSchemes.Italic,
} as const;

type SizeFlag = keyof typeof sizes;
type FaceFlag = keyof typeof faces;

const sizeFlags = Object.keys(sizes) as SizeFlag[];
const faceFlags = Object.keys(faces) as FaceFlag[];

export interface CustomTextProps
  extends Partial<Record<SizeFlag | FaceFlag, boolean>>, Omit<TextProps, 'ellipsizeMode'> {
  desc?: string | number;
  /** In place of `desc`, for a text whose parts differ. */
  children?: ReactNode;
  /** Takes effect only together with a size flag. */
  textColor?: string;
  center?: boolean;
  /** Makes the text smaller until it fits its lines. */
  adjustfont?: boolean;
  ref?: Ref<Text>;
  /** Given with any value, a cut text shows its end instead of its start. */
  ellipsizeMode?: unknown;
}

/** A browser takes a heading that names no level for one of the second. */
const heading = Platform.OS === 'web' && { 'aria-level': 1 };

/** The app's text: a size that follows the window, a face and a colour, chosen by flags. */
export function CustomText({
  desc,
  textColor,
  center,
  style,
  adjustfont,
  numberOfLines = 0,
  ellipsizeMode,
  children,
  ...rest
}: CustomTextProps) {
  const textSize = useTextSize();
  const text = desc ?? children;
  // Some titles begin with a blank, and would stand further in than the others.
  const words = rest.accessibilityRole === 'header' && typeof text === 'string' ? text.trimStart() : text;
  const Letters = adjustfont ? FittedText : Text;
  const parts: TextStyle[] = [];
  for (const flag of sizeFlags) {
    if (rest[flag]) parts.push({ fontSize: textSize(sizes[flag]), color: textColor });
  }
  for (const flag of faceFlags) {
    if (rest[flag]) parts.push({ fontFamily: faces[flag] });
  }
  return (
    <Letters
      {...rest}
      {...(rest.accessibilityRole === 'header' && heading)}
      allowFontScaling={false}
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode === undefined ? 'tail' : 'head'}
      style={[parts, center && styles.center, !words && words !== 0 && styles.empty, style]}
    >
      {words}
    </Letters>
  );
}

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
  // Phones would leave a line's height free.
  empty: { height: 0 },
});
