import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { GradientPill } from '@/components/GradientPill';
import { MessagePage } from '@/components/MessagePage';
import { colorSchemes } from '@/components/theme';
import { signOut } from '@/store/signOut';

const reasons = [
  ' Your BMI is greater than 40',
  'You are 75+ years old',
  'The complications you experience with respect to selected disease(s) are more than one',
];

function Line({ text }: { text: string }) {
  return <CustomText desc={text} h3 regular center textColor={colorSchemes.white} style={styles.text} />;
}

/** Tells a person that an expert has to talk to them before there can be a plan. */
export default function NotEligible() {
  return (
    <MessagePage colour="#2c38ba" action={<GradientPill label="Log out" onPress={() => signOut()} />}>
      <Line text="Due to one or more of the reasons given below, Quorvellin will need a more detailed discussion to define a plan for you." />
      <View style={styles.reasons}>
        {reasons.map((reason, place) => (
          <View key={reason} style={styles.reason}>
            <CustomText desc={`${place + 1}-`} h3 regular textColor={colorSchemes.white} />
            <CustomText desc={reason} h3 regular textColor={colorSchemes.white} style={[styles.text, styles.words]} />
          </View>
        ))}
      </View>
      <Line text="Our expert will connect with you within 2 working days." />
      <Line text="Thank you!" />
    </MessagePage>
  );
}

const styles = StyleSheet.create({
  text: { letterSpacing: 0.13 },
  reasons: { gap: 12, paddingHorizontal: 8 },
  reason: { flexDirection: 'row', gap: 10 },
  words: { flex: 1 },
});
