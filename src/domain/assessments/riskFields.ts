/*
 * Describes what the questionnaire's pages hold and fills in the personal part beforehand. The
 * sources go from weakest to strongest: the name of the sign-in, then the profile, then the Apple
 * name, each written over the one before.
 */
import { format } from 'date-fns/format';
import { dayIn, usualBirthDate } from '../questionnaire/aboutYou';
import type { GlucoseTest } from './glucoseTest';
import type { Height, Waist, Weight } from './measures';

/** What stands in the fields of the questionnaire's pages. */
export interface RiskFields extends GlucoseTest {
  firstName: string;
  lastName: string;
  mobile: string;
  born: Date;
  gender: string;
  weight: Weight;
  height: Height;
  waist: Waist;
  /** The ids of the chosen medicines. */
  medicines: readonly string[];
}

interface KnownOfPerson {
  /** Of the sign-in. */
  name?: string | null;
  appleUserName?: string | null;
  profile: {
    firstName?: string | null;
    lastName?: string | null;
    dob?: string | null;
    mobile?: string | number | null;
    fitness?: { heightInCentimetersScale?: number | null; weightInKilogramScale?: number | null } | null;
  };
}

/** What is known before anybody types. */
export function knownFields({ name, appleUserName, profile }: KnownOfPerson, today = new Date()) {
  // Splitting an empty text gives one empty word; the filter drops it so that the defaults apply.
  const words = (text: string | null | undefined) => (text ?? '').split(/\s+/).filter(Boolean);
  const [first = '', last = ''] = words(name);
  const fields = { firstName: first, lastName: last, mobile: '', born: dayIn(usualBirthDate(today)) };
  // Without a first name, the profile's last name, mobile and birth date are left out too.
  if (profile.firstName) {
    fields.firstName = profile.firstName;
    fields.lastName = profile.lastName ?? '';
    fields.mobile = String(profile.mobile ?? '')
      .replace('+91', '')
      .replace('+1', '');
    if (profile.dob) fields.born = dayIn(profile.dob);
  }
  const [given, family] = words(appleUserName);
  // A missing family name assigns nothing, so 'Lata' alone keeps the profile's last name 'Rao'.
  if (given) Object.assign(fields, { firstName: given }, family && { lastName: family });
  return fields;
}

/** "05-07-1980" */
export const dateText = (date: Date) => format(date, 'dd-MM-yyyy');
