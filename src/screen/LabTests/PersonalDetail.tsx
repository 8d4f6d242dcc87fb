import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { MobileField } from '@/components/fields/MobileField';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { useConclude } from '@/components/useConclude';
import { useOwnChanges } from '@/components/useOwnChanges';
import { withIndiasCode } from '@/domain/people/phoneNumbers';
import { capitalised, isBlank } from '@/domain/basics/words';
import { useAppNavigation } from '@/routes';
import { SOON, soon } from '@/services/ask';
import type { Profile } from '@/services/records';
import { getProfile } from '@/services/requests/account';
import { savePersonalDetails } from '@/services/requests/labTests';
import { useAppDispatch, useAppSelector } from '@/store';
import { getProfileDetails } from '@/store/actions';
import { LabPage } from './LabPage';

/** What the profile says and nobody changes here. */
const Known = (field: { label: string; placeholder?: string; value: string }) => (
  <TextField {...field} onChangeText={() => undefined} fixed />
);

const detailsOf = ({ firstName, lastName, mobile, alternateMobile }: Profile) => ({
  firstName: firstName ?? '',
  lastName: lastName ?? '',
  mobile: withIndiasCode(mobile),
  alternateMobile: withIndiasCode(alternateMobile),
});

interface FormProps {
  /** The page's: the form itself begins anew with what it has changed. */
  conclude: ReturnType<typeof useConclude>;
  profile: Profile;
  company: string;
  onCompany: (company: string) => void;
}

function Form({ conclude, profile, company, onCompany }: FormProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const known = detailsOf(profile);
  const [lastName, setLastName] = useState(known.lastName);
  const [alternate, setAlternate] = useState(known.alternateMobile);
  const [valid, setValid] = useState<string>();
  const [errorOf, setFaults] = useFaults({ lastName, alternate });
  const withOwnChanges = useOwnChanges({ ...known, lastName, alternateMobile: alternate });
  // The country's code alone is no number yet.
  const isTyped = alternate.replace(/^\+\d{1,3}$/, '') !== '';

  const save = async () => {
    if (isBlank(lastName)) return setFaults({ lastName: 'Last Name cannot be empty' });
    if (valid === undefined) return setFaults({ alternate: 'Enter a valid Alternate Contact No.' });
    setFaults();
    const now = await soon(getProfile(profile.email ?? '', SOON));
    const details = withOwnChanges(now && detailsOf(now));
    const answer = await savePersonalDetails(profile.id ?? '', {
      ...details,
      // The lab needs one.
      lastName: details.lastName || lastName,
      company,
    });
    if (answer.ok) await dispatch(getProfileDetails(profile.email ?? ''));
    return conclude(answer, { what: 'profile', then: () => navigation.navigate('AssessmentType') });
  };

  return (
    <LabPage heading="Personal Details" footer={<Button label="Next" submits onPress={save} />}>
      <Known label="First Name*" placeholder="Enter First Name" value={known.firstName} />
      <TextField
        label="Last Name*"
        placeholder="Enter Last Name"
        value={lastName}
        onChangeText={setLastName}
        error={errorOf('lastName')}
      />
      <View style={styles.pair}>
        <View style={styles.half}>
          <Known label="Age*" placeholder="Enter Age" value={String(profile.age ?? '')} />
        </View>
        <View style={styles.half}>
          <Known label="Gender*" value={capitalised(profile.gender)} />
        </View>
      </View>
      <Known label="Contact No.*" value={known.mobile} />
      <MobileField
        label="Alternate Contact No.*"
        value={known.alternateMobile}
        onChange={setAlternate}
        onValid={setValid}
        landlineToo
        error={isTyped && valid === undefined ? 'Please provide valid mobile number' : errorOf('alternate')}
      />
      <TextField label="Company" placeholder="Enter Company name" value={company} onChangeText={onCompany} />
    </LabPage>
  );
}

/** What the lab has to know of a person. A newer profile fills everything anew but the company. */
export default function PersonalDetail() {
  const conclude = useConclude();
  const profile = useAppSelector((state) => state.product.profileDetails);
  const [company, setCompany] = useState('');
  const { firstName, lastName, age, gender, mobile, alternateMobile } = profile;
  const facts = [firstName, lastName, age, gender, mobile, alternateMobile].join('/');
  return <Form key={facts} conclude={conclude} profile={profile} company={company} onCompany={setCompany} />;
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 14 },
  half: { flex: 1 },
});
