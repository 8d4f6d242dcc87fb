import { useState } from 'react';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { GradientPill } from '@/components/GradientPill';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { PasswordForm } from './PasswordForm';
import { codeAsNumber } from '@/domain/people/signInChecks';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { FailedAnswer } from '@/services/ask';
import { showFailure } from '@/services/connectionAlert';
import { logErrorToConsole } from '@/services/errorLog';
import { requestResetCode, resetPassword } from '@/services/requests/account';
import { passwordChanged } from './outcomes';

const WRONG_CODE = 503;

/** Sets a new password with the code from the e-mail. */
export default function NewPassword() {
  const navigation = useAppNavigation();
  const { email = '' } = useRouteParameters('NewPassword');
  const [codeWasSent, setCodeWasSent] = useState(false);

  const fail = (answer: FailedAnswer, functionClass: string) => {
    logErrorToConsole(new Error(answer.reason), { id: email || null, screenName: 'NewPassword', functionClass });
    showFailure(answer);
  };

  const changePassword = async (code: string, password: string) => {
    const answer = await resetPassword({ email, password, otp: codeAsNumber(code) });
    if (answer.ok) navigation.navigate('Status', { ...passwordChanged, account: answer.body ?? undefined });
    else if (answer.status === WRONG_CODE) return 'Invalid OTP';
    else fail(answer, 'validateOtp');
  };

  const sendCodeAgain = async () => {
    const answer = await requestResetCode(email);
    if (answer.ok) setCodeWasSent(true);
    else fail(answer, 'sendOtp');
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
      <PopupCard visible={codeWasSent} onClose={() => setCodeWasSent(false)}>
        <CustomText
          desc="Your new OTP Code has been sent on your email. Please check."
          p1
          semibold
          center
          textColor={colorSchemes.black}
        />
        <GradientPill label="Ok" onPress={() => setCodeWasSent(false)} />
      </PopupCard>
    </FormPage>
  );
}
