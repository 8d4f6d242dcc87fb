import type { Catalogue } from '@/routes';
import type { AcceptedAccount } from '@/services/requests/account';

declare module '@/routes' {
  interface Routes {
    Auth: undefined;
    /** "dashboard" brings the person back there once the city is known. */
    searchlocation: { screenName?: string } | undefined;
    AutoLogin: undefined;
    Register: undefined;
    ValidateUser: { email: string; corporate: boolean };
    ForgotPassword: undefined;
    NewPassword: { email: string };
    /** "notregistered" leads on to registration, any other status to sign-in; an account that is open leads into the app. */
    Status: {
      data: string;
      buttonText: string;
      status: string;
      account?: AcceptedAccount;
      offersNewPassword?: boolean;
    };
  }
}

export const signInRoutes: Catalogue = {
  Auth: () => import('./SignInPage'),
  searchlocation: () => import('./SearchLocation'),
  AutoLogin: () => import('./AutoLogin'),
  Register: () => import('./Register'),
  ValidateUser: () => import('./FinishRegistration'),
  ForgotPassword: () => import('./ForgotPassword'),
  NewPassword: () => import('./NewPassword'),
  Status: () => import('./SignInOutcome'),
};
