import { useState } from 'react';
import { CustomModal } from '@/components/CustomModal';
import { FormPage } from '@/components/FormPage';
import { PasswordForm } from '@/shared/account/PasswordForm';
import { codeAsNumber } from '@/domain/signInChecks';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showFailure } from '@/services/connectionAlert';
import { EndpointTable } from '@/services/endpoints';
import { logErrorToConsole } from '@/services/errorLog';
import { postApiData } from '@/services/apiData';
import { passwordChanged } from './outcomes';
import { requestResetCode } from './passwordResetCode';

const WRONG_CODE = 503;

/** Sets a new password with the code from the e-mail. */
export default function NewPassword() {
  const navigation = useAppNavigation();
  const { email = '' } = useRouteParameters('NewPassword');
  const [codeWasSent, setCodeWasSent] = useState(false);

  const fail = (error: unknown, functionClass: string) => {
    logErrorToConsole(error, { id: email || null, screenName: 'NewPassword', functionClass });
    showFailure(error);
  };

  const changePassword = async (code: string, password: string) => {
    try {
      const body = { email, password, otp: codeAsNumber(code) };
      const { status } = await postApiData(EndpointTable.VALIDATEOTP, body, true, 'application/json');
      if (status === WRONG_CODE) return 'Invalid OTP';
      if (status !== 200) throw new Error(`VALIDATEOTP answered ${status}`);
      navigation.navigate('Status', passwordChanged);
    } catch (error) {
      fail(error, 'validateOtp');
    }
  };

  const sendCodeAgain = async () => {
    try {
      const { status } = await requestResetCode(email);
      if (status !== 200) throw new Error(`GENERATEOTP answered ${status}`);
      setCodeWasSent(true);
    } catch (error) {
      fail(error, 'sendOtp');
    }
  };

  return (
    <FormPage
      title="Set up your new password"
      subtitle="Set a password that you can easily remember."
      onBack={navigation.goBack}
    >
      <PasswordForm
        passwordLabel="New Password"
        passwordPlaceholder="Enter your password"
        submitLabel="Submit"
        onSubmit={changePassword}
        onResend={sendCodeAgain}
      />
      <CustomModal
        showcustomModal={codeWasSent}
        desc="Your new OTP Code has been sent on your email. Please check."
        buttonText="Ok"
        handleCustomModal={() => setCodeWasSent(false)}
      />
    </FormPage>
  );
}
