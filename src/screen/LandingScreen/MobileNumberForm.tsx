import { useState } from 'react';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/FormPage';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { isEnquiryNumber, readsAsNumber } from '@/domain/people/signInChecks';
import { useAppNavigation } from '@/routes';

const LONGEST_NUMBER = 13;

/** Asks for the mobile number under which a partner recorded the person's enquiry. */
export default function MobileNumberForm() {
  const navigation = useAppNavigation();
  const [number, setNumber] = useState('');
  const [errorOf, setFaults] = useFaults({ number });

  const goOn = () => {
    const valid = isEnquiryNumber(number);
    if (!valid) setFaults({ number: 'Please enter valid 10 digit mobile number' });
    else navigation.navigate('YourDetails', { mobileNumber: number });
  };

  return (
    <FormPage onBack={navigation.goBack} footer={<Button label="Next " onPress={goOn} />}>
      <TextField
        label="Enter Your Phone Number"
        placeholder="Mobile number"
        value={number}
        onChangeText={(text) => {
          if (readsAsNumber(text)) setNumber(text);
        }}
        error={errorOf('number')}
        keyboard="phone-pad"
        maxLength={LONGEST_NUMBER}
        autoComplete="tel-national"
        onSubmitEditing={goOn}
      />
    </FormPage>
  );
}
