import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { colorSchemes } from '@/components/theme';
import { platformKind } from '@/platform/device';
import { configureGoogle } from '@/platform/federatedSignIn';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { useAppDispatch } from '@/store';
import { login } from '@/store/actions';

/** Sign-in with an account of Google or, where there is such a thing, of Apple. */
export function FederatedSignIn() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void configureGoogle();
  }, []);

  const googleLogin = () => {
    captureEvent('Auth_Sign_In_With_Google_Clicked');
    void captureFirebaseAnalyticEvent('Signup_Clicked_Google');
    captureFbEvent('Signup_Clicked_Google');
    return dispatch(login('google'));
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
      {platformKind() !== 'android' && (
        <Button
          label="Sign in with Apple"
          icon="apple"
          colour={colorSchemes.black}
          onPress={() => dispatch(login('apple'))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ways: { gap: 12 } });
