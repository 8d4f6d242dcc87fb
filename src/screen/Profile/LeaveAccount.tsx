import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FINAL } from '@/components/finalStep';
import { SheetPage } from '@/components/SheetPage';
import { Spinner } from '@/components/Spinner';
import { SpokenArea } from '@/components/SpokenArea';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useConclude } from '@/components/useConclude';
import { useSingleRun } from '@/components/useSingleRun';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { isAnswerLost } from '@/services/ask';
import { showAlert, showToast } from '@/services/notices';
import { suspendORDeleteAccount } from '@/services/requests/account';
import { expectEnd, sessionIsCurrent, sessionStamp } from '@/services/session';
import { DELETION } from '@/shared/account/endOfAccount';
import { useAppSelector } from '@/store';
import { signedInEmail } from '@/store/selectors';
import { signOut } from '@/store/signOut';

const ways = {
  suspend: {
    title: 'Suspend my account',
    meaning:
      'This will temporarily log you out of the app and you will not receive any further notifications. You will have an option to restore your account if you sign-up again using the same ID',
    proceed: 'Proceed to suspend account',
    done: 'You have successfully put your account on hold. We look forward to seeing you soon!',
    doubt: 'Your account may be on hold already. Please try again to make sure.',
  },
  delete: {
    title: 'Delete my account',
    meaning: DELETION,
    proceed: 'Proceed to delete account',
    done: "We're sorry to see you go! \n But don't worry, Quorvellin will always be your companion on the journey towards a healthy lifestyle.",
    doubt: 'Your account may be deleted already. Please try again to make sure.',
  },
};

/** Long enough to read how it went. */
const FAREWELL = 3000;

/** Says what a hold or a deletion means, does it, and signs out. */
export default function LeaveAccount() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { actionType } = useRouteParameters('AccountDelete');
  const way = actionType === 'suspend' ? 'suspend' : 'delete';
  const { title, meaning, proceed, done, doubt } = ways[way];
  const email = useAppSelector(signedInEmail);
  const [isDone, setDone] = useState(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // Nothing of the account can be opened any more.
  useBack(() => isDone);

  const [run, running] = useSingleRun(async () => {
    const answer = await suspendORDeleteAccount(email, way);
    if (isAnswerLost(answer)) return showAlert('Connection lost', doubt);
    if (!answer.ok) return conclude(answer, { what: 'account', done: way === 'delete' ? 'deleted' : 'put on hold' });
    expectEnd();
    if (isOpen.current) setDone(true);
    else showToast(done, 'long');
    const session = sessionStamp();
    setTimeout(() => sessionIsCurrent(session) && void signOut({ atOnce: true, leaveApp: true }), FAREWELL);
  });

  if (isDone || running) {
    return (
      <SheetPage title={title} onBack={isDone ? undefined : navigation.goBack}>
        <SpokenArea says={isDone ? done : undefined} style={styles.middle}>
          {isDone ? <CustomText desc={done} h4 semibold center textColor={colorSchemes.blackTwo} /> : <Spinner />}
        </SpokenArea>
      </SheetPage>
    );
  }
  return (
    <SheetPage title={title} onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.form}>
        <CustomText desc={meaning} h5 regular textColor={colorSchemes.blackTwo} style={styles.meaning} />
        <Button label={proceed} step={FINAL} onPress={run} />
        <Button
          label="Go back to Account Management"
          kind="outlined"
          onPress={() => navigation.navigate('AccountManageMent')}
        />
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: 32 },
  form: { flexGrow: 1, gap: 14, padding: 24 },
  meaning: { flexGrow: 1, lineHeight: 25 },
});
