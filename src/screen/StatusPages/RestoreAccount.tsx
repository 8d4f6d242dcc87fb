import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { useAppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import { restoreAccount, skiprestoreAccount } from '@/services/requests/account';
import { DELETION } from '@/shared/account/endOfAccount';
import { useAppDispatch, useAppSelector } from '@/store';
import { addProfileDetails, emailLogin } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { signOut } from '@/store/signOut';

/** Asks somebody who comes back to an account on hold whether the data comes back too. */
export default function RestoreAccount() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const [asksAgain, setAsksAgain] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  const decide = async (send: typeof restoreAccount) => {
    const answer = await send(email);
    if (!answer.ok) {
      tellFailure(answer);
      setFailed(true);
      return;
    }
    dispatch(addProfileDetails({}));
    await dispatch(emailLogin({ email, accountType: '' }));
    navigation.resetTo('Main');
  };
  const [restore, restoring] = useSingleRun(() => decide(restoreAccount));

  return (
    <SheetPage title="Restore Data" colour={colorSchemes.appThemeblue}>
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText
          desc="Would you like to restore health data?"
          h4
          semibold
          center
          textColor={colorSchemes.blackTwo}
          style={styles.question}
        />
        <View style={styles.answers}>
          <Button
            label="No"
            kind="outlined"
            disabled={restoring}
            onPress={() => setAsksAgain(true)}
            style={styles.answer}
          />
          <Button label="Yes" busy={restoring} onPress={restore} style={styles.answer} />
        </View>
        {hasFailed && <Button label="Logout" kind="link" disabled={restoring} onPress={() => signOut()} />}
      </ScrollView>
      {asksAgain && (
        <AskingPopup
          question={DELETION}
          answers={{ no: 'Cancel', yes: 'Delete' }}
          destroys
          working="Please wait.."
          onYes={() => decide(skiprestoreAccount)}
          onClose={() => setAsksAgain(false)}
        />
      )}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end', gap: 14, padding: 24 },
  question: { flexGrow: 1, paddingTop: 48 },
  answers: { flexDirection: 'row', gap: 14 },
  answer: { flex: 1 },
});
