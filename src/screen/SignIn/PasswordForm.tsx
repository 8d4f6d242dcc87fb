import { useState } from 'react';
import { Keyboard } from 'react-native';
import { passwordProblem, repeatedPasswordProblem } from '@/domain/people/signInChecks';
import { Button } from '@/components/Button';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';

interface PasswordFormProps {
  passwordLabel: string;
  passwordPlaceholder: string;
  submitLabel: string;
  /** What is wrong with the typed code before it is sent, or an empty text. */
  checkCode?: (code: string) => string;
  /** Sends the form; gives what to say under the code, if anything. */
  onSubmit: (code: string, password: string) => Promise<string | undefined>;
  onResend: () => Promise<unknown>;
}

/** A one-time code from an e-mail and a new password, typed twice. */
export function PasswordForm({
  passwordLabel,
  passwordPlaceholder,
  submitLabel,
  checkCode,
  onSubmit,
  onResend,
}: PasswordFormProps) {
  const [code, setCode] = useState('');
  const [typedPassword, setPassword] = useState<string>();
  const [repeated, setRepeated] = useState('');
  const password = typedPassword ?? '';
  const [errorOf, setFaults] = useFaults({ code, password, repeated: [password, repeated].join('\n') });

  const submit = async () => {
    const found = { code: '', password: passwordProblem(password), repeated: '' };
    if (!found.password) found.repeated = repeatedPasswordProblem(password, repeated);
    if (!found.password && !found.repeated) found.code = checkCode?.(code) ?? '';
    setFaults(found);
    if (Object.values(found).some(Boolean)) return;
    Keyboard.dismiss();
    setFaults({ code: await onSubmit(code, password) });
  };

  return (
    <>
      <TextField
        label="Enter OTP"
        placeholder="Enter OTP"
        value={code}
        onChangeText={setCode}
        error={errorOf('code')}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <TextField
        label={passwordLabel}
        placeholder={passwordPlaceholder}
        value={password}
        onChangeText={setPassword}
        error={typedPassword === undefined ? errorOf('password') : passwordProblem(password)}
        secure
        autoComplete="new-password"
        textContentType="newPassword"
        autoCapitalize="none"
      />
      <TextField
        label="Re-Enter Password"
        placeholder="Re-Enter Password"
        value={repeated}
        onChangeText={setRepeated}
        error={errorOf('repeated')}
        secure
        autoComplete="new-password"
        textContentType="newPassword"
        autoCapitalize="none"
      />
      <Button label={submitLabel} submits onPress={submit} />
      <Button label="Resend OTP" kind="link" onPress={onResend} />
    </>
  );
}
