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
  AccountManageMent: () => import('./AccountManageMent'),
  changePassword: () => import('./ChangePassword'),
  ManageAccount: () => import('./ManageAccount'),
  AccountDelete: () => import('./AccountDelete'),
  HelpAndSupport: () => import('./HelpAndSupport'),
  Referal: () => import('./Referal'),
  ReferralFAQ: () => import('./ReferralFAQ'),
  AppFaq: () => import('./AppFaq'),
};
