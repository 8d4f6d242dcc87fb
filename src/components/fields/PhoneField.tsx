import { countries } from 'i18n-iso-countries/langs/en.json';
import { getCountries, getCountryCallingCode, parsePhoneNumberFromString } from 'libphonenumber-js/max/es6';
import type { CountryCode, PhoneNumber } from 'libphonenumber-js/max/es6';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { spokenRoles } from '@/platform/spokenRoles';
import { ChoiceSheet } from '../pickers/ChoiceSheet';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { fieldFrame } from './fieldFrame';
import { TextField } from './TextField';
import { colorSchemes } from '../theme';

export interface PhoneFieldProps {
  /** With "+" and the country's code, complete or not. */
  value: string;
  /** For a value that names no country. */
  defaultCountry: CountryCode;
  /** Told the whole number, and its digits as they are typed. */
  onChange: (number: string, digits: string) => void;
  /** Told the number when it is a mobile number that can exist, else nothing. */
  onValid: (number: string | undefined) => void;
  /** Any number of a country will do. */
  landlineToo?: boolean;
  onSubmit?: () => void;
  label?: string;
  placeholder?: string;
  autoFocus?: boolean;
  error?: string;
}

/** Two islands that the list of names lacks. */
const islands: Partial<Record<string, string>> = { AC: 'Ascension Island', TA: 'Tristan da Cunha' };

function nameOf(country: CountryCode): string {
  const names: string | string[] | undefined = (countries as Partial<Record<string, string | string[]>>)[country];
  return (typeof names === 'string' ? names : names?.[0]) ?? islands[country] ?? country;
}

const choices = getCountries()
  .map((country) => ({ value: country, label: `${nameOf(country)} (+${getCountryCallingCode(country)})` }))
  .sort((one, other) => one.label.localeCompare(other.label));

/** What a held number says: its country, and the digits behind the country's code. */
function partsOf(value: string, defaultCountry: CountryCode) {
  const known = parsePhoneNumberFromString(value);
  if (known) return { country: known.country ?? defaultCountry, digits: String(known.nationalNumber) };
  return {
    country: defaultCountry,
    digits: value.replace(`+${getCountryCallingCode(defaultCountry)}`, '').replace(/^\+\d*/, ''),
  };
}

/** In some countries nobody can tell a mobile number from a landline. */
const isMobile = (number: PhoneNumber | undefined) =>
  ['MOBILE', 'FIXED_LINE_OR_MOBILE'].includes(number?.getType() ?? '');

/** Whether a text is a mobile number that can exist, in India where it names no country. */
export const isMobileNumber = (text: string) => isMobile(parsePhoneNumberFromString(text, 'IN'));

/** A mobile number with the code of its country. Load it later: it brings the number plans of all countries. */
export default function PhoneField({
  value,
  defaultCountry,
  onChange,
  onValid,
  landlineToo = false,
  onSubmit,
  label = 'Mobile number',
  placeholder = 'Mobile number',
  autoFocus = true,
  error,
}: PhoneFieldProps) {
  const [{ country, digits }, setParts] = useState(() => partsOf(value, defaultCountry));
  const [choosing, setChoosing] = useState(false);

  const tell = (parts: { country: CountryCode; digits: string }) => {
    const typed = parts.digits.replace(/[\s()-]/g, '');
    const number = /^\d*$/.test(typed) ? parsePhoneNumberFromString(typed, parts.country) : undefined;
    const text = number?.number ?? `+${getCountryCallingCode(parts.country)}${typed}`;
    onChange(text, typed);
    const valid = landlineToo ? number?.isValid() : isMobile(number);
    onValid(valid ? text : undefined);
  };
  const change = (parts: { country?: CountryCode; digits?: string }) => {
    const next = { country, digits, ...parts };
    setParts(next);
    tell(next);
  };
  const begin = useEffectEvent(() => tell({ country, digits }));
  useEffect(() => begin(), []);

  return (
    <View style={styles.field}>
      <Pressable
        accessibilityRole={spokenRoles.choice}
        accessibilityLabel={`Country, ${nameOf(country)}`}
        aria-expanded={choosing}
        onPress={() => setChoosing(true)}
        style={[fieldFrame.box, styles.country]}
      >
        <CustomText desc={`+${getCountryCallingCode(country)}`} h5 semibold textColor={colorSchemes.black} />
        <Icon name="chevron-down" size={20} />
      </Pressable>
      <View style={styles.number}>
        <TextField
          label={label}
          labelHidden
          placeholder={placeholder}
          autoFocus={autoFocus}
          autoComplete="tel-national"
          keyboard="phone-pad"
          submitBehavior="submit"
          value={digits}
          error={error}
          onChangeText={(text) => change({ digits: text })}
          onSubmitEditing={onSubmit}
        />
      </View>
      <ChoiceSheet
        visible={choosing}
        title="Country"
        choices={choices}
        chosen={country}
        onChoose={(chosen) => change({ country: chosen })}
        onClose={() => setChoosing(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  country: { minWidth: 84, justifyContent: 'center', gap: 2, paddingHorizontal: 8 },
  number: { flex: 1 },
});
