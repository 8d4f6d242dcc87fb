import { pagesOf, type Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** With "navigate-before" its back mark goes back, with anything else it is a cross that leads to the tabs. */
    ChoosePlan: { iconType?: string; planType?: string } | undefined;
    PlanDetail: { iconType?: string; selecetedCategory?: string; blocker?: string } | undefined;
    /** What was chosen on the plan's page; nothing of it for a nominee. */
    CartDetail: {
      selectedMonths: number | string;
      selectedOrderId: string;
      selectedDuration: number | string;
      iconType: string;
      screenName: '' | 'nominee';
    };
    DeviceDetail: { productId?: string; iconType?: string };
    DeviceCart: undefined;
    /** What a coupon made free is not thanked for as a payment. */
    SubscriptionSuccess: { free: boolean } | undefined;
    ProductSuccess: { free: boolean } | undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const shopRoutes: Catalogue = {
  ChoosePlan: page('ChoosePlan'),
  PlanDetail: page('PlanDetail'),
  CartDetail: page('CartDetail'),
  DeviceDetail: page('DeviceDetail'),
  DeviceCart: page('DeviceCart'),
  SubscriptionSuccess: page('SubscriptionSuccess'),
  ProductSuccess: page('ProductSuccess'),
};
