import { queryValue, path } from '../addresses';
import { anything, ask, isAnswerLost, recordOf, SOON } from '../ask';
import type { Answer, Question, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { profile } from '../keptRecords';
import type { DeviceTokenRecord } from '../records';
import { settings } from '@/platform/settings';

const emailQuery = (email: string) => `email=${queryValue(email)}`;

/**
 * The profile of an address, also where it doesn't name that itself. A record that names nobody at all
 * takes the place of no profile that is there.
 */
export const getProfile = (email: string, timeout?: number) =>
  ask(
    EndpointTable.GETPROFILE + path(email),
    (body) => {
      const record = profile(body);
      return record && (record.id || record.email || record.firstName) ? { email, ...record } : undefined;
    },
    { timeout },
  );

/** Opens a session for a person whom Google or Apple vouches for. The server checks the token. */
export const openSession = (provider: 'google' | 'apple', identityToken: string) =>
  ask(`${settings.apiBaseUrl}/session`, anything, {
    method: 'POST',
    body: { provider, identityToken },
    opensSession: true,
  });

interface NewAccount {
  /** A random number. */
  id: number;
  email: string;
  type: string;
  /** The push service's token of this phone. */
  deviceToken: string;
}

/** Makes a person known who came through Google or Apple. */
export const registerMasterRecord = (account: NewAccount & { deviceType: string }) =>
  ask(EndpointTable.MASTERRECORDV2, anything, { method: 'POST', body: account });

/** Creates an account with a password and the code from the e-mail. */
export const register = (account: NewAccount & { password: string; otp: string }) =>
  ask(EndpointTable.REGISTERV2, anything, { method: 'POST', body: account, opensSession: true });

/** Has a code sent to the e-mail address of a new account. */
export const generateOTPforRegister = ({ email }: { email: string }) =>
  ask(EndpointTable.GENERATEOTPREGISTER2 + emailQuery(email), anything, { timeout: SOON });

/** Has a code sent to the e-mail address of an account whose password is forgotten. */
export const requestResetCode = (email: string) => ask(EndpointTable.GENERATEOTP + emailQuery(email), anything);

/** Whom a reply names that has opened a session. */
export interface AcceptedAccount {
  email: string;
  /** "restore" for an account on hold. */
  accountType?: string | null;
}

type NamedAccount = { data?: Partial<AcceptedAccount> | null };

/** The account of a reply that may have opened a session, or just says that all went well. */
const openedAccount: Shape<AcceptedAccount | null> = (body) => {
  if (anything(body) === undefined) return undefined;
  const { email, accountType } = recordOf<NamedAccount>()(body)?.data ?? {};
  return email ? { email, accountType } : null;
};

/** Sets a new password with the code from the e-mail. */
export const resetPassword = (change: { email: string; password: string; otp: number | null }) =>
  ask(EndpointTable.VALIDATEOTP, openedAccount, { method: 'POST', body: change, opensSession: true });

interface PhoneRecord {
  mobileNumber: string;
  deviceType: string;
  deviceToken: string;
}

/** Has a code sent to a mobile number. */
export const requestMobileCode = (phone: PhoneRecord) =>
  ask(EndpointTable.GENERATEOTPMobile, anything, { method: 'POST', body: phone });

/** Signs in with the code that a mobile number was sent; the answer names the account. */
export const signInWithMobileCode = (phone: PhoneRecord & { otp: string }) =>
  ask(EndpointTable.VALIDATEOTPMobile, recordOf<NamedAccount>(), {
    method: 'POST',
    body: phone,
    opensSession: true,
  });

/** Exchanges the payload of a sign-in link for its account. */
export const decryptPayloadToLogin = (record: { payload: string }) =>
  ask(EndpointTable.VALIDATE_DYNAMIC_LINK_PAYLOAD, recordOf<Partial<AcceptedAccount>>(), {
    method: 'POST',
    body: record,
    opensSession: true,
  });

/** Keeps that a person has accepted the maker's policies. */
export const giveConsent = (consent: { id: number; email: string | undefined; is_accepted: true }) =>
  ask(EndpointTable.CONSENT, anything, { method: 'POST', body: consent });

/** Tells the server how to reach this phone. */
export const updateToken = (record: DeviceTokenRecord) =>
  ask(EndpointTable.UPDATETOKENV2, anything, { method: 'POST', body: record, acceptsJson: true });

// Of an account on hold, and of its end, nothing but a 200 means that it is done.

export const restoreAccount = (email: string) =>
  ask(EndpointTable.RESTOREACCOUNT + emailQuery(email), anything, { success: [200] });

export const skiprestoreAccount = (email: string) =>
  ask(`${EndpointTable.SKIPRESTOREACCOUNT}${emailQuery(email)}&deleted_by=${queryValue(email)}`, anything, {
    method: 'POST',
    success: [200],
  });

const endAccount = (email: string, mode: string, again: Question = {}) =>
  ask(
    mode === 'suspend'
      ? `${EndpointTable.SUSPENDACCOUNT}${emailQuery(email)}&suspended_by=${queryValue(email)}`
      : `${EndpointTable.DELETEACCOUNT}${emailQuery(email)}&deleted_by=${queryValue(email)}`,
    anything,
    { method: 'POST', success: [200], ...again },
  );

const SIGNED_OUT = 401;

/**
 * Puts the account on hold with "suspend"; any other mode deletes it. Where the answer got lost it asks
 * again: an account that has ended by then has no session any more.
 */
export async function suspendORDeleteAccount(email: string, mode: string): Promise<Answer<unknown>> {
  const first = await endAccount(email, mode);
  if (!isAnswerLost(first)) return first;
  const second = await endAccount(email, mode, { keepsSession: true, timeout: SOON });
  if (second.status === SIGNED_OUT) return { ok: true, status: 200, body: null };
  // Whatever became of the second question, the first may have been carried out.
  return second.status === undefined ? first : second;
}
