import type { PlanPrice } from '../records/shop';

/** The five kinds of things that go to the cart's address, each with the fields that the server wants. */
export const planItem = (userId: string, planId: string | undefined, option: PlanPrice, inDollars: boolean) => ({
  userId,
  type: 'plan' as const,
  planId,
  priceName: option.name,
  couponCode: option.couponCode ?? '',
  duration: option.duration,
  currencyType: inDollars ? 'USD' : 'INR',
});

const nothingChosen = { planId: null, priceName: '', couponCode: '', duration: '' };

export const nomineeItem = (userId: string, corporateId: string | undefined, nomineeId: string | undefined) => ({
  userId,
  type: 'nominee' as const,
  ...nothingChosen,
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

interface SessionChoice {
  /** The coach's role. */
  featureType: string;
  startTime: string;
  endTime: string;
  /** "DD-MM-YYYY" */
  day: string;
  date: string;
  bookieID: string;
}

export const sessionItem = (userId: string, chosen: SessionChoice, inDollars: boolean) => ({
  userId,
  type: 'feature' as const,
  ...nothingChosen,
  ...chosen,
  currencyType: inDollars ? 'USD' : 'INR',
});

interface Collection {
  startTime: string;
  endTime: string;
  /** The weekday's English name. */
  day: string;
  addressId: string;
}

/** Without a collection at home the sample is taken at the office. */
export const labItem = (userId: string, productId: string, home?: Collection) => ({
  userId,
  type: 'lab' as const,
  startTime: home?.startTime ?? null,
  endTime: home?.endTime ?? null,
  day: home?.day ?? null,
  date: home?.endTime ?? null,
  productId,
  collectionLocation: home ? 'HOME' : 'OFFICE',
  addressId: home?.addressId ?? null,
});
