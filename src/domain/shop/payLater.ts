const LOST =
  'The payment didn’t go through, this could be due to poor network connectivity or an unexpected issue. Please try again';
const NOT_ELIGIBLE = 'Payment couldn’t be completed due to no eligibility. Please try again';
const FAILED = 'Transaction Failed';

const errors: [word: string, notice: string][] = [
  ['USER_CANCELED', 'Last transaction was cancelled'],
  ['TXN_AMOUNT_EXCEEDS_APPLICABLE_CREDIT_LIMIT', 'Transaction failed as you have exceeded the spending limit'],
  ['USER_UNAUTHORIZED', FAILED],
  ['ACTIVE_TRANSACTION_LIMIT_REACHED', NOT_ELIGIBLE],
  ['NOT_ELIGIBLE', NOT_ELIGIBLE],
];

/** The address's own parameters that say how a payment went, not those of an address within it. */
function statesIn(address: string): string[] {
  const [, query = ''] = /\?([^#]*)/.exec(address) ?? [];
  return query
    .split('&')
    .map((parameter) => /^(?:payment_)?status=(.*)$/.exec(parameter)?.[1])
    .filter((value) => value !== undefined);
}

/** How a payment in instalments ended, told by the address of the provider's page; nothing while it goes on. */
export function payLaterOutcome(address: string): { paid: true } | { paid: false; notice: string } | undefined {
  const failed = (notice: string) => ({ paid: false, notice }) as const;
  const says = (...words: string[]) => words.every((word) => address.includes(word));
  const error = says('error_code') && errors.find(([word]) => says(word));
  if (error) return failed(error[1]);
  const states = statesIn(address);
  if (states.length > 0) {
    if (states.some((state) => state.includes('FAILED'))) return failed(FAILED);
    if (states.some((state) => state.includes('failure'))) return failed(LOST);
    return states.some((state) => state.includes('SUCCESS')) ? { paid: true } : undefined;
  }
  if (says('payment_status', 'FAILED')) return failed(FAILED);
  if (says('status', 'SUCCESS')) return { paid: true };
  return says('status', 'failure') ? failed(LOST) : undefined;
}
