import { format } from 'date-fns/format';
import { crashReports } from '@/platform/crashReports';
import { appleSignIn, authenticate, googleSignIn, hasPlayServices } from '@/platform/federatedSignIn';
import { queryValue } from '@/services/addresses';
import { captureUserProperties, onUserLogin } from '@/services/analytics';
import { showConnectionAlert, SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { EndpointTable } from '@/services/endpoints';
import { showAlert, showToast } from '@/services/notices';
import type { LifePlan, SignedInUser } from '@/services/records';
import { NETWORK_FAILED, openSession } from '@/services/apiData';
import type { AppDispatch } from '../rootReducer';
import { readCareTeam } from './careTeam';
import { leave } from './leave';
import { messageOf, path, post, postNothing, read, readSoon } from './sending';
import { appleUserName, setLoginInData } from './stored';

/** Makes the person known to the services around the app, and then to the app itself. */
function signIn(dispatch: AppDispatch, user: SignedInUser) {
  const { email, loginType, fcmToken } = user;
  onUserLogin({ Identity: email, Email: email, logintype: loginType, 'MSG-push': fcmToken });
  crashReports.setAttribute('email', email ?? '');
  dispatch(setLoginInData({ loggedInStatus: 'signedIn', user }));
}

/** A sign-in that was cancelled ends without a word; what kept it from happening is told. */
function tellObstacle(error: unknown) {
  if (['NETWORK_ERROR', NETWORK_FAILED].includes(messageOf(error))) showConnectionAlert();
  else if (error instanceof Error && error.name === 'BlockedWindow') showAlert(error.message);
}

/** Lets the server check who the person is. Its refusal is told, since the provider's page has just said yes. */
async function enter(provider: 'google' | 'apple', identityToken: string) {
  try {
    await openSession(provider, identityToken);
  } catch (error) {
    if (messageOf(error) !== NETWORK_FAILED) showAlert(SOMETHING_WENT_WRONG);
    throw error;
  }
}

async function enterWithGoogle(dispatch: AppDispatch, identityToken: string, fcmToken: string) {
  try {
    const { email, name, picture } = await authenticate(identityToken);
    await enter('google', identityToken);
    signIn(dispatch, { email, name, photo: picture, loginType: 'google', fcmToken });
  } catch (error) {
    tellObstacle(error);
  }
}

async function signInWithGoogle(dispatch: AppDispatch) {
  try {
    const fcmToken = await getfirebaseToken();
    await hasPlayServices();
    const { identityToken } = await googleSignIn();
    void enterWithGoogle(dispatch, identityToken, fcmToken);
  } catch (error) {
    tellObstacle(error);
  }
}

/** The e-mail address that an identity token speaks of. */
function emailIn(identityToken: string): string {
  const claims = identityToken.split('.')[1] ?? '';
  const { email } = JSON.parse(atob(claims.replace(/-/g, '+').replace(/_/g, '/'))) as { email?: string };
  if (!email) throw new Error('The identity token names no e-mail address');
  return email;
}

async function signInWithApple(dispatch: AppDispatch) {
  try {
    const { identityToken, fullName } = await appleSignIn();
    const email = emailIn(identityToken);
    await enter('apple', identityToken);
    const fcmToken = await getfirebaseToken();
    const names = [fullName?.givenName, fullName?.familyName].filter(Boolean);
    const name = names.length === 2 ? names.join(' ') : 'Tavo User';
    signIn(dispatch, { email, name, photo: '', loginType: 'apple', fcmToken });
    // Signing in replaces the whole slice, so the name comes after it.
    dispatch(appleUserName(names.join(' ')));
  } catch (error) {
    tellObstacle(error);
  }
}

const ways: Partial<Record<string, (dispatch: AppDispatch) => Promise<void>>> = {
  google: signInWithGoogle,
  apple: signInWithApple,
  logout: leave,
};

/** Signs in with "google" or "apple", or out with "logout". */
export const login = (kind: string) => async (dispatch: AppDispatch) => {
  await ways[kind]?.(dispatch);
};

/** Signs in a person whom the server has accepted by e-mail address. */
export const emailLogin =
  ({ email, accountType }: { email: string; accountType?: string | null }) =>
  async (dispatch: AppDispatch) => {
    const fcmToken = await getfirebaseToken();
    signIn(dispatch, { email, loginType: 'email', photo: '', fcmToken, accountType: accountType ?? '' });
  };

/** The roles that the engagement service knows, each with the specializations that count as it. */
const coachProperties: Record<string, string[]> = {
  'Exercise coach': ['exercise coach', 'yoga expert'],
  Nutritionist: ['nutritionist'],
  'Health coach': ['health coach'],
  'Diabetes Educator': ['diabetes educator'],
  Physiotherapist: ['physiotherapist'],
  'Health Coordinator': ['health coordinator'],
  Doctor: ['doctor'],
};

/** Tells the engagement service who looks after the participant. */
export const setCleverTapProfiles = (plan: LifePlan) => async () => {
  try {
    const team = await readCareTeam(plan.id ?? '');
    const names = new Map(team.map(({ specialization, name }) => [(specialization ?? '').trim().toLowerCase(), name]));
    const coaches = Object.entries(coachProperties).map(([property, specializations]) => [
      property,
      specializations.map((specialization) => names.get(specialization)).find(Boolean) ?? null,
    ]);
    captureUserProperties({
      ...Object.fromEntries(coaches),
      'Created At': plan.createdAt ? format(new Date(plan.createdAt), 'dd-MM-yyyy') : '',
      'Subscription Purchase': plan.subscriptionPurcahse,
    });
  } catch {
    // The engagement service then keeps what it knew.
  }
};

const emailQuery = (email: string) => `email=${queryValue(email)}`;

export const generateOTPforRegister = ({ email }: { email: string }) =>
  readSoon(EndpointTable.GENERATEOTPREGISTER2 + emailQuery(email));

export const sendCredentials = ({ userId, nomineeId }: { userId: string; nomineeId: string }) =>
  readSoon(EndpointTable.SENDCREDENTIALS + path(userId, nomineeId));

export const restoreAccount = (email: string) => read(EndpointTable.RESTOREACCOUNT + emailQuery(email));

export const skiprestoreAccount = (email: string) =>
  postNothing(`${EndpointTable.SKIPRESTOREACCOUNT}${emailQuery(email)}&deleted_by=${queryValue(email)}`);

/** Puts the account on hold with "suspend"; any other mode deletes it. */
export const suspendORDeleteAccount = (email: string, mode: string) =>
  postNothing(
    mode === 'suspend'
      ? `${EndpointTable.SUSPENDACCOUNT}${emailQuery(email)}&suspended_by=${queryValue(email)}`
      : `${EndpointTable.DELETEACCOUNT}${emailQuery(email)}&deleted_by=${queryValue(email)}`,
  );

/** Exchanges the payload of a sign-in link for its account; resolves with nothing when no reply comes. */
export async function decryptPayloadToLogin(record: { payload: string }): Promise<Response | undefined> {
  const outcome = await post(EndpointTable.VALIDATE_DYNAMIC_LINK_PAYLOAD, record);
  if (outcome.status !== undefined) return outcome;
  showToast('Oops! Something went wrong. Please try again later.');
  return undefined;
}
