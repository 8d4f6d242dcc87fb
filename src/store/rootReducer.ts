/*
 * Joins the slices into one state and decides, before each action reaches them, how much of the
 * old state they still get. `whatStays` runs first, and a slice it leaves out reaches its reducer
 * as undefined and so begins with its initial value. The same action then goes through all slices,
 * which is how a sign-out both empties the store and is written into `auth`.
 */
import { combineReducers } from 'redux';
import type { ThunkDispatch } from 'redux-thunk';
import { RESETALL, SET_LOGIN_DATA } from './actionTypes';
import type { StoreAction } from './fieldReducer';
import { assessmentReducer } from './slices/assessmentReducer';
import { authReducer } from './slices/auth';
import type { AuthState } from './slices/auth';
import { begunAssessmentsReducer } from './slices/begunAssessments';
import { broadcastReducer } from './slices/broadCast';
import { challengeReducer } from './slices/challenges';
import { foodLibraryReducer } from './slices/foodLibrary';
import { healthCampReducer } from './slices/healthCamp';
import { lifeplanCreatedReducer } from './slices/lifeplanCreated';
import { medicineDataReducer } from './slices/medicineData';
import { initialOnBoarding, onBoardingReducer } from './slices/onBoardingReducer';
import { initialProduct, productReducer } from './slices/product';
import { progressReducer } from './slices/progressiveCircle';
import { progressTrackerReducer } from './slices/progressTracker';
import { v_assessmentReducer } from './slices/vAssessment';
import { videoLibraryReducer } from './slices/videoLibrary';

/**
 * These keys are the names in the state and not only here: `whatStays` and `keptAfterSignOut` pick
 * slices by them. Two come from the shorthand, so `state.onBoardingReducer` is data, not a
 * function.
 */
const slices = combineReducers({
  auth: authReducer,
  product: productReducer,
  videoLibrary: videoLibraryReducer,
  progressTracker: progressTrackerReducer,
  progressiveCircle: progressReducer,
  onBoardingReducer,
  assessmentReducer,
  lifeplanCreated: lifeplanCreatedReducer,
  foodLibrary: foodLibraryReducer,
  challenges: challengeReducer,
  vAssessment: v_assessmentReducer,
  healthCamp: healthCampReducer,
  begunAssessments: begunAssessmentsReducer,
  broadCast: broadcastReducer,
  medicineData: medicineDataReducer,
});

export type RootState = ReturnType<typeof slices>;
export type AppDispatch = ThunkDispatch<RootState, undefined, StoreAction>;

/** What belongs to the phone or to the deployment, and so outlives the person who signs out. */
function keptAfterSignOut({ product, onBoardingReducer: { userCountry } }: RootState): Partial<RootState> {
  // Names what stays, not what goes: a new field of `product` is reset at sign-out unless it is
  // copied here. So `userLocationList` survives, while the chosen `userLocation` doesn't.
  return {
    product: {
      ...initialProduct,
      remoteSourceList: product.remoteSourceList,
      sourceConstants: product.sourceConstants,
      healthConnectBanner: product.healthConnectBanner,
      userLocationList: product.userLocationList,
      // The only proof that somebody has paid. It names nobody but by an id.
      unconfirmedPayments: product.unconfirmedPayments,
      healthPlatformOwner: product.healthPlatformOwner,
      progressCoachMark: product.progressCoachMark,
      HealthGoalCoachMark: product.HealthGoalCoachMark,
      HealthDataCoachMark: product.HealthDataCoachMark,
    },
    onBoardingReducer: { ...initialOnBoarding, userCountry },
  };
}

/** What stays of the store before an action is applied; a slice that is missing starts anew. */
function whatStays(state: RootState, { type, value }: StoreAction): Partial<RootState> {
  if (type === SET_LOGIN_DATA && (value as AuthState).loggedInStatus === 'signedOut') return keptAfterSignOut(state);
  // `auth` isn't among the three, so this ends at `loggedInStatus: 'signedOut'` as well.
  if (type === RESETALL) {
    const { foodLibrary, broadCast, challenges } = state;
    return { foodLibrary, broadCast, challenges };
  }
  // The same object, not a copy, so that an action which changes no slice leaves the state
  // identical and wakes no subscriber that compares it.
  return state;
}

export default function rootReducer(state: RootState | undefined, action: StoreAction): RootState {
  // On the very first call there is no state to look into; undefined passes through and each slice
  // starts with its own initial value.
  return slices(state && whatStays(state, action), action);
}
