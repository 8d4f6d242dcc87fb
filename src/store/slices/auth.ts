import type { SignedInUser } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** Who is signed in. Signing in and out replace the whole slice, so all but the first two may be missing. */
export interface AuthState {
  loggedInStatus: 'signedIn' | 'signedOut';
  user: SignedInUser;
  /** Whether the server knows a person who came through Google or Apple. */
  Registered?: boolean;
  appleUserName?: string;
  GoogleFit?: object;
  selAwareness?: boolean;
  messageClicked?: boolean;
}

const initial: AuthState = {
  loggedInStatus: 'signedOut',
  user: {},
  Registered: false,
  appleUserName: '',
  GoogleFit: {},
  selAwareness: false,
};

export const authReducer = fieldReducer(initial, {
  SET_LOGIN_DATA: (_state, { value }) => value as AuthState,
  ADD_EMAIL: (state, { value }) => ({ ...state, user: { ...state.user, email: value as string } }),
  REGISTER: (state) => ({ ...state, Registered: true }),
  SELFAWARENESS: 'selAwareness',
  GOOGLE_FIT: 'GoogleFit',
  APPLE_USERNAME: 'appleUserName',
});
