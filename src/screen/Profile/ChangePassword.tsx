import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/FormPage';
import { TellingPopup } from '@/components/popups/TellingPopup';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { useConclude } from '@/components/useConclude';
import { passwordProblem, repeatedPasswordProblem } from '@/domain/people/signInChecks';
import { useAppNavigation } from '@/routes';
import { isAnswerLost } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import { showConnectionAlert } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import { showAlert } from '@/services/notices';
import { changePassword } from '@/services/requests/profile';
import { useAppSelector } from '@/store';
import { signedInEmail } from '@/store/selectors';
import { signOut } from '@/store/signOut';

const fields = [
  { name: 'current', label: 'Current password', autoComplete: 'current-password', textContentType: 'password' },
  { name: 'wanted', label: 'New password', autoComplete: 'new-password', textContentType: 'newPassword' },
  { name: 'repeated', label: 'Re-enter new password', autoComplete: 'new-password', textContentType: 'newPassword' },
] as const;

type Texts = Record<(typeof fields)[number]['name'], string>;

const none: Texts = { current: '', wanted: '', repeated: '' };

/** What keeps the passwords from being sent: the first that is missing, all of them when none was typed. */
function problemsOf(typed: Texts): Texts {
  const missing = fields.filter(({ name }) => passwordProblem(typed[name]));
  const told = missing.length === fields.length ? missing : missing.slice(0, 1);
  if (told.length === 0) return { ...none, repeated: repeatedPasswordProblem(typed.wanted, typed.repeated) };
  return { ...none, ...Object.fromEntries(told.map(({ name }) => [name, passwordProblem('')])) };
}

const CHANGED = 'Password Changed Successfully.';

/** Sets a new password. Whoever has done so signs in anew. */
export default function ChangePassword() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const email = useAppSelector(signedInEmail);
  const [filled, setFilled] = useState<Partial<Texts>>({});
  const typed = { ...none, ...filled };
  const [errorOf, setFaults] = useFaults({ ...typed, repeated: [typed.wanted, typed.repeated].join('\n') });
  const [told, setTold] = useState<string>();
  const [mayBeSet, setMayBeSet] = useState<string>();

  const change = async () => {
    const found = problemsOf(typed);
    setFaults(found);
    if (Object.values(found).some(Boolean)) return;
    Keyboard.dismiss();
    const send = (currentPassword: string) => changePassword({ email, newPassword: typed.wanted, currentPassword });
    let answer = await send(typed.current);
    // Where an earlier answer got lost, the new password may be the current one already.
    if (answer.status === 401 && mayBeSet === typed.wanted) answer = await send(typed.wanted);
    if (isAnswerLost(answer)) setMayBeSet(typed.wanted);
    if (!answer.ok && answer.status === undefined) sendLog('change password err', { error: answer.reason });
    const refuse = ({ status }: FailedAnswer) => {
      if (status === 401) setFaults({ current: 'Invalid Password' });
      else if (status !== undefined) setTold('Something went wrong,please try again later');
      else showConnectionAlert();
    };
    conclude(answer, {
      what: 'password',
      done: 'changed',
      then: () => setTold(CHANGED),
      elsewhere: () => showAlert(CHANGED, '', [{ text: 'Ok', onPress: () => void signOut() }]),
      otherwise: refuse,
    });
  };

  return (
    <FormPage title="Change password" onBack={navigation.goBack}>
      {fields.map(({ name, label, ...field }) => (
        <TextField
          key={name}
          {...field}
          label={label}
          secure
          autoCapitalize="none"
          value={typed[name]}
          onChangeText={(text) => setFilled({ ...filled, [name]: text })}
          error={errorOf(name) || (filled[name] === undefined ? undefined : passwordProblem(filled[name]))}
        />
      ))}
      <Button label="Change Password" submits onPress={change} />
      <TellingPopup
        text={told}
        onRead={() => {
          setTold(undefined);
          return told === CHANGED ? signOut() : undefined;
        }}
      />
    </FormPage>
  );
}
