import type { AcceptedAccount } from '@/services/requests/account';
import { emailLogin, getProfileDetails } from '@/store/actions';
import type { AppDispatch } from '@/store/rootReducer';
import { clearAppData } from './clearAppData';

/** Takes the person into the app whom the server has accepted by a code or a link. */
export const enter =
  ({ email, accountType }: AcceptedAccount) =>
  async (dispatch: AppDispatch) => {
    const address = email.toLowerCase();
    await dispatch(emailLogin({ email: address, accountType }));
    void dispatch(getProfileDetails(address));
    await clearAppData();
  };
