import * as StoreReview from 'expo-store-review';

/** Asks for a rating in the app's store. False when the phone can't ask. */
export async function askForReview(): Promise<boolean> {
  if (!(await StoreReview.hasAction())) return false;
  await StoreReview.requestReview();
  return true;
}
