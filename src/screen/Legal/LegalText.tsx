import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes, fontSchemes } from '@/components/theme';
import { openOutside } from '@/services/openOutside';
import { settings } from '@/platform/settings';
import type { LegalSection } from '@/services/records/legalDocument';

interface LegalTextProps {
  section: LegalSection;
  kind: 'terms' | 'privacy';
}

/** The types whose paragraphs stand closer to each other. */
const dense = { terms: 'Griv', privacy: 'Disc' };

/** The terms open with a centred block that names the product's web site. */
function Opening({ description }: { description: string[] }) {
  const [first = '', second = '', before = '', site = '', after = '', last = ''] = description;
  return (
    <View style={styles.opening}>
      <CustomText style={[styles.paragraph, styles.centred]}>{first}</CustomText>
      <CustomText style={[styles.paragraph, styles.centred]}>{second}</CustomText>
      <CustomText style={[styles.paragraph, styles.centred]}>
        {before}
        <CustomText
          accessibilityRole="link"
          onPress={() => openOutside(`${settings.webSiteBaseUrl}/`)}
          style={styles.link}
        >
          {site}
        </CustomText>
        {after}
      </CustomText>
      <CustomText style={[styles.paragraph, styles.centred]}>{last}</CustomText>
    </View>
  );
}

/** One section of a legal document. */
export function LegalText({ section, kind }: LegalTextProps) {
  const { title, type, description = [] } = section;
  if (kind === 'terms' && type === 'Section 1') return <Opening description={description} />;
  return (
    <View>
      <CustomText accessibilityRole="header" desc={title} style={styles.heading} />
      {description.map((paragraph, place) => (
        <CustomText key={place} style={[styles.paragraph, type === dense[kind] && styles.close]}>
          {paragraph}
        </CustomText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  opening: { alignItems: 'center' },
  heading: {
    marginTop: 28,
    fontSize: 17,
    fontFamily: fontSchemes.Bold,
    color: colorSchemes.black77,
  },
  paragraph: {
    marginTop: 20,
    fontSize: 17,
    lineHeight: 25,
    fontFamily: fontSchemes.Regular,
    color: colorSchemes.black77,
  },
  close: { marginTop: 10 },
  centred: { textAlign: 'center' },
  link: { color: '#2a8985', textDecorationLine: 'underline' },
});
