import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    AgreementScreen: { read?: boolean } | undefined;
    Terms: undefined;
    PrivacyPolicy: undefined;
    Privacy: undefined;
    TermsOfUse: undefined;
  }
}

export const legalRoutes: Catalogue = {
  AgreementScreen: () => import('./AgreementScreen'),
  Terms: () => import('./LegalDocument').then(({ Terms }) => ({ default: Terms })),
  PrivacyPolicy: () => import('./LegalDocument').then(({ PrivacyPolicy }) => ({ default: PrivacyPolicy })),
  Privacy: () => import('./LegalDocument').then(({ Privacy }) => ({ default: Privacy })),
  TermsOfUse: () => import('./LegalDocument').then(({ TermsOfUse }) => ({ default: TermsOfUse })),
};
