import type { AddToCartRequest, OrderAddress } from './plans';

/** A time in which somebody can come for a sample. */
export interface LabSlot {
  startTime: string;
  endTime: string;
  available: boolean;
}

/** A lab test with the place, and at home the time, of its collection. */
export interface LabCartItem extends AddToCartRequest {
  type: 'lab';
  startTime: string | null;
  endTime: string | null;
  /** English weekday name. */
  day: string | null;
  date: string | null;
  productId: string;
  collectionLocation: 'HOME' | 'OFFICE';
  addressId: string | null;
}

export interface CollectionAddress extends OrderAddress {
  _class: string;
}

export interface LabMove {
  startTime: string;
  endTime: string;
  userId: string;
  orderId: string;
}

/** A booked lab test. Any field may be missing. */
export interface LabBooking {
  orderId?: string;
  customerName?: string | null;
  customerEmail?: string | null;
  customerPhone?: string | null;
  /** Empty when there is none. */
  customerAlternatePhone?: string | null;
  age?: number | string | null;
  gender?: string | null;
  company?: string | null;
  userAddress?: { address?: string } | null;
  /** Missing where the sample is taken in the office. */
  startTime?: string | null;
  endTime?: string | null;
  collectionLocation?: string;
  /** 0 and 5 are over. */
  status?: number;
}

/** What the form before a lab test sends. */
export interface PersonalDetails {
  firstName: string;
  lastName: string;
  mobile: string;
  alternateMobile: string;
  /** Empty leaves it as it was. */
  company: string;
}
