import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { LoadFailure } from '@/components/LoadFailure';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { AT_BIRTH, isBasicPage } from '@/domain/assessments/riskWay';
import { fullName } from '@/domain/people/names';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { AbortableHeader } from '@/shared/assessments/AbortableHeader';
import { CustomSlider } from '@/shared/assessments/CustomSlider';
import { IDRSCitiation } from '@/shared/assessments/IDRSCitiation';
import { useAppSelector } from '@/store';
import { ScoreInformation } from './resultCards';
import IdrsSummary from './IdrsSummary';
import LoadingScreen from './LoadingScreen';
import { MedicineSheet } from './MedicineSheet';
import NonIdrsSummary from './NonIdrsSummary';
import { RiskPage } from './RiskPages';
import { useRiskQuestionnaire } from './useRiskQuestionnaire';

const encouragements: Partial<Record<string, string>> = {
  name: "Let's get started!",
  weight: 'You’re halfway there!',
  diabeticsHistory: 'You’re almost there!',
};

/** The diabetes risk questionnaire: a question a page, and in the end its result. */
export default function RiskQuestionnaire() {
  const navigation = useAppNavigation();
  const { from } = useRouteParameters('VAssessment');
  const profileId = useAppSelector((state) => state.product.profileDetails.id);
  const questionnaire = useRiskQuestionnaire();
  const { way, fields, basic, busy, result } = questionnaire;
  const [explains, setExplains] = useState(false);
  const [searches, setSearches] = useState(false);

  const back = () => {
    if (questionnaire.back()) return;
    if (from && navigation.canGoBack()) navigation.goBack();
    else navigation.resetTo('LandingScreen');
  };
  const abort = () => {
    if (!profileId) navigation.resetTo('LandingScreen');
    // The questionnaire leaves the stack either way: going on later opens it anew.
    else if (from === 'assessmentList') navigation.navigate('AssessmentType');
    else navigation.replace('AssessmentType');
  };

  if (busy === 'sending') {
    return <LoadingScreen loading renderText="load1" name={fullName(fields)} />;
  }
  if (busy) {
    return (
      <View style={[styles.page, styles.waiting]}>
        <Spinner colour={colorSchemes.white} />
        <CustomText desc="Loading questions" h5 regular center textColor={colorSchemes.white} />
      </View>
    );
  }

  const returnScreenName = from === 'assessmentList' ? 'IdrsCamp' : 'Dashboard';
  const summary = result?.reply.previousResponse ?? {};
  return (
    <View style={styles.page}>
      <AbortableHeader desc="Diabetes Assessment" backHandler={back} onAbort={abort} />
      {!result && isBasicPage(way.open) && <CustomSlider data={basic} currentQ={way.position} />}
      <KeyboardRoom style={styles.rest}>
        <ScrollView
          key={way.open ?? 'result'}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          {result?.kind === '1' && (
            <IdrsSummary
              summary={summary}
              step1DefaultData={summary.extraAppTempData ?? way.step1}
              returnScreenName={returnScreenName}
            />
          )}
          {result?.kind === '2' && <NonIdrsSummary summary={summary} returnScreenName={returnScreenName} />}
          {!result && (
            <View style={styles.question}>
              {encouragements[way.open ?? ''] !== undefined && (
                <CustomText desc={encouragements[way.open ?? '']} h5 regular center textColor={colorSchemes.white} />
              )}
              {way.open === undefined ? (
                <LoadFailure
                  small
                  text="The questions couldn't be loaded."
                  colour={colorSchemes.white}
                  onRetry={questionnaire.tryAgain}
                />
              ) : (
                <RiskPage questionnaire={questionnaire} onSearchMedicines={() => setSearches(true)} />
              )}
              {['name', 'gender', AT_BIRTH].includes(way.open ?? '') && (
                <ScoreInformation colour={colorSchemes.white} onPress={() => setExplains(true)} />
              )}
            </View>
          )}
        </ScrollView>
      </KeyboardRoom>
      <MedicineSheet
        visible={searches}
        chosen={fields.medicines}
        onChange={(medicines) => questionnaire.change({ medicines })}
        onClose={() => setSearches(false)}
        onNext={() => {
          setSearches(false);
          if (fields.medicines.length > 0) questionnaire.answer();
        }}
      />
      <IDRSCitiation modalVisible={explains} onClose={() => setExplains(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  waiting: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  rest: { flex: 1 },
  content: { flexGrow: 1 },
  question: { width: '88%', flexGrow: 1, alignSelf: 'center', alignItems: 'center', gap: 20, paddingVertical: 16 },
});
