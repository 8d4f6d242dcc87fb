/** A number with its country's code: bare digits are Indian, what has a code keeps it. */
export function withIndiasCode(number: string | number | null | undefined): string {
  const text = String(number ?? '').trim();
  return /^\d+$/.test(text) ? `+91${text}` : text;
}
