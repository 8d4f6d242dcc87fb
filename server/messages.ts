import { randomInt } from 'node:crypto';

interface Message {
  to: string;
  text: string;
  code?: string;
  at: string;
}

interface Code {
  code: string;
  expires: number;
  tries: number;
  taken: boolean;
}

const LASTS = 10 * 60 * 1000;
const TRIES = 5;

/** Stands in for text messages and e-mails: they are printed and kept for tests. */
export class Messages {
  sent: Message[] = [];
  private codes = new Map<string, Code>();

  constructor(private readonly print: (line: string) => void) {}

  clear() {
    this.sent = [];
    this.codes.clear();
  }

  send(to: string, text: string, code?: string) {
    this.sent.push({ to, text, ...(code && { code }), at: new Date().toISOString() });
    this.print(`Message to ${to}: ${text}`);
  }

  /** Sends a new code for a purpose; the one before is worth nothing any more. */
  sendCode(purpose: string, to: string) {
    const code = String(randomInt(100_000, 1_000_000));
    this.codes.set(`${purpose} ${to.toLowerCase()}`, { code, expires: Date.now() + LASTS, tries: 0, taken: false });
    this.send(to, `Your code is ${code}.`, code);
  }

  /**
   * Whether this is the code that was sent. It counts once, and only a few times may be guessed. It counts again
   * for a request that is known to be repeated, as when its answer got lost.
   */
  takeCode(purpose: string, to: string, typed: unknown, isRepeated = false): boolean {
    const key = `${purpose} ${to.toLowerCase()}`;
    const known = this.codes.get(key);
    if (!known || Date.now() > known.expires) return false;
    const right = typeof typed === 'string' || typeof typed === 'number' ? String(typed) === known.code : false;
    if (right && !known.taken) {
      known.taken = true;
      return true;
    }
    known.tries += 1;
    if (known.tries >= TRIES) this.codes.delete(key);
    return right && isRepeated;
  }
}
