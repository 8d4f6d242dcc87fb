/** A browser's script can be read by everybody, so it never holds the clinics' password. */
export const clinicAccount = { user: '', password: '' };
