import { useLayoutEffect, useId } from 'react';

/**
 * The `step` of a button that ends something at once, or begins a payment or a recording. Whoever taps twice on what
 * stood there before may be slow, and still doesn't mean it.
 */
export const FINAL = 'final';

export const isFinal = (step: string | undefined) => step?.startsWith(FINAL) === true;

let newest = -Infinity;

/** Milliseconds since a final step has last come into view. */
export const sinceFinalStep = () => Date.now() - newest;

/** The `nativeID` of a control with a `step`. A page may show several final ones. */
export function useStep(step: string | undefined) {
  const id = useId();
  useLayoutEffect(() => {
    if (step === FINAL) newest = Date.now();
  }, [step]);
  return step === FINAL ? FINAL + id : step;
}
