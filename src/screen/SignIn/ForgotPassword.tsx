import { useEffect, useState } from 'react';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/FormPage';
import { useSingleRun } from '@/components/useSingleRun';
import { EmailField } from '@/components/fields/EmailField';
import { emailProblem } from '@/domain/people/signInChecks';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showFailure } from '@/services/connectionAlert';
import { logErrorToConsole } from '@/services/errorLog';
import { requestResetCode } from '@/services/requests/account';

const refusals: Record<number, string | undefined> = {
  404: 'Please provide your registered email id',
  508: 'You are registered as a Google authenticated user. Please use Google\'s "Forgot Password" feature',
};

/** Has a code sent to the registered address of a person who forgot the password. */
export default function ForgotPassword() {
  const navigation = useAppNavigation();
  const [email, setEmail] = useState('');
  const [problem, setProblem] = useState('');
  const problemOf = (text: string) => emailProblem(text, 'Invalid Email address');

  useEffect(() => {
    captureEvent('Forgot_Password_screen_landed');
  }, []);

  const [sendCode, sending] = useSingleRun(async () => {
    const found = problemOf(email);
    setProblem(found);
    if (found) return;
    const answer = await requestResetCode(email);
    if (answer.ok) {
      navigation.navigate('NewPassword', { email });
      setEmail('');
      return;
    }
    const refusal = refusals[answer.status ?? 0];
    if (refusal) {
      setProblem(refusal);
      return;
    }
    const context = { id: email || null, screenName: 'ForgotPassword', functionClass: 'sendOtp' };
    logErrorToConsole(new Error(answer.reason), context);
    showFailure(answer);
  });

  return (
    <FormPage
      title="Forgot Password"
      subtitle="An OTP will be sent to your registered Email ID."
      onBack={navigation.goBack}
    >
      <EmailField
        label="Registered Email ID"
        placeholder="Enter Registered Email ID"
        value={email}
        onChangeText={(text) => {
          setEmail(text);
          setProblem(problemOf(text));
        }}
        error={problem}
        autoComplete="email"
        onSubmitEditing={sendCode}
      />
      <Button label="Send OTP" busy={sending} onPress={sendCode} />
    </FormPage>
  );
}
