import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { crashReports } from '@/platform/crashReports';
import { appleSignIn, authenticate, googleSignIn, hasPlayServices } from '@/platform/federatedSignIn';
import { profileInToken } from '@/platform/federatedSignIn/claims';
import { captureUserProperties, onUserLogin } from '@/services/analytics';
import { showConnectionAlert, showFailure } from '@/services/connectionAlert';
import { getfirebaseToken } from '@/services/device';
import { showAlert } from '@/services/notices';
import type { LifePlan, SignedInUser } from '@/services/records';
import { openSession } from '@/services/requests/account';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import type { AppDispatch } from '../rootReducer';
import { signOutAction } from './signOutAction';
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
  if (!(error instanceof Error)) return;
  if (error.message === 'NETWORK_ERROR') showConnectionAlert();
  else if (error.name === 'BlockedWindow') showAlert(error.message);
}

/** Lets the server check who the person is. Its refusal is told, since the provider's page has just said yes. */
async function isAccepted(provider: 'google' | 'apple', identityToken: string): Promise<boolean> {
  const answer = await openSession(provider, identityToken);
  if (!answer.ok) showFailure(answer);
  return answer.ok;
}

async function enterWithGoogle(dispatch: AppDispatch, identityToken: string, fcmToken: string) {
  try {
    const { email, name, picture } = await authenticate(identityToken);
    if (!(await isAccepted('google', identityToken))) return;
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

async function signInWithApple(dispatch: AppDispatch) {
  try {
    const { identityToken, fullName } = await appleSignIn();
    const { email } = profileInToken(identityToken);
    if (!email || !(await isAccepted('apple', identityToken))) return;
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
  logout: signOutAction,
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
  const team = await getHealthCoachDetails(plan.id ?? '');
  // The engagement service then keeps what it knew.
  if (!team.ok) return;
  const names = new Map(team.body.map(({ specialization, name }) => [specialization?.trim().toLowerCase(), name]));
  const coaches = Object.entries(coachProperties).map(([property, specializations]) => [
    property,
    specializations.map((specialization) => names.get(specialization)).find(Boolean) ?? null,
  ]);
  const created = new Date(plan.createdAt ?? '');
  captureUserProperties({
    ...Object.fromEntries(coaches),
    'Created At': isValid(created) ? format(created, 'dd-MM-yyyy') : '',
    'Subscription Purchase': plan.subscriptionPurcahse,
  });
};
