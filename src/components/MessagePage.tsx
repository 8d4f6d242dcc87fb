import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from './CustomText';
import { IconButton } from './IconButton';
import { colorSchemes } from './theme';

interface MessagePageProps {
  colour?: string;
  picture?: ReactNode;
  text?: string;
  /** What the page says beyond its text. */
  children?: ReactNode;
  /** The way on. */
  action?: ReactNode;
  /** The way on where it has to stay in view, however long the message. */
  footer?: ReactNode;
  onBack?: () => void;
}

/** A page with one thing to say and one way on. */
export function MessagePage({
  colour = colorSchemes.appThemeblue,
  picture,
  text,
  children,
  action,
  footer,
  onBack,
}: MessagePageProps) {
  return (
    <View style={[styles.page, { backgroundColor: colour }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {picture}
        {text !== undefined && (
          <CustomText
            accessibilityRole={children ? undefined : 'header'}
            desc={text}
            h4
            semibold
            center
            textColor={colorSchemes.white}
          />
        )}
        {children}
        {action && <View style={styles.action}>{action}</View>}
      </ScrollView>
      {footer}
      {onBack && (
        <IconButton
          icon="chevron-left"
          label="Back"
          size={45}
          colour={colorSchemes.white}
          onPress={onBack}
          style={styles.back}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    paddingHorizontal: 32,
    paddingVertical: 72,
  },
  action: { minWidth: '60%' },
  back: { position: 'absolute', top: 20, left: 8 },
});
