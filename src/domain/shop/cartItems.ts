import type { PlanPrice } from '../records/shop';

/** What goes into the cart, each kind with the fields that the server wants of it. */
export const planItem = (userId: string, planId: string | undefined, option: PlanPrice, inDollars: boolean) => ({
  userId,
  type: 'plan' as const,
  planId,
  priceName: option.name,
  couponCode: option.couponCode ?? '',
  duration: option.duration,
  currencyType: inDollars ? 'USD' : 'INR',
});

export const nomineeItem = (userId: string, corporateId: string | undefined, nomineeId: string | undefined) => ({
  userId,
  type: 'nominee' as const,
  planId: null,
  priceName: '',
  couponCode: '',
  duration: '',
  featureType: '',
  slot_id: null,
  corporateId,
  nomineeId,
});

export const productItem = (userId: string, productId: string | undefined) => ({
  userId,
  type: 'product' as const,
  productId,
});
