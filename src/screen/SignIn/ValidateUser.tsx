import { FormPage } from '@/components/FormPage';
import { PasswordForm } from '@/shared/account/PasswordForm';
import { emailProblem } from '@/domain/signInChecks';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showFailure } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { EndpointTable } from '@/services/endpoints';
import { logErrorToConsole, sendLog } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { postApiData } from '@/services/apiData';
import { useAppDispatch } from '@/store';
import { emailLogin, generateOTPforRegister } from '@/store/actions';
import { sendDeviceToken } from '@/store/deviceToken';
import { alreadyRegistered, registeredWithGoogle, withoutLifePlan } from './outcomes';

const endings: Record<number, typeof alreadyRegistered | undefined> = {
  208: alreadyRegistered,
  400: withoutLifePlan,
  508: registeredWithGoogle,
};

const SUSPENDED = 302;
const WRONG_CODE = 203;

/** Creates the account with the code from the e-mail and a password, and signs the person in. */
export default function ValidateUser() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { email: givenEmail = '' } = useRouteParameters('ValidateUser');
  const email = givenEmail.toLowerCase();

  const logFailure = (error: unknown, functionClass: string) =>
    logErrorToConsole(error, { id: email || null, screenName: 'ValidateUser', functionClass });

  const createAccount = async (code: string, password: string) => {
    try {
      const account = {
        id: Math.floor(Math.random() * 1000),
        email,
        type: 'tavo',
        deviceToken: await getfirebaseToken(),
      };
      void captureFirebaseAnalyticEvent('Signup_Clicked', account);
      captureFbEvent('Signup_Clicked', account);
      const body = { ...account, password, otp: code };
      const { status } = await postApiData(EndpointTable.REGISTERV2, body, true, 'application/json');
      const ending = endings[status];
      if (status === WRONG_CODE) return 'Invalid OTP';
      if (ending) {
        navigation.navigate('Status', ending);
      } else if (status === 200) {
        await dispatch(emailLogin({ email }));
        void sendDeviceToken(email);
      } else if (status === SUSPENDED) {
        await dispatch(emailLogin({ email, accountType: 'restore' }));
      } else {
        throw new Error(`REGISTERV2 answered ${status}`);
      }
    } catch (error) {
      sendLog('register  api err', { error: error instanceof Error ? error.message : '' });
      logFailure(error, 'validateOtpAndRegitser');
      showFailure(error);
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
      logFailure(new Error(`GENERATEOTPREGISTER2 answered ${status ?? 'nothing'}`), 'sendOtp');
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
