import { TextField } from './TextField';
import type { TextFieldProps } from './TextField';

type EmailFieldProps = Omit<TextFieldProps, 'keyboard' | 'autoCapitalize' | 'autoCorrect'>;

/**
 * A field for an e-mail address, which the keyboard neither capitalises nor corrects. The blank that
 * phones put behind an address they offer is left out: nobody sees what would be wrong.
 */
export const EmailField = ({ onChangeText, ...field }: EmailFieldProps) => (
  <TextField
    keyboard="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    onChangeText={(text) => onChangeText(text.trim())}
    {...field}
  />
);
