import { WelcomePicture as Greeting } from '@/assets/pictures/drOndra';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { MessagePage } from '@/components/MessagePage';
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
  const { aboutYou, lifestyle } = useAppSelector((state) => state.begunAssessments);
  const hasBegun = Boolean(aboutYou) || knowsPerson;
  // A finished step that is being changed isn't finished.
  const next = aboutYou || !knowsPerson ? 'Step1' : lifestyle || !step2Data.step2Completed ? 'Step2' : 'Step3';

  useOnFocus(() => dispatch(resetProgress()));

  const back = () => (navigation.canGoBack() ? navigation.goBack() : navigation.resetTo('LandingScreen'));

  return (
    <MessagePage
      colour={indigo ? colorSchemes.indigo : colorSchemes.qvBlue}
      picture={<Greeting size={Math.min(300, window.height * 0.36)} />}
      text="Hi! I'm Dr. Ondra, your health assistant."
      footer={<NextRing onPress={() => navigation.navigate(next)} />}
      onBack={back}
    >
      <CustomText
        accessibilityRole="header"
        desc={`Let’s ${hasBegun ? 'resume' : 'begin'} the process of creating your "Life Plan!"`}
        title
        bold
        center
        textColor={colorSchemes.white}
      />
    </MessagePage>
  );
}
