/*
 * Checks how a payment page's address is judged: failed with a notice, paid, or still going on.
 */
import { payLaterOutcome } from './payLater';

const at = (rest: string) => `https://pay.example/${rest}`;

// An error word beats a SUCCESS beside it, and FAILED beats SUCCESS among the states. The last
// address has no query, so its bare words decide.
test.each([
  ['error_code=USER_CANCELED&status=SUCCESS', 'Last transaction was cancelled'],
  ['?error_code=TXN_AMOUNT_EXCEEDS_APPLICABLE_CREDIT_LIMIT', 'Transaction failed as you have exceeded'],
  ['?error_code=USER_UNAUTHORIZED', 'Transaction Failed'],
  ['?error_code=ACTIVE_TRANSACTION_LIMIT_REACHED', 'Payment couldn’t be completed'],
  ['?payment_status=FAILED', 'Transaction Failed'],
  ['?status=failure&return=https://shop.example/SUCCESS', 'The payment didn’t go through'],
  ['?status=SUCCESS&payment_status=FAILED', 'Transaction Failed'],
  ['status/failure', 'The payment didn’t go through'],
])('%s: %s', (rest, notice) =>
  expect(payLaterOutcome(at(rest))).toEqual({ paid: false, notice: expect.stringContaining(notice) as string }),
);

test.each(['?status=SUCCESS', '?a=1&status=SUCCESS#end', 'status/SUCCESS'])('%s is paid', (rest) =>
  expect(payLaterOutcome(at(rest))).toEqual({ paid: true }),
);

// A pending state settles the matter before the search for bare words, which would find "status"
// and "SUCCESS" here.
test.each(['', '?status=pending&next=SUCCESS', '?step=2'])('"%s" goes on', (rest) =>
  expect(payLaterOutcome(at(rest))).toBeUndefined(),
);
