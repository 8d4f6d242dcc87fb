import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmailField } from '@/components/fields/EmailField';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { isBlank } from '@/domain/basics/words';
import { emailProblem } from '@/domain/people/signInChecks';
import { settings } from '@/platform/settings';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { sumbitContactForm } from '@/services/requests/profile';
import { useAppSelector } from '@/store';
import { signedInEmail } from '@/store/selectors';
import { NumberField } from './NumberField';

export const emptyLetter = { firstName: '', lastName: '', email: '', mobile: '', message: '' };

type Letter = typeof emptyLetter;

const required = {
  firstName: 'First name should not be empty',
  lastName: 'Last name should not be empty',
  email: 'Email Id should not be empty',
  message: 'Message name should not be empty',
};

const requiredFields = Object.keys(required) as (keyof typeof required)[];

const details: [string, string][] = [
  ['Regd. Office address:', settings.registeredOffice.join('\n')],
  ['Contact No.:', settings.customerSupportPhone],
  ['Email ID:', settings.customerSupportEmail],
];

const THANKS = 'Thank you for contacting us! We will get back to you soon.';

interface ContactFormProps {
  letter: Letter;
  onChange: (letter: Letter) => void;
  /** Told what to thank with. */
  onSent: (thanks: string) => void;
}

/** A letter to the maker, and how else to reach them. */
export function ContactForm({ letter, onChange, onSent }: ContactFormProps) {
  const signedIn = useAppSelector(signedInEmail);
  const [asksForAll, setAsksForAll] = useState(false);
  const conclude = useConclude();
  const { firstName, lastName, email, mobile, message } = letter;
  const lacks = (field: keyof typeof required) => (asksForAll && isBlank(letter[field]) ? required[field] : undefined);
  const problems = {
    firstName: lacks('firstName'),
    lastName: lacks('lastName'),
    email: emailProblem(email),
    mobile: mobile === '' || /^\d{10}$/.test(mobile) ? undefined : 'Invalid mobile number',
    message: lacks('message'),
  };
  const fieldOf = (name: keyof Letter) => ({
    labelHidden: true,
    value: letter[name],
    onChangeText: (text: string) => onChange({ ...letter, [name]: text }),
    error: problems[name],
  });

  const submit = async () => {
    const isMissing = requiredFields.some((field) => isBlank(letter[field]));
    setAsksForAll(isMissing);
    if (isMissing) return;
    // The answer goes to the address that is known to be theirs.
    const answer = await sumbitContactForm({ firstName, lastName, email: signedIn, message, phoneNo: mobile });
    if (answer.ok) onChange({ ...emptyLetter, email });
    else sendLog('contact us  api err', { error: answer.reason });
    conclude(answer, {
      what: 'message',
      done: 'sent',
      then: () => onSent(THANKS),
      elsewhere: () => showToast(THANKS, 'long'),
    });
  };

  return (
    <View style={styles.section}>
      <CustomText accessibilityRole="header" desc="Get in Touch" h4 bold textColor={colorSchemes.blackTwo} />
      <CustomText desc="Be Informed. Be Smart. Be Sure." p1 regular textColor={colorSchemes.greyBlack} />
      <TextField label="First name" placeholder="First name*" {...fieldOf('firstName')} />
      <TextField label="Last name" placeholder="Last name*" {...fieldOf('lastName')} />
      <EmailField label="Email ID" placeholder="Enter Email ID*" {...fieldOf('email')} />
      <NumberField label="Mobile" placeholder="Mobile" {...fieldOf('mobile')} />
      <TextField label="Message" placeholder="Message*" multiline numberOfLines={5} {...fieldOf('message')} />
      <Button label="Submit" submits onPress={submit} />
      <CustomText
        accessibilityRole="header"
        desc="Contact Details"
        h5
        bold
        textColor={colorSchemes.blackTwo}
        style={styles.details}
      />
      {details.map(([label, text]) => (
        <View key={label} style={styles.detail}>
          <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} style={styles.half} />
          <CustomText desc={text} p2 regular selectable textColor={colorSchemes.blackTwo} style={styles.rest} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 6, paddingHorizontal: 16, paddingBottom: 20 },
  details: { marginTop: 14 },
  detail: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  half: { flex: 2 },
  rest: { flex: 3 },
});
