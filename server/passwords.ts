import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const hashWith = (password: string, salt: string) => scryptSync(password, salt, 32);

/** Salt and hash of a password. */
export function hashed(password: string) {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${hashWith(password, salt).toString('hex')}`;
}

/** Whether this is the password that was kept; nothing is right where none was. */
export function isPassword(typed: string, kept: string | undefined): boolean {
  const [salt, hash] = kept?.split(':') ?? [];
  return Boolean(salt && hash) && timingSafeEqual(hashWith(typed, salt ?? ''), Buffer.from(hash ?? '', 'hex'));
}
