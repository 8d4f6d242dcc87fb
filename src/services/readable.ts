import { withoutNulls } from '@/domain/basics/values';

/** A reply's text as what it says, without its nulls; what is no JSON stays a text. */
export function readable(text: string): unknown {
  try {
    const body: unknown = JSON.parse(text);
    return text.includes('null') ? withoutNulls(body) : body;
  } catch {
    return text;
  }
}
