import { TextField } from './TextField';
import type { TextFieldProps } from './TextField';

type EmailFieldProps = Omit<TextFieldProps, 'keyboard' | 'autoCapitalize' | 'autoCorrect'>;

/** A field for an e-mail address, which the keyboard neither capitalises nor corrects. */
export const EmailField = (field: EmailFieldProps) => (
  <TextField keyboard="email-address" autoCapitalize="none" autoCorrect={false} {...field} />
);
