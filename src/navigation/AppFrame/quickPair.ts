/** A finger that comes down. */
export interface Press {
  milliseconds: number;
  x: number;
  y: number;
  /** What is under the finger. */
  control: unknown;
  /** Steps that share a control tell by an id which of them it serves. */
  step: string | undefined;
}

/** Old hands and slow phones tap twice within this time. */
const PAIR = 400;

/** Controls are at least twice as wide: so close by nobody means the neighbour. */
const SAME_PLACE = 24;

/**
 * Whether a press is the second of a quick pair and would hit what has come to stand under the finger
 * since the first. The same control may be pressed as quickly as one likes, and another place always answers.
 */
export const hitsNewcomer = (press: Press, before: Press | undefined): boolean =>
  before !== undefined &&
  (press.control !== before.control || press.step !== before.step) &&
  press.milliseconds - before.milliseconds < PAIR &&
  Math.hypot(press.x - before.x, press.y - before.y) < SAME_PLACE;
