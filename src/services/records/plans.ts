/** A plan as the plan service describes it. */
export interface PlanRecord {
  id?: string;
  imageUrl?: string;
  [detail: string]: unknown;
}

/** What the nominee form sends. */
export interface NomineeForm {
  officialEmailId: string;
  relationship: string;
  nomineeName: string;
  nomineeEmailId: string;
  nomineeMobile: string;
}

export interface Nominee {
  id?: string;
  nomineeName?: string;
  nomineeEmailId?: string;
  nomineeMobile?: string | number;
  relationship?: string;
  isPayment?: boolean;
  isOnboarding?: boolean;
}

export interface NomineeList {
  list?: Nominee[];
  paidByCompany?: boolean;
  nomineeLimit?: number;
  corporateId?: string;
}

/** One item for the cart; which other fields it has depends on `type`. */
export interface AddToCartRequest {
  userId: string;
  type: 'plan' | 'feature' | 'lab' | 'nominee' | 'product';
  [detail: string]: unknown;
}

export interface OrderAddress {
  userId: string;
  /** The address lines as one text. */
  address: string;
  pincode: string;
  phoneNo: string;
  alternatePhoneNo: string;
  billingAddress: boolean;
}
