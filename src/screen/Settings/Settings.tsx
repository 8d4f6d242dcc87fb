import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BlockingSpinner } from '@/components/popups/BlockingSpinner';
import { CustomText } from '@/components/CustomText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { useAppNavigation } from '@/routes';
import { useAppDispatch } from '@/store';
import { refreshLifePlan } from '@/store/actions';
import { DataPrioritization } from './DataPrioritization';
import { HealthPlatforms } from './HealthPlatforms';

const Heading = ({ text }: { text: string }) => (
  <CustomText accessibilityRole="header" desc={text} h4 bold textColor={colorSchemes.blackTwo} style={styles.heading} />
);

/** Where the participant's figures come from: the phone's health platform, and which source counts most. */
export default function Settings() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const [busy, setBusy] = useState(false);
  const [holds, setHolds] = useState(false);

  useOnFocus(() => dispatch(refreshLifePlan()));

  return (
    <View style={styles.page}>
      <ScreenHeader title="Settings" onBack={navigation.goBack} />
      <ScrollView scrollEnabled={!holds} contentContainerStyle={styles.content}>
        <Heading text=" Data & Sync" />
        <HealthPlatforms onBusy={setBusy} />
        <Heading text="Data Prioritization" />
        <DataPrioritization onHold={setHolds} />
      </ScrollView>
      <BlockingSpinner visible={busy} text="Please wait ...." />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { paddingBottom: 60 },
  heading: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 8 },
});
