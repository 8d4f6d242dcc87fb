import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { useSingleRun } from '@/components/useSingleRun';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { colorSchemes } from '@/components/theme';
import { codeProblem, mobileDigits, mobileNumberProblem } from '@/domain/people/signInChecks';
import { platformKind } from '@/platform/device';
import { captureEvent } from '@/services/analytics';
import { isAnswerLost, tellFailure } from '@/services/ask';
import { showConnectionAlert, showFailure } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { logErrorToConsole } from '@/services/errorLog';
import { requestMobileCode, signInWithMobileCode } from '@/services/requests/account';
import { useAppDispatch } from '@/store';
import { enter } from './enter';

const INACTIVE = '#cccccc';
const MAYBE_USED = 'This code may have been used already. Please tap “Resend” for a new one.';

/** What both the request for a code and its check say about the phone. */
async function phoneRecord(number: string) {
  return { mobileNumber: `91${number}`, deviceType: platformKind(), deviceToken: await getfirebaseToken() };
}

/** Signs in with a mobile number and the code that is sent to it. */
export function MobileSignIn() {
  const dispatch = useAppDispatch();
  const isSmall = useIsSmallPhone();
  const [number, setNumber] = useState('');
  const [code, setCode] = useState('');
  /** The number that the newest code went to. */
  const [sentTo, setSentTo] = useState<string>();
  /** The code whose check got no word on it: the server may have taken it, and takes none twice. */
  const [unanswered, setUnanswered] = useState<string>();
  const [errorOf, setFaults] = useFaults({ number, code });
  const numberIsValid = mobileNumberProblem(number) === '';
  // The number may have been changed while its code was on the way.
  const asksForCode = sentTo === number;

  const log = (reason: string, functionClass: string) =>
    logErrorToConsole(new Error(reason), { id: number, screenName: 'Auth', functionClass });

  const typeNumber = (text: string) => {
    const digits = mobileDigits(text);
    if (digits !== undefined) setNumber(digits);
  };

  const [requestCode, requesting] = useSingleRun(async () => {
    const found = mobileNumberProblem(number);
    setFaults({ number: found });
    if (found) return;
    const answer = await requestMobileCode(await phoneRecord(number));
    if (answer.ok) {
      setSentTo(number);
    } else if (answer.status === undefined) {
      log(answer.reason, 'generateMobileOTP');
      showConnectionAlert();
    } else {
      setSentTo(undefined);
      tellFailure(answer);
    }
  });

  const [signIn, signingIn] = useSingleRun(async () => {
    const found = codeProblem(code);
    setFaults({ code: found });
    if (found) return;
    const answer = await signInWithMobileCode({ ...(await phoneRecord(number)), otp: code });
    const account = answer.ok ? answer.body.data : undefined;
    if (!account?.email) {
      log(answer.ok ? 'The answer names no account' : answer.reason, 'loginwithMobile');
      // A server in trouble says nothing of the code.
      const isUnjudged = (answer.status ?? 0) >= 500;
      if (isUnjudged || isAnswerLost(answer)) setUnanswered(code);
      if (isUnjudged) showFailure(answer);
      else showFailure(answer, code === unanswered ? MAYBE_USED : 'Invalid OTP');
      return;
    }
    captureEvent('Auth_Login_Button_Clicked');
    await dispatch(enter({ email: account.email, accountType: account.accountType }));
  });

  const changeNumber = () => {
    setSentTo(undefined);
    setCode('');
  };

  if (!asksForCode) {
    return (
      <View style={[styles.form, isSmall && styles.close]}>
        <CustomText
          desc="Enter your mobile number. We will send you a code by text message."
          p1
          regular
          textColor={colorSchemes.greyBlack}
        />
        <TextField
          key="number"
          label="Phone Number"
          placeholder="Enter Mobile Number"
          prefix="+91"
          value={number}
          onChangeText={typeNumber}
          error={number.length === 10 ? mobileNumberProblem(number) : errorOf('number')}
          keyboard="number-pad"
          autoComplete="tel-national"
          textContentType="telephoneNumber"
          onSubmitEditing={requestCode}
        />
        <Button
          label="Request OTP"
          colour={numberIsValid ? undefined : INACTIVE}
          labelColour={numberIsValid ? undefined : colorSchemes.greyBlack}
          busy={requesting}
          onPress={requestCode}
        />
      </View>
    );
  }
  return (
    <View style={styles.form}>
      <View style={styles.sentTo}>
        <CustomText
          desc={`We sent a 6-digit code to +91 ${number.slice(0, 5)} ${number.slice(5)}.`}
          p1
          regular
          textColor={colorSchemes.greyBlack}
        />
        <Pressable accessibilityRole="button" onPress={changeNumber} style={styles.link}>
          <CustomText desc="Change number" p1 semibold textColor={colorSchemes.appThemeblue} />
        </Pressable>
      </View>
      <TextField
        key="code"
        label="Enter OTP"
        placeholder="Enter OTP"
        value={code}
        onChangeText={setCode}
        error={errorOf('code')}
        keyboard="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        autoFocus
        onSubmitEditing={signIn}
      />
      <Button label="Submit OTP" busy={signingIn} onPress={signIn} />
      <View style={styles.resend}>
        <CustomText desc="Didn't receive OTP? " p1 regular textColor={colorSchemes.greyBlack} />
        <Button label="Resend" kind="link" onPress={requestCode} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 18 },
  close: { gap: 6 },
  sentTo: { gap: 4 },
  link: { alignSelf: 'flex-start', minHeight: 36, justifyContent: 'center' },
  resend: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
});
