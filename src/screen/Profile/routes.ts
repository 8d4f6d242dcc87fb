import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    Profile: undefined;
    ProfileViews: undefined;
    PersonalInfo: undefined;
    CareTakerDetails: undefined;
    AccountManageMent: undefined;
    changePassword: undefined;
    ManageAccount: undefined;
    /** "suspend" puts the account on hold, anything else deletes it. */
    AccountDelete: { actionType: string };
    HelpAndSupport: object | undefined;
    Referal: undefined;
    ReferralFAQ: undefined;
    AppFaq: undefined;
  }
}

export const profileRoutes: Catalogue = {
  Profile: () => import('./ProfileView'),
  PersonalInfo: () => import('./PersonalInfo'),
  CareTakerDetails: () => import('./CareTakerDetails'),
  AccountManageMent: () => import('./AccountSettings'),
  changePassword: () => import('./ChangePassword'),
  ManageAccount: () => import('./WaysToLeave'),
  AccountDelete: () => import('./LeaveAccount'),
  HelpAndSupport: () => import('./HelpAndSupport'),
  Referal: () => import('./InviteOthers'),
  ReferralFAQ: () => import('./ReferralFAQ'),
  AppFaq: () => import('./AppFaq'),
};
