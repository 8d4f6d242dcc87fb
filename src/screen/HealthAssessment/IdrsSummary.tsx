import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BandMark } from '@/assets/pictures/assessmentMarks';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { ageFromAnswer, answerTo } from '@/domain/assessments/summary';
import type { RiskBasics } from '@/domain/records/questionnaire';
import { useAppNavigation } from '@/routes';
import type { AnyProgress } from '@/services/records';
import { getLifePlan } from '@/services/requests/plans';
import { IDRSCitiation } from '@/shared/assessments/IDRSCitiation';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { step1DataAssessment } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { CustomCards } from './CustomCards';
import { BackLink, Contacts } from './SummaryControls';
import { useSummaryWays } from './useSummaryWays';
import type { SummaryWays } from './useSummaryWays';

export interface IdrsSummaryProps extends SummaryWays {
  summary: AnyProgress;
  /** What the questionnaire for a life plan goes on from. */
  step1DefaultData?: Partial<RiskBasics> | null;
}

const FACTORS = '#5D65D0';

/** Asks whether there is a life plan; when that can't be learnt, the one on the phone decides. */
async function findLifePlan(email: string) {
  const answer = await getLifePlan(email.toLowerCase());
  const plan = answer.ok ? answer.body : store.getState().product.productData;
  return { ok: true as const, status: 200, body: Boolean(plan?.lifePlanRequests) };
}

/** The result of the risk score: its band, the four factors behind it, and what can be done. */
export default function IdrsSummary({ summary, step1DefaultData, ...from }: IdrsSummaryProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const plan = useLoaded(email, () => findLifePlan(email));
  const [explains, setExplains] = useState(false);
  const ways = useSummaryWays(from);

  const band = (summary.idrsRiskLevel ?? '').toLowerCase();
  const isHigh = band === 'high';
  const ofPrediabetes = summary.endCode?.toLowerCase() === 'end7';
  const answer = (alias: string) => answerTo(summary, alias);

  const goOn = () => {
    if (band !== 'low' && band !== 'medium') {
      ways.openPlans();
      return;
    }
    dispatch(step1DataAssessment(step1DefaultData ?? {}));
    navigation.navigate('Step1Completed');
  };

  const factor = (category: string, risk: string | undefined, value: string | undefined, width: number) => (
    <CustomCards
      blueboxcard
      widthval={width}
      cardbgcolor={FACTORS}
      titletext={`${risk ?? ''} Risk`}
      cattext={category}
      desctext={value}
      riskcategory={risk?.toLowerCase()}
    />
  );
  const with_ = (value: string | number | undefined, unit: string) =>
    value === undefined ? undefined : `${value} ${unit}`;

  return (
    <View style={styles.summary}>
      <CustomCards
        whiteboxcard
        idrsFlow
        whiteboxtext={summary.recommendationMessage}
        riskcategory={band}
        handleIDRSCitiation={setExplains}
      />
      {ofPrediabetes ? (
        <View style={styles.glucose}>
          <BandMark mark={summary.glucoseMessage ? 'low' : 'middle'} size={40} />
          {Boolean(summary.glucoseMessage) && (
            <CustomText desc={summary.glucoseMessage ?? ''} h5 bold center textColor={colorSchemes.white} />
          )}
          <CustomText
            desc={
              summary.glucoseMessage
                ? 'Great job on managing your sugar levels. However, An HbA1c level more than 5.7 can lead to diabetes if not brought under control'
                : 'Please check your sugar levels regularly. An HbA1c level more than 5.7 can lead to diabetes if sugar levels are not brought under control'
            }
            h5
            regular
            center
            textColor={colorSchemes.white}
          />
        </View>
      ) : (
        <>
          <CustomText
            desc="The factors contributing to the risk are "
            h5
            semibold
            center
            textColor={colorSchemes.white}
          />
          <View style={styles.pair}>
            {factor('Age', summary.ageRisk, with_(ageFromAnswer(answer('dob')), 'years'), 43)}
            {factor('Waist', summary.waistRisk, with_(answer('waist'), 'cm'), 43)}
          </View>
          {factor('Family', summary.familyDiabRisk, answer('diabeticsHistory'), 88)}
          {factor('Exercise', summary.physicalRisk, answer('physicalActivity'), 88)}
        </>
      )}
      <CustomText
        desc={isHigh ? 'Don’t worry, we’ve got you covered!' : 'We will help you stay on track!'}
        h5
        bold
        center
        textColor={colorSchemes.white}
      />
      {plan.value === undefined ? (
        <Spinner colour={colorSchemes.white} />
      ) : (
        (isHigh || !plan.value) && <Button label="Know how" onPress={goOn} style={styles.wide} />
      )}
      <Contacts connect={ways.connect} events="IdrsSummaryDRA" />
      <BackLink {...ways} />
      <IDRSCitiation modalVisible={explains} onClose={() => setExplains(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { width: '88%', alignSelf: 'center', alignItems: 'center', gap: 16, paddingVertical: 20 },
  pair: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  glucose: { alignItems: 'center', gap: 12 },
  wide: { alignSelf: 'stretch' },
});
