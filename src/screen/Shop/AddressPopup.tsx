import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { MobileField } from '@/components/fields/MobileField';
import { PopupCard } from '@/components/popups/PopupCard';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import type { Faults } from '@/components/fields/useFaults';
import { useConclude } from '@/components/useConclude';
import { isBlank } from '@/domain/basics/words';
import { validPinCode } from '@/domain/people/validators';
import { showToast } from '@/services/notices';
import type { DeliveryAddress } from '@/services/records';
import { addAddressToDb, updateAddressToDb } from '@/services/requests/plans';
import { tellRefusal } from '@/shared/shop/tellRefusal';

const WRONG_NUMBER = 'Please enter valid mobile number';

type Field = 'pin' | 'mobile' | 'alternate' | 'address';

interface AddressPopupProps {
  visible: boolean;
  orderId: string;
  userId: string;
  stored: DeliveryAddress | null | undefined;
  onClose: () => void;
  /** Loads the cart, which then holds what was saved. */
  onSaved: () => Promise<unknown>;
}

/** Takes the address to which a device is sent. What was typed stays while the cart is open. */
export function AddressPopup({ visible, orderId, userId, stored, onClose, onSaved }: AddressPopupProps) {
  const conclude = useConclude();
  const [pinCode, setPinCode] = useState(stored?.pincode ?? '');
  const [mobile, setMobile] = useState(stored?.phoneNo ?? '');
  const [valid, setValid] = useState<string>();
  const [alternate, setAlternate] = useState(stored?.alternatePhoneNo ?? '');
  const [line1, setLine1] = useState(stored?.address ?? '');
  const [line2, setLine2] = useState('');
  const [errorOf, setFaults] = useFaults({ pin: pinCode, mobile, alternate, address: line1 });

  const firstFault = async (): Promise<Faults<Field> | undefined> => {
    const pin = await validPinCode(pinCode).catch((fault: string) => fault);
    if (pin) return { pin };
    if (valid === undefined) return { mobile: WRONG_NUMBER };
    if (alternate !== '' && !(await import('@/components/fields/PhoneField')).isMobileNumber(alternate)) {
      return { alternate: WRONG_NUMBER };
    }
    return isBlank(line1) ? { address: 'Address should not be empty' } : undefined;
  };

  const save = async () => {
    const fault = await firstFault();
    setFaults(fault);
    if (fault) return;
    const form = { userId, pincode: pinCode, alternatePhoneNo: alternate, phoneNo: mobile, billingAddress: false };
    // An address of one line was kept with a comma at its end.
    const whole = line2 ? `${line1.replace(/[\s,]+$/, '')}, ${line2}` : line1;
    const answer = stored?.id
      ? await updateAddressToDb({ ...form, address: whole }, stored.id, orderId)
      : await addAddressToDb({ ...form, address: `${line1},${line2}` }, orderId);
    if (answer.ok) showToast('Address Updated Successfully');
    // What was typed stays, to be sent again.
    conclude(answer, { what: 'address', otherwise: tellRefusal });
    if (answer.ok) await onSaved();
  };

  return (
    <PopupCard
      visible={visible}
      title="Add/Edit Delivery Address"
      onClose={onClose}
      footer={<Button label="Save Details" submits onPress={save} />}
      style={styles.form}
    >
      <TextField
        label="Pincode"
        placeholder="Enter Pincode"
        keyboard="number-pad"
        value={pinCode}
        onChangeText={setPinCode}
        error={errorOf('pin')}
      />
      <MobileField
        label="Mobile"
        placeholder="Enter mobile"
        value={mobile}
        onChange={setMobile}
        onValid={setValid}
        error={errorOf('mobile')}
      />
      <TextField
        label="Alternate Mobile"
        placeholder="Enter alternate mobile"
        keyboard="phone-pad"
        value={alternate}
        onChangeText={setAlternate}
        error={errorOf('alternate')}
      />
      <TextField
        label="Full Address"
        placeholder="Address Line 1 "
        value={line1}
        onChangeText={setLine1}
        error={errorOf('address')}
      />
      <TextField
        label="Full Address, line 2"
        labelHidden
        placeholder="Address Line 2 "
        value={line2}
        onChangeText={setLine2}
      />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  form: { alignItems: 'stretch', gap: 14 },
});
