/** Said to the people of a clinic that checks their payments itself, in place of the plans on sale. */
export const PAYMENT_IN_CHECK =
  'Please wait while your payment is being verified. If you need assistance, please contact your Health Coach or the Pomu Ayurveda clinic you signed up at.';
