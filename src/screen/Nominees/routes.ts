import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    Nomination: undefined;
    AddNewNominee: {
      type: 'Add' | 'Update';
      nomineeName: string;
      nomineeEmail: string;
      nomineeMobile: string;
      nomineeRelationShip: string;
      nomineeRelationShipType: string;
      /** The nominee's own id, when one is changed. */
      corporateId: string;
    };
  }
}

export const nomineeRoutes: Catalogue = {
  Nomination: () => import('./AllNominees'),
  AddNewNominee: () => import('./AddNewNominee'),
};
