import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import type { useSummaryWays } from './useSummaryWays';

type Ways = ReturnType<typeof useSummaryWays>;

function Contact({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => unknown }) {
  const [press, running] = useSingleRun(onPress);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={running}
      onPress={press}
      style={styles.contact}
    >
      {running ? (
        <Spinner size={30} colour={colorSchemes.white} />
      ) : (
        <Icon name={icon} size={30} colour={colorSchemes.white} />
      )}
      <CustomText desc={label} p2 semibold center textColor={colorSchemes.white} />
    </Pressable>
  );
}

/** The two ways to the care team; the events begin with the name of the result. */
export const Contacts = ({ connect, events }: Pick<Ways, 'connect'> & { events: string }) => (
  <View style={styles.contacts}>
    <Contact icon="chat-outline" label="Talk to us" onPress={() => connect('query', `${events}_talk_to_us`)} />
    <Contact
      icon="stethoscope"
      label="Consult a doctor"
      onPress={() => connect('consult', `${events}_Consult_a_doctor_clicked`)}
    />
  </View>
);

export const BackLink = ({ backLabel, goBack }: Pick<Ways, 'backLabel' | 'goBack'>) => (
  <Button label={backLabel} kind="link" colour={colorSchemes.white} onPress={goBack} />
);

const styles = StyleSheet.create({
  contacts: { alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  contact: {
    flex: 1,
    minHeight: 88,
    padding: 8,
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 14,
    borderColor: colorSchemes.white,
  },
});
