import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Programme } from '@/assets/pictures/programme';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { NotificationRedirectionHandler } from '@/shared/notifications/NotificationRedirectionHandler';
import { useOnFocus } from '@/components/useOnFocus';
import { colorSchemes, themeColour } from '@/components/theme';
import { isBELVANSUGARUser, isKZTUser, isPomuUser } from '@/domain/people/partners';
import { riskProgress } from '@/domain/assessments/riskProgress';
import { useAppNavigation } from '@/routes';
import { callNumber, openOutside } from '@/services/openOutside';
import { settings } from '@/platform/settings';
import { captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { getV_AssessmentData } from '@/services/requests/assessments';
import { useAppDispatch, useAppSelector } from '@/store';
import {
  startAssessment,
  startOnboarding,
  storeAssessmentResponse,
  storeBegunRisk,
  storeResumeQuestions,
} from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { signOut } from '@/store/signOut';
import { AccountMenu } from './AccountMenu';
import { OfferCard } from './OfferCard';
import { RiskCard } from './RiskCard';

const RISK_EVENT = 'Diabetes_Risk_Assessment_Clicked';
const QUERY_SUBJECT = 'Query about Quorvellin Services';

/** Welcomes a person and offers the ways into the service. */
export default function LandingScreen() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const { loggedInStatus, user } = useAppSelector((state) => state.auth);
  const product = useAppSelector((state) => state.product);
  const wanted = useAppSelector((state) => state.vAssessment);
  const begunRisk = useAppSelector((state) => state.begunAssessments.risk);
  const [progress, setProgress] = useState(0);
  const [skipsSignIn, setSkipsSignIn] = useState(false);
  const signedIn = loggedInStatus === 'signedIn';
  const kzt = isKZTUser(product);
  const withoutRiskCard = kzt || isPomuUser(product) || isBELVANSUGARUser(product);

  /** People without a life plan have the questionnaire's pages directly in their stack. */
  const questionnaire = product.productData?.lifePlanRequests ? 'Onboarding' : 'Welcome';
  const openProgramme = () => navigation.navigate(kzt ? 'MobileNumberForm' : questionnaire);

  const openAssessment = () => {
    captureFbEvent(RISK_EVENT, user);
    void captureFirebaseAnalyticEvent(RISK_EVENT, user);
    navigation.resetTo('VAssessment');
  };

  /** Visitors choose a location before anything else; the sign-in screens follow by themselves. */
  const signInFirst = (route: 'Auth' | 'Register') => {
    if (product.userLocation) navigation.navigate(route);
    else navigation.resetTo('searchlocation');
  };

  const loadProgress = async () => {
    const answer = await getV_AssessmentData({
      email: user?.email ?? '',
      assessmentId: settings.diabetesAssessmentId,
      questions: null,
    });
    if (!answer.ok) return;
    dispatch(storeAssessmentResponse(answer.body));
    if (answer.body.previousResponse) setProgress(riskProgress(answer.body.previousResponse));
  };

  useOnFocus(() => {
    if (!signedIn) return;
    if (wanted.startAssessment) {
      openAssessment();
      dispatch(startAssessment(false));
    }
    if (wanted.startOnboarding) {
      openProgramme();
      dispatch(startOnboarding(false));
    }
    void loadProgress();
  });

  const startProgramme = () => {
    if (signedIn) {
      openProgramme();
      return;
    }
    dispatch(startOnboarding(true));
    signInFirst('Register');
  };

  const startRisk = () => {
    if (signedIn) {
      openAssessment();
      return;
    }
    dispatch(startAssessment(true));
    signInFirst('Register');
  };

  const continueRisk = (resumed: boolean) => () => {
    // The questionnaire reads it when it opens.
    dispatch(storeResumeQuestions(resumed));
    if (!resumed) dispatch(storeBegunRisk(null));
    openAssessment();
  };

  const signIn = () => {
    if (product.userLocation) {
      dispatch(startAssessment(false));
      dispatch(startOnboarding(false));
    }
    signInFirst('Auth');
  };

  const write = () =>
    openOutside(`mailto:${settings.customerSupportEmail}?subject=${encodeURIComponent(QUERY_SUBJECT)}`);

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <IconButton
            icon="arrow-left"
            label="Back"
            size={28}
            colour={colorSchemes.white}
            onPress={() => navigation.resetTo('searchlocation')}
            style={styles.back}
          />
          <View style={styles.logo}>
            <LogoHeader hideBack backHandler={() => undefined} />
          </View>
          <View style={styles.account}>
            {signedIn && (
              <AccountMenu
                email={user?.email ?? ''}
                onChangePassword={() => navigation.navigate('changePassword')}
                onLogout={() => void signOut({ leaveApp: true })}
              />
            )}
          </View>
        </View>
        <View>
          <CustomText accessibilityRole="header" desc="Welcome!" title bold textColor={colorSchemes.white} />
          <CustomText desc="What would you like?" h4 regular textColor={colorSchemes.white} />
        </View>
        <OfferCard
          title="Holistic Programs"
          text="Begin your journey towards wellness"
          picture={<Programme size={84} />}
        >
          <Button label="Start" accessibilityLabel="Start a holistic program" onPress={startProgramme} />
        </OfferCard>
        {!withoutRiskCard && (
          <RiskCard
            progress={Math.max(progress, riskProgress({ status: 0, questions: begunRisk?.way.answered }))}
            onStart={startRisk}
            onResume={continueRisk(true)}
            onRetake={continueRisk(false)}
          />
        )}
        <CustomText desc="Do you have queries ?" h4 semibold textColor={colorSchemes.white} />
        <View style={styles.support}>
          <CustomText desc="Reach out to us" h5 bold textColor={colorSchemes.blackTwo} />
          <CustomText desc="We are here to support you" p1 regular textColor={colorSchemes.greyBlack} />
          <ButtonRow style={styles.contacts}>
            <Button
              label="Call us"
              kind="outlined"
              icon="phone"
              onPress={() => callNumber(settings.customerSupportPhone)}
            />
            <Button label="Write to us" kind="outlined" icon="email-outline" onPress={write} />
          </ButtonRow>
        </View>
      </ScrollView>
      {!signedIn && !skipsSignIn && (
        <View style={styles.signIn}>
          <CustomText desc="Have an account?" p1 regular textColor={colorSchemes.greyBlack} />
          <Button label="Sign in" kind="link" onPress={signIn} />
          <Button
            label="Skip for now"
            kind="link"
            colour={colorSchemes.greyBlack}
            onPress={() => setSkipsSignIn(true)}
          />
        </View>
      )}
      <NotificationRedirectionHandler />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 18, paddingHorizontal: 20, paddingBottom: 32 },
  top: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -12 },
  back: { width: 52, height: 52, marginTop: 20 },
  logo: { flex: 1 },
  account: { width: 52, marginTop: 20 },
  support: { padding: 20, gap: 6, borderRadius: 22, backgroundColor: colorSchemes.white },
  contacts: { marginTop: 10 },
  signIn: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: colorSchemes.white,
  },
});
