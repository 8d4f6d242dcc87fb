import { ScrollView, StyleSheet, View } from 'react-native';
import { Welcome as Greeting } from '@/assets/pictures/drOndra';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { useAppNavigation } from '@/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { resetProgress } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { NextRing } from './NextRing';

/** Greets a person without a life plan, and leads to the step that comes next. */
export default function Welcome() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const window = useAppWindow();
  const indigo = useAppSelector(isIndigoEdition);
  const { step1Data, step2Data } = useAppSelector((state) => state.onBoardingReducer);
  const knowsPerson = Boolean(step1Data.name) && step1Data.step1Completed === true;
  const next = !knowsPerson ? 'Step1' : step2Data.step2Completed ? 'Step3' : 'Step2';

  useOnFocus(() => dispatch(resetProgress()));

  const back = () => (navigation.canGoBack() ? navigation.goBack() : navigation.resetTo('LandingScreen'));

  return (
    <View style={[styles.page, { backgroundColor: indigo ? colorSchemes.indigo : colorSchemes.qvBlue }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Greeting size={Math.min(300, window.height * 0.36)} />
        <CustomText
          desc="Hi! I'm Dr. Ondra, your health assistant."
          h4
          semibold
          center
          textColor={colorSchemes.white}
        />
        <CustomText
          accessibilityRole="header"
          desc={`Let’s ${knowsPerson ? 'resume' : 'begin'} the process of creating your "Life Plan!"`}
          title
          bold
          center
          textColor={colorSchemes.white}
        />
      </ScrollView>
      <NextRing onPress={() => navigation.navigate(next)} />
      <IconButton
        icon="arrow-left"
        label="Back"
        size={28}
        colour={colorSchemes.white}
        onPress={back}
        style={styles.back}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingHorizontal: 28,
    paddingTop: 52,
    paddingBottom: 16,
  },
  back: { position: 'absolute', top: 8, left: 8, width: 48, height: 48 },
});
