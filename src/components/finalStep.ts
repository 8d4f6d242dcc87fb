/** The `step` of a button that ends something at once, or begins a payment. Whoever taps twice on the page before may be slow, and still doesn't mean it. */
export const FINAL = 'final';
