/**
 * Turns a glucose value in mg/dL into a line to show and, outside the range, advice on what to do.
 * The checks run upwards, so each limit belongs to the lower group: 80 is still very low, 180
 * still within range.
 */
interface GlucoseAdvice {
  line: string;
  more?: string;
}

const LOW =
  'If your sugar is lower than 80 mg/dL, please confirm with a glucometer. Have one of the following immediately - 3 glucose tablets or 120ml fruit juice or 1 tbsp. of sugar/Glucon-D. Please recheck after 15 minutes with your glucometer to ensure your sugar is above 80 mg/dL. Please contact your nearest hospital/emergency services if you continue to face discomfort.';
const HIGH =
  'If your sugar is higher than 180 mg/dL, please check it with a glucometer. Try having 2 glasses of water, a 15-minute walk, or check if you have missed your medications. Check again in 15 minutes.';

/** What a glucose value in mg/dL means for the person; nothing without a value. */
export function handleGlucoseText(value: number): GlucoseAdvice | undefined {
  // Written as a negation so that NaN is turned away together with 0 and negative values.
  if (!(value > 0)) return undefined;
  if (value <= 80) return { line: 'Looks like your glucose level is very low!', more: LOW };
  if (value <= 180) return { line: 'Looks like your glucose level is within range!' };
  if (value <= 300) return { line: 'Looks like your glucose level is high!', more: HIGH };
  return { line: 'Looks like your glucose level is very high!', more: HIGH };
}
