import { SOMETHING_WENT_WRONG } from './failureTexts';
import { showAlert } from './notices';

export { SOMETHING_WENT_WRONG };

/** Says that the phone could not reach the server. */
export function showConnectionAlert() {
  showAlert(
    'Connection failed',
    'Oops! No internet connection.  Please check mobile data/wifi or try again later. ',
    [{ text: 'OK' }],
    { cancelable: false },
  );
}

/** Tells the person why a request failed: the connection, or else the given text. */
export function showFailure({ status }: { status?: number }, otherwise: string = SOMETHING_WENT_WRONG) {
  if (status === undefined) showConnectionAlert();
  else showAlert(otherwise);
}
