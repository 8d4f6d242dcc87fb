import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { getTechList } from '@/domain/sensor/ndef';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { NdefMessage } from './NdefMessage';

const arrows: Partial<Record<string, IconName>> = {
  straight: 'arrow-right',
  Inc90: 'arrow-up',
  Inc45: 'arrow-top-right',
  Dec45: 'arrow-bottom-right',
  Dec90: 'arrow-down',
};

const Words = ({ text }: { text: string }) => <CustomText desc={text} p1 regular textColor={colorSchemes.greyBlack} />;

function Section({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <CustomText accessibilityRole="header" desc={title} h5 bold textColor={colorSchemes.blackTwo} />
      {children}
    </View>
  );
}

function Reading({ value, trend = '' }: { value?: number; trend?: string }) {
  const arrow = arrows[trend];
  return (
    <View style={styles.reading}>
      {value !== undefined && <CustomText desc={value} h2 bold textColor={colorSchemes.black} />}
      {arrow && <Icon name={arrow} size={28} colour={colorSchemes.qvBlue} />}
    </View>
  );
}

/** One tag: what it is, and the values that some readers add. */
export default function TagDetail() {
  const navigation = useAppNavigation();
  const { tag = {} } = useRouteParameters('TagDetailScreen');
  const [record] = tag.ndefMessage ?? [];
  const history = tag.values?.trend?.length ? (tag.values.history ?? []) : [];
  return (
    <View style={styles.page}>
      <ScreenHeader onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <Section title="UID">
          <Words text={tag.id ?? '---'} />
        </Section>
        <Section title="TECHNOLOGIES">
          <Words text={getTechList(tag).join('   ')} />
        </Section>
        <Section title="Current Glucose Reading (Model - 1 )">
          <Reading value={tag.glucoseReadingOld} trend={tag.trendtoShowOld} />
        </Section>
        <Section title="Current Glucose Reading (Model - 2 )">
          <Reading value={tag.glucoseReadingNew} trend={tag.trendtoShowNew} />
        </Section>
        <Section title="History data (last 8hrs Data)">
          {history.map(({ readingOld, readingNew, time }, place) => (
            <View key={place}>
              <Words text={`Reading(Model 1) : ${readingOld ?? ''}`} />
              <Words text={`Reading(Model 2) : ${readingNew ?? ''}`} />
              <Words text={`Time : ${timeText(time, 'PP, p')}`} />
            </View>
          ))}
        </Section>
        {record && <NdefMessage ndef={record} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { gap: 24, padding: 24 },
  section: { gap: 6 },
  reading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
