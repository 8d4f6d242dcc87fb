import { useDispatch, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { getStoredState, persistReducer, persistStore, type PersistedState } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { thunk } from 'redux-thunk';
import { checkNavigator } from '@/domain/people/roles';
import { storage } from '@/platform/storage';
import { endLeftPushToken, LEFT_TOKEN } from '@/services/device';
import { sendLog } from '@/services/errorLog';
import { showAlert } from '@/services/notices';
import { getProfile } from '@/services/requests/account';
import { endLeftSession, onSessionExpired } from '@/services/session';
import { countUnsent } from '@/services/threads';
import { signOutAction } from './actions/signOutAction';
import rootReducer from './rootReducer';
import type { AppDispatch, RootState } from './rootReducer';
import { soundState } from './soundState';

export type { AppDispatch, RootState };

/** Whoever a record is of that can't be read isn't signed in here any more; the push service has yet to hear of it. */
const leaveUnread = () => storage.setItem(LEFT_TOKEN, 'true').catch(() => undefined);

/** The kept slices are merged field by field, so that a session of an older app gets the newer fields. */
const restored = persistReducer<RootState>(
  {
    key: 'root',
    keyPrefix: '',
    storage,
    whitelist: ['auth', 'product', 'lifeplanCreated', 'onBoardingReducer', 'begunAssessments'],
    stateReconciler: (stored, original, reduced, config) =>
      autoMergeLevel2(soundState(stored, original) as RootState, original, reduced, config),
    // A full phone loses what is new at the next start; nobody would know why.
    writeFailHandler: (error) => sendLog('session storage Error', { error: error.message }),
    getStoredState: async (config) => {
      const stored = (await getStoredState(config).catch(leaveUnread)) as PersistedState & Partial<RootState>;
      if (stored?.auth?.loggedInStatus !== 'signedIn') {
        void endLeftSession();
        endLeftPushToken().catch(() => console.debug("The earlier person's messages are ended at the next start"));
      }
      return stored;
    },
    // A slow phone is waited for: giving up would write an empty session over the stored one.
    timeout: 0,
  },
  rootReducer,
);

/** All that screens share. */
export const store = createStore(restored, applyMiddleware(thunk));

/** Writes the session to the phone and reads it back at the start. */
export const persistor = persistStore(store);

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

onSessionExpired(async () => {
  const { auth, product } = store.getState();
  if (auth.loggedInStatus !== 'signedIn') return;
  // A coach may only have asked for somebody who has left; the own profile tells.
  if (checkNavigator(product.profileDetails.role)) {
    const own = await getProfile(auth.user.email ?? '');
    if (own.ok || ![401, 403].includes(own.status ?? 0)) return false;
  }
  const unsent = await countUnsent().catch(() => 0);
  const now = store.getState();
  if (now.auth.loggedInStatus !== 'signedIn') return;
  const lost = [
    ...(unsent === 1 ? ['A chat message has not been sent.'] : []),
    ...(unsent > 1 ? [`${unsent} chat messages have not been sent.`] : []),
    ...(Object.keys(now.begunAssessments.answers).length > 0 ? ['Your answers have not been sent.'] : []),
  ];
  void store.dispatch(signOutAction);
  // Whoever closes the app at this word leaves nothing of themselves behind.
  void persistor.flush();
  showAlert('You have been signed out', ['Your session has ended. Please sign in again.', ...lost].join(' '));
});
