import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { colorSchemes } from '@/components/theme';
import { appleSignInState, configureGoogle, onAppleAccessWithdrawn } from '@/platform/federatedSignIn';
import type { AppleSignIn } from '@/platform/federatedSignIn';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showAlert } from '@/services/notices';
import { useAppDispatch } from '@/store';
import { login } from '@/store/actions';

/** Sign-in with an account of Google or, where there is such a thing, of Apple. */
export function FederatedSignIn() {
  const dispatch = useAppDispatch();
  const [apple, setApple] = useState<AppleSignIn>('missing');
  useEffect(() => {
    void configureGoogle();
    void appleSignInState().then(setApple);
    return onAppleAccessWithdrawn(() => console.debug('The access to the Apple account was withdrawn.'));
  }, []);

  const googleLogin = () => {
    captureEvent('Auth_Sign_In_With_Google_Clicked');
    void captureFirebaseAnalyticEvent('Signup_Clicked_Google');
    captureFbEvent('Signup_Clicked_Google');
    return dispatch(login('google'));
  };

  const onAppleButtonPress = () => {
    if (apple === 'available') return dispatch(login('apple'));
    showAlert('Apple authentication not supported for iOS versions less than 13.0. Please upgrade your iOS version');
  };

  return (
    <View style={styles.ways}>
      <Button
        label="Sign in with Google"
        icon="google"
        kind="outlined"
        colour={colorSchemes.blackTwo}
        onPress={googleLogin}
      />
      {apple !== 'missing' && (
        <Button label="Sign in with Apple" icon="apple" colour={colorSchemes.black} onPress={onAppleButtonPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ways: { gap: 12 } });
