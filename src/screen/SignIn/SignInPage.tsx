import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { FederatedSignIn } from './FederatedSignIn';
import { MobileSignIn } from './MobileSignIn';
import { NewPasswordLink } from './NewPasswordLink';
import { StartPage } from './StartPage';

/** Where a visitor signs in. The shell replaces it as soon as somebody is signed in. */
export default function SignInPage() {
  const navigation = useAppNavigation();

  useEffect(() => {
    captureEvent('Auth_Login_Screen_Landed');
  }, []);

  return (
    <StartPage
      heading="Sign in"
      colour={colorSchemes.appThemeblue}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, useIsSmallPhone() && styles.close]}
      >
        <MobileSignIn />
        <View style={styles.divider}>
          <View style={styles.line} />
          <CustomText desc="or" p2 regular textColor={colorSchemes.brownishGrey} />
          <View style={styles.line} />
        </View>
        <FederatedSignIn />
        <View>
          <View style={styles.newcomer}>
            <CustomText desc="New here?" p1 regular textColor={colorSchemes.greyBlack} />
            <Button label="Create an account" kind="link" onPress={() => navigation.navigate('Register')} />
          </View>
          <CustomText
            desc="Registered by e-mail? Sign in with a new password:"
            p2
            regular
            center
            numberOfLines={1}
            adjustfont
            textColor={colorSchemes.greyBlack}
          />
          <NewPasswordLink colour={colorSchemes.greyBlack} />
        </View>
      </ScrollView>
    </StartPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 24, paddingTop: 28, paddingBottom: 24 },
  close: { gap: 6, paddingTop: 10, paddingBottom: 4 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  line: { flex: 1, height: 1, backgroundColor: colorSchemes.lightGray },
  newcomer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
