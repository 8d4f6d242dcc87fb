import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { useSingleRun } from '@/components/useSingleRun';
import { EmailField } from '@/components/fields/EmailField';
import { colorSchemes } from '@/components/theme';
import { isKZTUser, isUBNUser } from '@/domain/people/partners';
import { emailProblem } from '@/domain/people/signInChecks';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { logErrorToConsole } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { generateOTPforRegister } from '@/services/requests/account';
import { useAppSelector } from '@/store';
import { AccountTypePopup } from './AccountTypePopup';
import type { AccountType } from './AccountTypePopup';
import { NewPasswordLink } from './NewPasswordLink';
import { alreadyRegistered } from './outcomes';

const TYPING_PAUSE = 300;

/** Starts a new account: a code goes to the typed e-mail address. */
export default function Register() {
  const navigation = useAppNavigation();
  const personal = useAppSelector(({ product }) => isKZTUser(product) || isUBNUser(product));
  const [accountType, setAccountType] = useState<AccountType>(personal ? 'personal' : 'corporate');
  const [typed, setEmail] = useState<string>();
  const email = typed ?? '';
  const [problem, setProblem] = useState('');
  const [asksForType, setAsksForType] = useState(false);

  useEffect(() => {
    captureEvent('Register_Create_New_Account_Screen_Landed');
  }, []);

  useEffect(() => {
    if (typed === undefined) return;
    const pause = setTimeout(() => setProblem(emailProblem(typed)), TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [typed]);

  const requestCode = async (type: AccountType) => {
    const found = emailProblem(email);
    setProblem(found);
    if (found) return;
    const address = email.toLowerCase();
    const { status } = await generateOTPforRegister({ email: address });
    if (status === 200) {
      captureEvent('Register_Send_Otp_Button_Clicked');
      showToast('OTP sent successfully, please check your email');
      navigation.navigate('ValidateUser', { email: address, corporate: type === 'corporate' });
    } else if (status === 304) {
      setAsksForType(true);
    } else if (status === 208) {
      navigation.navigate('Status', alreadyRegistered);
    } else {
      showToast(SOMETHING_WENT_WRONG, 'long');
      logErrorToConsole(new Error(`GENERATEOTPREGISTER2 answered ${status ?? 'nothing'}`), {
        id: email,
        screenName: 'Register',
        functionClass: 'createAccountuser',
      });
    }
  };

  const [sendCode, sending] = useSingleRun(() => requestCode(accountType));

  const changeType = (type: AccountType) => {
    setAsksForType(false);
    setAccountType(type);
    return requestCode(type);
  };

  return (
    <FormPage
      title="Create New Account"
      subtitle="Take the first step on your health journey!"
      onBack={navigation.goBack}
    >
      <EmailField
        label="Email ID"
        placeholder="Enter Email ID"
        value={email}
        onChangeText={setEmail}
        error={problem}
        autoComplete="email"
        onSubmitEditing={sendCode}
      />
      <Button label="Send OTP" busy={sending} onPress={sendCode} />
      <View style={styles.known}>
        <CustomText desc="Already have an account?" p1 regular textColor={colorSchemes.greyBlack} />
        <Button
          label="Log In"
          kind="link"
          onPress={() => {
            captureEvent('Register_Login_button_clicked');
            navigation.navigate('Auth');
          }}
        />
      </View>
      <NewPasswordLink colour={colorSchemes.greyBlack} />
      <AccountTypePopup
        visible={asksForType}
        accountType={accountType}
        onClose={() => setAsksForType(false)}
        onChange={changeType}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  known: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
