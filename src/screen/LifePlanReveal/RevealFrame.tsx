import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes, themeColour } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

interface RevealFrameProps {
  title: string;
  /** Stands under the title. */
  description?: string;
  hideBackButton?: boolean;
  /** Stays in reach below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

const LONG_TITLE = 30;

/** The frame of every page that reveals a life plan: whose it is, and a white panel. */
export function RevealFrame({ title, description, hideBackButton = false, footer, children }: RevealFrameProps) {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  const long = title.length > LONG_TITLE;
  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <View style={styles.header}>
        {!hideBackButton && (
          <IconButton
            icon="arrow-left"
            label="Back"
            size={26}
            colour={colorSchemes.white}
            onPress={() => navigation.goBack()}
            style={styles.back}
          />
        )}
        <View style={[styles.titles, hideBackButton && styles.alone]}>
          <CustomText
            accessibilityRole="header"
            desc={title}
            title={!long}
            h4={long}
            bold
            numberOfLines={3}
            textColor={colorSchemes.white}
          />
          {description !== undefined && <CustomText desc={description} p1 regular textColor={colorSchemes.white} />}
        </View>
      </View>
      <View style={styles.panel}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        {footer !== undefined && <View style={styles.footer}>{footer}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { minHeight: 72, flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingRight: 16 },
  back: { width: 52, height: 52, alignSelf: 'flex-start' },
  titles: { flex: 1, gap: 4 },
  alone: { paddingLeft: 20 },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colorSchemes.white,
  },
  content: { flexGrow: 1, padding: 16 },
  footer: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 16 },
});
