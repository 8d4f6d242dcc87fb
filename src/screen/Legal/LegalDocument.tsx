import { FlatList, StyleSheet, View } from 'react-native';
import { Agreement } from '@/assets/pictures/agreement';
import { useAppWindow } from '@/components/appWindow';
import { GradientPill } from '@/components/GradientPill';
import { LoadNotice } from '@/components/LoadNotice';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes, themeColour } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { getLegalDocument } from '@/services/requests/legal';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { LegalText } from './LegalText';

interface LegalDocumentProps {
  kind: 'terms' | 'privacy';
  /** Without a title the page opens with a drawing of this part of its width. */
  title?: string;
  pictureWidth?: number;
  next?: { label: string; route: 'PrivacyPolicy' | 'AgreementScreen'; parameters?: { read: boolean } };
}

function LegalDocument({ kind, title, pictureWidth = 0, next }: LegalDocumentProps) {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  const { width } = useAppWindow();
  const sections = useLoaded(kind, () => getLegalDocument(kind));
  const colour = themeColour(indigo);

  return (
    <View style={[styles.page, { backgroundColor: colour }]}>
      {title !== undefined && (
        <ScreenHeader title={title} subtitle="Who We Are And What We Do" onBack={navigation.goBack} />
      )}
      <View style={[styles.sheet, title !== undefined && styles.rounded]}>
        {title === undefined && (
          <View style={styles.picture}>
            <Agreement size={width * pictureWidth} />
          </View>
        )}
        {sections.value ? (
          <FlatList
            data={sections.value}
            keyExtractor={(section, place) => `${place} ${section.title}`}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.text}
            renderItem={({ item }) => <LegalText section={item} kind={kind} />}
          />
        ) : (
          <View style={styles.middle}>
            <LoadNotice load={sections} failure="This document couldn't be loaded. Please check your connection." />
          </View>
        )}
      </View>
      {next && (
        <View style={styles.bar}>
          <GradientPill
            label={next.label}
            onPress={() => navigation.navigate(next.route, next.parameters)}
            style={styles.next}
          />
        </View>
      )}
    </View>
  );
}

export const Terms = () => (
  <LegalDocument kind="terms" pictureWidth={0.25} next={{ label: 'Next', route: 'PrivacyPolicy' }} />
);

export const PrivacyPolicy = () => (
  <LegalDocument
    kind="privacy"
    pictureWidth={0.2}
    next={{ label: 'Done', route: 'AgreementScreen', parameters: { read: true } }}
  />
);

export const Privacy = () => <LegalDocument kind="privacy" title="Privacy Policy" />;

export const TermsOfUse = () => <LegalDocument kind="terms" title="Terms of Service" />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: { flex: 1, overflow: 'hidden', backgroundColor: colorSchemes.white },
  rounded: { borderTopLeftRadius: 22, borderTopRightRadius: 22 },
  picture: { alignItems: 'center', paddingTop: 24 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { paddingHorizontal: 25, paddingTop: 8, paddingBottom: 40 },
  bar: { alignItems: 'center', paddingVertical: 14 },
  next: { alignSelf: 'center', width: 150 },
});
