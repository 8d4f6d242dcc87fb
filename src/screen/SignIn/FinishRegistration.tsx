import { FormPage } from '@/components/FormPage';
import { PasswordForm } from './PasswordForm';
import { emailProblem } from '@/domain/people/signInChecks';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { RouteParameters } from '@/routes';
import { captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showFailure } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { logErrorToConsole, sendLog } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { generateOTPforRegister, register } from '@/services/requests/account';
import { useAppDispatch } from '@/store';
import { emailLogin } from '@/store/actions';
import { sendDeviceToken } from '@/store/deviceToken';
import { alreadyRegistered, registeredWithGoogle, withoutLifePlan } from './outcomes';

const endings: Record<number, RouteParameters<'Status'> | undefined> = {
  208: alreadyRegistered,
  400: withoutLifePlan,
  508: registeredWithGoogle,
};

const SUSPENDED = 302;
const WRONG_CODE = 203;

/** Creates the account with the code from the e-mail and a password, and signs the person in. */
export default function FinishRegistration() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { email: givenEmail = '' } = useRouteParameters('ValidateUser');
  const email = givenEmail.toLowerCase();

  const logFailure = (reason: string, functionClass: string) =>
    logErrorToConsole(new Error(reason), { id: email || null, screenName: 'ValidateUser', functionClass });

  const createAccount = async (code: string, password: string) => {
    const account = {
      id: Math.floor(Math.random() * 1000),
      email,
      type: 'tavo',
      deviceToken: await getfirebaseToken(),
    };
    void captureFirebaseAnalyticEvent('Signup_Clicked', account);
    captureFbEvent('Signup_Clicked', account);
    const answer = await register({ ...account, password, otp: code });
    const ending = endings[answer.status ?? 0];
    if (answer.status === WRONG_CODE) return 'Invalid OTP';
    if (ending) {
      navigation.navigate('Status', ending);
    } else if (answer.ok) {
      await dispatch(emailLogin({ email }));
      void sendDeviceToken(email);
    } else if (answer.status === SUSPENDED) {
      await dispatch(emailLogin({ email, accountType: 'restore' }));
    } else {
      sendLog('register  api err', { error: answer.reason });
      logFailure(answer.reason, 'validateOtpAndRegitser');
      showFailure(answer);
    }
  };

  const sendCodeAgain = async () => {
    if (emailProblem(email)) return;
    const { status } = await generateOTPforRegister({ email });
    if (status === 200) {
      showToast('OTP sent successfully, please check your email');
    } else if (status === 208) {
      navigation.navigate('Status', alreadyRegistered);
    } else {
      showToast(SOMETHING_WENT_WRONG, 'long');
      logFailure(`GENERATEOTPREGISTER2 answered ${status ?? 'nothing'}`, 'sendOtp');
    }
  };

  return (
    <FormPage
      title="Create New Account"
      subtitle="Take the first step on your health journey!"
      onBack={navigation.goBack}
    >
      <PasswordForm
        passwordLabel="Password"
        passwordPlaceholder="Enter password"
        submitLabel="Create Account"
        checkCode={(code) => (code === '' ? 'OTP should not be empty' : '')}
        onSubmit={createAccount}
        onResend={sendCodeAgain}
      />
    </FormPage>
  );
}
