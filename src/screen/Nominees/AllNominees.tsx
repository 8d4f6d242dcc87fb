import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { IconButton } from '@/components/IconButton';
import { LoadNotice } from '@/components/LoadNotice';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { Nominee, NomineeList } from '@/services/records';
import { getNomineesList, sendCredentials } from '@/services/requests/plans';
import { tellRefusal } from '@/shared/shop/tellRefusal';
import { useAppDispatch, useAppSelector } from '@/store';
import { addNominees } from '@/store/actions';
import { payForNominee } from './payForNominee';

interface NomineeBlockProps {
  nominee: Nominee;
  place: number;
  paidByCompany: boolean | undefined;
  onEdit: () => void;
  onSend: () => unknown;
  onPay: () => unknown;
}

function NomineeBlock({ nominee, place, paidByCompany, onEdit, onSend, onPay }: NomineeBlockProps) {
  const { nomineeName = '', nomineeEmailId, nomineeMobile, relationship, isPayment, isOnboarding } = nominee;
  const rows = { Name: nomineeName, Email: nomineeEmailId, Mobile: nomineeMobile, Relationship: relationship };
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <CustomText
          accessibilityRole="header"
          desc={`${place}. ${nomineeName}`}
          h5
          bold
          textColor={colorSchemes.black}
          style={styles.fill}
        />
        {isOnboarding !== 1 && (
          <IconButton
            icon="pencil-outline"
            label={`Edit ${nomineeName}`}
            colour={colorSchemes.appThemeblue}
            onPress={onEdit}
          />
        )}
      </View>
      {Object.entries(rows).map(([label, value]) => (
        <View key={label} style={styles.row}>
          <CustomText desc={`${label}:`} p1 semibold textColor={colorSchemes.greyBlack} style={styles.label} />
          <CustomText desc={String(value ?? '')} p1 regular textColor={colorSchemes.blackTwo} style={styles.fill} />
        </View>
      ))}
      {(paidByCompany === true || isPayment === 1) && (
        <Button label="Send credentials" kind="outlined" onPress={onSend} />
      )}
      {paidByCompany === false && isPayment === 0 && <Button label="Make payment" onPress={onPay} />}
    </View>
  );
}

/** The family members whom an employee brings along. */
export default function AllNominees() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const load = useLoaded(userId, () => getNomineesList({ userId: userId ?? '' }), {
    onFocus: true,
    onAnswer: (answer) => (answer.ok ? dispatch(addNominees(answer.body)) : tellRefusal(answer)),
  });
  const { value } = load;

  const { list = [], paidByCompany, nomineeLimit = 0, corporateId }: NomineeList = value ?? {};
  const edit = ({ id = '', nomineeName = '', nomineeEmailId = '', nomineeMobile = '', relationship = '' }: Nominee) =>
    navigation.navigate('AddNewNominee', {
      type: 'Update',
      nomineeName,
      nomineeEmail: nomineeEmailId,
      nomineeMobile: String(nomineeMobile),
      nomineeRelationShip: relationship,
      nomineeRelationShipType: relationship,
      corporateId: id,
    });
  const add = () =>
    navigation.navigate('AddNewNominee', {
      type: 'Add',
      nomineeName: '',
      nomineeEmail: '',
      nomineeMobile: '',
      nomineeRelationShip: '',
      nomineeRelationShipType: '',
      corporateId: '',
    });
  const send = async ({ id: nomineeId = '' }: Nominee) => {
    const answer = await sendCredentials({ userId: userId ?? '', nomineeId });
    if (answer.ok) {
      captureEvent('Nomination_Send_Credentials_clicked');
      showToast('Credentials sent successfully');
    }
    conclude(answer, { what: 'invitation', done: 'sent', otherwise: tellRefusal });
  };

  return (
    <FormPage title="Nominate" onBack={() => navigation.goBack()}>
      {value ? (
        <>
          <CustomText
            desc={`You can nominate your spouse, parents, in-laws and children (18+) to avail the same corporate plan you are on.${
              paidByCompany === false
                ? ' Once payment is made, your nominee(s) will receive login details.'
                : ' Your nominee(s) will receive login details.'
            }`}
            p1
            regular
            textColor={colorSchemes.blackTwo}
          />
          {list.map((nominee, index) => (
            <NomineeBlock
              key={nominee.id ?? index}
              nominee={nominee}
              place={index + 1}
              paidByCompany={paidByCompany}
              onEdit={() => edit(nominee)}
              onSend={() => send(nominee)}
              onPay={() => payForNominee(navigation, userId ?? '', corporateId, nominee.id)}
            />
          ))}
          {value.list && list.length < nomineeLimit && (
            <Button
              label={`Add ${list.length > 0 ? 'another ' : ''}nominee`}
              icon="account-plus"
              kind="outlined"
              onPress={add}
            />
          )}
        </>
      ) : (
        <LoadNotice load={load} failure="Your nominees couldn't be loaded." />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingBottom: 20, borderBottomWidth: 1, borderColor: colorSchemes.lightGray },
  heading: { flexDirection: 'row', alignItems: 'center' },
  // A long address breaks within its row.
  fill: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', gap: 8 },
  label: { width: 110 },
});
