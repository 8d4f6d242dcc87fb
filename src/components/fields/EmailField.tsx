import { TextField } from './TextField';
import type { TextFieldProps } from './TextField';

/** A field for an e-mail address, which the keyboard neither capitalises nor corrects. */
export const EmailField = (field: Omit<TextFieldProps, 'keyboard' | 'autoCapitalize' | 'autoCorrect'>) => (
  <TextField keyboard="email-address" autoCapitalize="none" autoCorrect={false} {...field} />
);
