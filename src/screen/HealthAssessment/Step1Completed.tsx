import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { useAppSelector } from '@/store';
import { LoadingScreenData, SmallTextData } from './LoadingScreenData';

/** Leads from the risk assessment into the questionnaire for a life plan. */
export default function Step1Completed() {
  const navigation = useAppNavigation();
  const name = useAppSelector((state) => state.vAssessment.step1Data.name);
  return (
    <View style={styles.page}>
      <LogoHeader backHandler={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.text}>
        <LoadingScreenData textval={name ? `Great going, ${name}!` : 'Great going!'} />
        <SmallTextData textval="Thank you for completing Step 1 of the assessment. " />
        <SmallTextData textval="In order to work closely with you on the path to a healthy lifestyle, please help us with some details about your preferences" />
      </ScrollView>
      <Button label="Continue" onPress={() => navigation.navigate('Step1')} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  text: { flexGrow: 1, justifyContent: 'center', gap: 20, paddingVertical: 24 },
  button: { width: '88%', alignSelf: 'center', marginBottom: 20 },
});
