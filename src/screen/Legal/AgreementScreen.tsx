import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { colorSchemes, fontSchemes, themeColour } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { settings } from '@/platform/settings';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import { showConnectionAlert } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { giveConsent } from '@/services/requests/account';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

const policies = {
  'Terms of Service': 'terms-and-conditions.html',
  'Privacy Policy': 'privacy-policy.html',
  'Plan Policy': 'plan-policy.html',
};

const ACCEPTED_BEFORE = 406;

function PolicyLink({ title }: { title: keyof typeof policies }) {
  const navigation = useAppNavigation();
  const open = () => navigation.navigate('AppWebView', { url: `${settings.webSiteBaseUrl}/${policies[title]}`, title });
  return (
    <CustomText accessibilityRole="link" onPress={open} style={styles.link}>
      {title}
    </CustomText>
  );
}

/** Asks a new participant to accept the maker's policies. */
export default function AgreementScreen() {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  const user = useAppSelector((state) => state.auth.user);
  const [ticked, setTicked] = useState(false);

  useEffect(() => {
    captureEvent('ConsentScreen_Landed', user);
    // Once for each visit, whoever the store names later.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const confirm = async () => {
    if (!ticked) {
      showToast('Please mark the checkbox to accept our Privacy Policy, Plan Policy and Terms of Service.');
      return;
    }
    const answer = await giveConsent({
      id: Math.random() * 1000,
      email: user?.email?.toLowerCase(),
      is_accepted: true,
    });
    if (answer.ok) captureEvent('Consent_Accepted', user);
    if (answer.ok || answer.status === ACCEPTED_BEFORE) {
      navigation.resetTo('Main');
    } else if (answer.status === undefined) {
      sendLog('consent  api err', { error: answer.reason });
      showConnectionAlert();
    } else {
      tellFailure(answer);
    }
  };

  return (
    <ScrollView contentContainerStyle={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <CustomText accessibilityRole="header" style={styles.title}>
        LEGAL CONSENT
      </CustomText>
      <CustomText style={styles.sentence}>
        Please read and accept our <PolicyLink title="Terms of Service" /> and <PolicyLink title="Privacy Policy" />{' '}
        <PolicyLink title="Plan Policy" />
      </CustomText>
      <View style={styles.agreement}>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel="I have read and agreed"
          aria-checked={ticked}
          onPress={() => setTicked(!ticked)}
          style={styles.box}
        >
          <Icon name={ticked ? 'checkbox-marked' : 'checkbox-blank-outline'} size={32} colour={colorSchemes.white} />
        </Pressable>
        <CustomText style={[styles.sentence, styles.label]}>
          I have read and agreed with Quorvellin&apos;s <PolicyLink title="Terms of Service" /> and{'  '}
          <PolicyLink title="Privacy Policy" />
        </CustomText>
      </View>
      <Button label="Confirm" onPress={confirm} style={styles.confirm} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 28, paddingHorizontal: 28, paddingTop: '15%', paddingBottom: 32 },
  title: {
    fontSize: 24,
    fontFamily: fontSchemes.SemiBold,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: colorSchemes.white,
  },
  sentence: { fontSize: 16, lineHeight: 28, fontFamily: fontSchemes.Regular, color: colorSchemes.white },
  link: { fontFamily: fontSchemes.SemiBold, textDecorationLine: 'underline' },
  agreement: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  box: { width: 48, height: 48, marginLeft: -8, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1, fontFamily: fontSchemes.SemiBold },
  confirm: { alignSelf: 'center', width: '50%' },
});
