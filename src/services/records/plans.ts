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
  /** 1 once it is paid for. */
  isPayment?: number;
  /** 1 once the nominee has begun. */
  isOnboarding?: number;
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
