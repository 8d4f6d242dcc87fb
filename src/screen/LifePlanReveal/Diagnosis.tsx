import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { decimalIn } from '@/domain/basics/numbers';
import { rounded, roundWeightTotLB } from '@/domain/basics/units';
import { ownTitle } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { isUSUser } from '@/store/selectors';
import { RevealFrame } from './RevealFrame';

const present = (value: unknown) => value !== undefined && value !== null && value !== '';

/** The first page of the reveal: the person as the server has understood them. */
export default function Diagnosis() {
  const navigation = useAppNavigation();
  const summary = useAppSelector((state) => state.assessmentReducer.data.participantSummary) ?? {};
  const { name, age, height, weight, bmi, bmr, currentNutrition, currentExerciseRegimen, diagnosis } = summary;
  // The questionnaire behind it is sent.
  useBack(() => true);

  const weightText = isUSUser() ? `${roundWeightTotLB(Number(weight))} lbs` : `${weight}kg`;
  const atRest = rounded(decimalIn(String(bmr ?? '').replaceAll(',', '')));
  const rows: [label: string, value: string | false, raised?: string][] = [
    ['Age', present(age) && `${age} Years `],
    ['Height', present(height) && `${height} cm `],
    ['Weight', present(weight) && weightText],
    ['BMI', present(bmi) && `${bmi} kg/m`, '2'],
    ['BMR', Number.isFinite(atRest) && String(atRest)],
    ['Current Nutrition', currentNutrition || false],
    ['Current Fitness Regimen', [currentExerciseRegimen ?? []].flat().join('\n') || false],
    ['Diagnosis', [diagnosis ?? []].flat().join(' ') || false],
  ];

  return (
    <RevealFrame
      hideBackButton
      title={ownTitle(name, 'Summary')}
      footer={<Button label="View Assessment" onPress={() => navigation.navigate('Summary')} />}
    >
      {rows.map(
        ([label, value, raised]) =>
          value !== false && (
            <View key={label} style={styles.row}>
              <CustomText desc={label} h5 regular textColor={colorSchemes.black} style={styles.half} />
              <View style={[styles.half, styles.value]}>
                <CustomText desc={value} h5 bold textColor={colorSchemes.black} style={styles.text} />
                {raised !== undefined && <CustomText desc={raised} small bold textColor={colorSchemes.black} />}
              </View>
            </View>
          ),
      )}
    </RevealFrame>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colorSchemes.borderGray,
  },
  half: { flex: 1 },
  value: { flexDirection: 'row' },
  text: { flexShrink: 1 },
});
