import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FieldError } from '@/components/fields/FieldError';
import { Icon } from '@/components/Icon';
import { PopupCard } from '@/components/popups/PopupCard';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { isBlank } from '@/domain/basics/words';
import { validPinCode } from '@/domain/people/validators';
import { useAppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import { checkServiceability, saveCollectionAddress } from '@/services/requests/labTests';
import { store } from '@/store';
import { LabPage } from './LabPage';
import { openChatWith } from '@/shared/careTeam/openChat';

const noLines = { city: '', line1: '', line2: '', state: '', landmark: '' };
type Lines = typeof noLines;

/** The fields in the order in which they are filled in. */
const fields: [keyof Lines, label: string, placeholder: string][] = [
  ['city', 'City*', 'Enter City'],
  ['line1', 'Address Line 1*', 'Enter Address 1'],
  ['line2', 'Address Line 2', 'Enter Address 2'],
  ['state', 'State*', 'Enter State'],
  ['landmark', 'Landmark (Optional)', 'Enter Landmark'],
];

/** The whole address as one text; a landmark follows the second line. */
function addressText({ line1, line2, landmark, city, state }: Lines, pinCode: string): string {
  return [line1, line2, ...(landmark.trim() ? [landmark] : []), city, state, pinCode].join(', ');
}

/** Where somebody comes for the sample, if the lab serves that place. */
export default function VisitAddress() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const [pinCode, setPinCode] = useState('');
  const [problem, setProblem] = useState<string>();
  const [lines, setLines] = useState(noLines);
  const [unlocked, setUnlocked] = useState(false);
  const [refused, setRefused] = useState(false);
  /** What stands in the field by the time an answer comes. */
  const typed = useRef('');
  const userId = () => store.getState().product.profileDetails.id ?? '';

  const changePinCode = (text: string) => {
    typed.current = text;
    setPinCode(text);
    setUnlocked(false);
    setProblem(undefined);
    setLines((before) => ({ ...before, city: '', state: '' }));
  };

  const check = async () => {
    const wrong = await validPinCode(pinCode).then(
      () => undefined,
      (reason: unknown) => String(reason),
    );
    setProblem(wrong);
    if (wrong !== undefined) return;
    const answer = await checkServiceability(pinCode);
    if (typed.current !== pinCode) return;
    if (!answer.ok) {
      if (answer.status === undefined) tellFailure(answer);
      else setRefused(true);
    } else if (answer.body.state) {
      const { state, city = '' } = answer.body;
      setUnlocked(true);
      setLines((before) => ({ ...before, state, city }));
    }
  };

  const goOn = async () => {
    const answer = await saveCollectionAddress({
      userId: userId(),
      address: addressText(lines, pinCode),
      pincode: pinCode,
      alternatePhoneNo: '',
      phoneNo: '',
      billingAddress: true,
      _class: 'tavo.subscription.dto.OrderAddress',
    });
    conclude(answer, {
      what: 'address',
      then: ({ id: addressId }) =>
        navigation.navigate('AssessmentSlot', { reschedule: false, startTime: '', endTime: '', addressId }),
    });
  };

  const openChat = async () => {
    await openChatWith(['navigator'], userId(), navigation);
    setRefused(false);
  };

  const complete = unlocked && ![lines.city, lines.line1, lines.state].some(isBlank);
  return (
    <LabPage
      heading="Please enter your address for sample collection"
      footer={complete && <Button label="Next" onPress={goOn} />}
    >
      <View>
        <TextField
          label="Pincode*"
          placeholder="Enter Pincode"
          autoCapitalize="none"
          keyboard="number-pad"
          value={pinCode}
          onChangeText={changePinCode}
          right={
            unlocked && (
              <View accessible accessibilityRole="image" accessibilityLabel="The lab comes here">
                <Icon name="check-circle" colour={colorSchemes.greenishTeal} />
              </View>
            )
          }
        />
        <FieldError text={problem} />
        <Button label="Check Serviceability" kind="outlined" onPress={check} />
      </View>
      {fields.map(([field, label, placeholder]) => (
        <TextField
          key={field}
          label={label}
          placeholder={placeholder}
          autoCapitalize="none"
          fixed={!unlocked}
          value={lines[field]}
          onChangeText={(text) => setLines((before) => ({ ...before, [field]: text }))}
        />
      ))}
      <PopupCard
        visible={refused}
        title="Oops! Looks like you can’t book a slot for your city!"
        onClose={() => setRefused(false)}
      >
        <CustomText
          desc=" Please contact your Health Coach to help find an appropriate lab service in your city!"
          p1
          regular
          center
          textColor={colorSchemes.greyBlack}
        />
        <Button label="Start Chat with Health Coach" icon="chat-outline" onPress={openChat} />
      </PopupCard>
    </LabPage>
  );
}
