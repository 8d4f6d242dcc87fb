import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { Film } from '@/platform/film';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';

const WAIT_MILLISECONDS = 4000;

/** Holds the person while the plan is being built, and greets them when it is there. */
export default function UnboxingLifeplan() {
  const navigation = useAppNavigation();
  const name = useAppSelector((state) => state.assessmentReducer.data.participantSummary?.name) ?? '';
  const [isLifePlanCreated, setCreated] = useState(false);
  useBack(() => true);
  useEffect(() => {
    const timer = setTimeout(() => setCreated(true), WAIT_MILLISECONDS);
    return () => clearTimeout(timer);
  }, []);

  const title = isLifePlanCreated
    ? `Hi ${name}!\nLet's unbox your "LifePlan"!`
    : `${name}, just hold on!\nWe are building your\n"Life Plan"`;
  return (
    <View style={styles.page}>
      <Film withoutControls playing url={settings.unboxingVideoUrl} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <CustomText accessibilityRole="header" desc={title} title bold center textColor={colorSchemes.white} />
        {isLifePlanCreated && (
          <CustomText
            desc="We have built an unique plan tailored to your health needs"
            h5
            semibold
            center
            textColor={colorSchemes.white}
          />
        )}
      </View>
      {isLifePlanCreated && (
        <Button
          kind="outlined"
          label="Let's start with your summary"
          colour={colorSchemes.qvBlue}
          onPress={() => navigation.navigate('Diagnosis')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 24, backgroundColor: colorSchemes.qvBlue },
  texts: { flex: 1, justifyContent: 'center', gap: 20 },
});
