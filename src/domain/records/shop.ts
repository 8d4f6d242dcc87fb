interface Feature {
  name?: string;
}

/** One way to buy a plan: a length with its price. */
export interface PlanPrice {
  name?: string;
  /** 0 for a plan without an end. */
  noOfMonths?: number;
  duration?: string | number;
  couponCode?: string | null;
  couponType?: string | null;
  buttonName?: string;
  /** Rupees before and after the discount. */
  mrp?: number;
  finalPrice?: number | null;
  sourcePrice?: number | null;
  usdMrp?: number;
  usdFinalPrice?: number | null;
  bnplvalid?: boolean;
  /** One of three instalments; spelt as the server sends it. */
  simplMothlyEmi?: number | string;
  selectActive?: boolean;
  featureList?: Feature[] | null;
}

/** A plan as the catalogue, its page, the cart and the orders describe it. */
export interface SubscriptionPlan {
  id?: string;
  name?: string;
  imageUrl?: string;
  titleHeading?: string | null;
  description?: string | null;
  tnc?: string | null;
  tncArray?: string[] | null;
  hidePrice?: boolean;
  /** A glucose sensor comes with it, so it needs a city to deliver to. */
  cgmplan?: boolean;
  deliverCityList?: string[] | null;
  /** Spelt as the server sends it. */
  trailAvailable?: boolean;
  priceHeaderInformation?: string | null;
  price?: PlanPrice[] | null;
}

/** A device that the shop sells. */
export interface DeviceProduct {
  id?: string;
  title?: string;
  description?: string;
  images?: string[] | null;
  details?: string[] | null;
  tncArray?: string[] | null;
  originalPrice?: number;
  price?: number;
}

export interface DeliveryAddress {
  id?: string;
  address?: string;
  phoneNo?: string;
  alternatePhoneNo?: string;
  pincode?: string;
}

export interface CartOrder {
  id: string;
  planId?: string;
  selectedPrice?: { noOfMonths?: number; duration?: string | number } | null;
  currencyType?: string;
  price?: number;
  discount?: number | string | null;
  couponCode?: string | null;
  couponType?: string | null;
  tax?: Record<string, { percentage?: number; amount?: number }> | null;
  deliverCharge?: number | null;
  totalPrice?: number;
  simplMothlyEmi?: number | string;
  /** It stays in the cart until its buyer has seen what was bought. */
  paid?: boolean;
}

/** What lies in a person's cart, with every amount as the server reckons it. */
export interface CartRecord {
  order: CartOrder;
  subscriptionPlanResult?: SubscriptionPlan | null;
  tnc?: string[] | null;
  bnplvalid?: boolean;
  /** The code of a discount that one has had, and that can't be used for this. */
  lostCoupon?: string | null;
  product?: DeviceProduct | null;
  address?: DeliveryAddress | null;
  discountDescription?: string | null;
  buttonName?: string;
}

export interface Subscription {
  status?: string;
  cancelled?: boolean;
  endDate?: string;
  invoiceUrl?: string | null;
  orderId?: string;
}

/** A plan that somebody has bought, or tried to. */
export interface PlanOrder {
  subscriptionPlanResult?: SubscriptionPlan | null;
  /** Empty while the order isn't paid. */
  subscription?: Subscription[] | null;
  hide_expire_info?: boolean;
  invoiceAllowed?: boolean;
  cancelAllowed?: boolean;
}

export interface PlanOrderHistory {
  orderList?: PlanOrder[] | null;
  /** Stands above the list. */
  dashboardSubscriptionResponse?: { displayMessage?: string | null } | null;
}

export interface DeviceOrder {
  products?: DeviceProduct | null;
  order?: { createdAt?: string; invoiceUrl?: string | null; trackUrl?: string | null } | null;
}

/** What the payment provider wants to be paid, in paise or cents. */
export interface GatewayOrder {
  id: string;
  currency: string;
  amount: number;
}

/** The provider's proof of a payment. */
export interface PaymentProof {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

export interface ConfirmOrderRequest {
  orderId: string;
  userId: string;
  planId?: string;
  duration?: string | number;
  productId?: string;
  paymentGatewayResponse: PaymentProof;
}

export interface FailedOrderRequest {
  code: string | number;
  description: string;
}

/** What the cart's pages sell: each has a checkout of its own. */
export type CartKind = 'plan' | 'nominee' | 'product';

/** A payment whose confirmation the server hasn't answered yet, with what is counted once it has. */
export interface UnconfirmedPayment {
  kind: CartKind;
  request: ConfirmOrderRequest;
  price: number;
  currency: string;
  /** The plan's id, as the events name it. */
  orderid: string;
}
