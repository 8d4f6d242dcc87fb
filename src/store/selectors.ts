import { isRuvexUser } from '@/domain/people/partners';
import { goalsOf } from '@/domain/day/planGoals';
import { checkNavigator } from '@/domain/people/roles';
import { settings } from '@/platform/settings';
import type { LifePlanRequests } from '@/services/records';
import { store } from '.';
import type { RootState } from '.';

export const signedInEmail = (state: RootState) => state.auth.user.email ?? '';

/** The indigo edition of one partner. */
export const isIndigoEdition = (state: RootState) => isRuvexUser(state.product);

export const isCoach = (state: RootState) => checkNavigator(state.product.profileDetails.role);

/** As whom the signed-in person changes a session. */
export const sessionSide = (state: RootState) => ({
  reader: state.product.profileDetails.id ?? '',
  asCoach: isCoach(state),
});

/** Whose data the screens show: a coach sees the participant that was opened, everyone else the own. */
export const shownProfile = (state: RootState) =>
  isCoach(state) ? state.product.patientProfileDetails : state.product.profileDetails;

export const shownLifePlan = (state: RootState) =>
  isCoach(state) ? state.product.patientProductData : state.product.productData;

/** Whose records to ask for; nothing while that isn't known. */
export function shownEmail(state: RootState): string | undefined {
  if (state.product.profileDetails.id === undefined) return undefined;
  return (isCoach(state) ? state.product.patientProfileDetails.email : signedInEmail(state)) || undefined;
}

/** Whether a sample stands in for the person's own life plan, which is still to be made. */
export function isOnDefaultPlan({ product }: RootState): boolean {
  const email = product.productData.email?.toLowerCase();
  return Boolean(email) && settings.defaultPlanAccounts.some((account) => account.toLowerCase() === email);
}

interface RegionUnitCheck {
  isValidUSUser: boolean;
  object: Record<string, unknown>;
}

/** The region that the person's partner belongs to, if it has one; its people see pounds, inches and dollars. */
export function regionUnits({ product }: RootState): RegionUnitCheck {
  const code = product.profileDetails.partnerShortCode;
  const region = code && product.remoteSourceList.find((source) => source.partnerShortCode === code)?.regionConfig;
  return region ? { isValidUSUser: true, object: region } : { isValidUSUser: false, object: {} };
}

/** The same for code outside of screens, which don't follow the store. */
export const checkUSUserAndGetUnits = () => regionUnits(store.getState());

/** Whether the phone's time zone lies in the United States. */
export const isUSUser = (_?: unknown) => store.getState().onBoardingReducer.userCountry.toUpperCase() === 'US';

/**
 * The goals of a life plan, with the target weight in the units of the person who is signed in. A screen that
 * shows the weight tells the units: it draws anew when they change, and not when a function reads them.
 */
export const loadGoals = (
  plan: LifePlanRequests | null | undefined,
  usesPounds = checkUSUserAndGetUnits().isValidUSUser,
) => goalsOf(plan, usesPounds);
