import { createHash, randomBytes } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { checkNavigator } from '@/domain/people/roles';
import { isInCareOf } from './care';
import type { Person } from './people';
import { Refusal } from './refusal';
import type { World } from './world';

const COOKIE = 'session';
const DAY = 24 * 60 * 60;
const WEEK = 7 * DAY;

function cookieOf(request: FastifyRequest) {
  return new RegExp(`(?:^|; *)${COOKIE}=([\\w-]+)`).exec(request.headers.cookie ?? '')?.[1];
}

export function tokenOf(request: FastifyRequest) {
  return /^Bearer ([\w-]+)$/.exec(request.headers.authorization ?? '')?.[1] ?? cookieOf(request);
}

const lasting = (token: string) => `${COOKIE}=${token}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${WEEK}`;

interface Session {
  email: string;
  expires: number;
}

/** What is kept of a token: it tells the token again, and signs nobody in. */
const markOf = (token = '') => createHash('sha256').update(token).digest('base64url');

/** Who is signed in. A phone carries its session in a header, a browser in a cookie that no script can read. */
export class Sessions {
  private running = new Map<string, Session>();

  /** With a file, the demo people are still signed in after a restart. */
  constructor(
    private readonly world: World,
    private readonly file?: string,
  ) {
    if (!file) return;
    try {
      const kept = JSON.parse(readFileSync(file, 'utf8')) as [string, Session][];
      this.running = new Map(kept.filter(([, { email }]) => world.find(email)));
    } catch {
      // The first start, or a file that can't be read: everybody signs in anew.
    }
  }

  private keep() {
    if (!this.file) return;
    try {
      writeFileSync(this.file, JSON.stringify([...this.running]), { mode: 0o600 });
    } catch {
      // Then a restart signs everybody out.
    }
  }

  clear() {
    this.running.clear();
    this.keep();
  }

  begin(request: FastifyRequest, reply: FastifyReply, email: string) {
    const token = randomBytes(32).toString('base64url');
    this.running.set(markOf(token), { email: email.toLowerCase(), expires: Date.now() + WEEK * 1000 });
    this.keep();
    if (request.headers['x-session'] === 'bearer') void reply.header('X-Session-Token', token);
    else void reply.header('Set-Cookie', lasting(token));
  }

  /** A session ends a week after it was last used. Once a day is often enough to note that. */
  renew(request: FastifyRequest, reply: FastifyReply) {
    const session = this.running.get(markOf(tokenOf(request)));
    const expires = Date.now() + WEEK * 1000;
    if (!session || expires - session.expires < DAY * 1000) return;
    session.expires = expires;
    this.keep();
    const cookie = cookieOf(request);
    if (cookie && cookie === tokenOf(request)) void reply.header('Set-Cookie', lasting(cookie));
  }

  /** Signs a person out everywhere. */
  endAll(email: string) {
    for (const [mark, session] of this.running) if (session.email === email.toLowerCase()) this.running.delete(mark);
    this.keep();
  }

  end(request: FastifyRequest, reply: FastifyReply) {
    if (this.running.delete(markOf(tokenOf(request)))) this.keep();
    void reply.header('Set-Cookie', `${COOKIE}=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0`);
  }

  /** The e-mail address of the signed-in person, who may have no account yet. */
  emailOf(request: FastifyRequest): string {
    const email = this.emailFor(tokenOf(request));
    if (!email) throw new Refusal(401, 'Please sign in again.');
    return email;
  }

  emailFor(token: string | undefined): string | undefined {
    const session = this.running.get(markOf(token));
    return session && session.expires >= Date.now() ? session.email : undefined;
  }

  /** Whether the named person is the signed-in one or, for a coach, a participant of theirs. */
  mayActFor(request: FastifyRequest, name: string | number | undefined): boolean {
    const viewer = this.emailOf(request);
    const person = this.world.find(name);
    if ((person?.profile.email ?? String(name)).toLowerCase() === viewer) return true;
    return person !== undefined && isInCareOf(person, this.world.find(viewer));
  }

  /**
   * Refuses a request about somebody else. A participant's app then shows another person than the one
   * signed in, and starts anew; a coach has only asked for somebody who isn't theirs, and stays signed in.
   */
  check(request: FastifyRequest, name: string | number | undefined) {
    if (!this.mayActFor(request, name)) throw this.refusalOf(request, 'This person is not in your care.');
  }

  private refusalOf(request: FastifyRequest, toCoach: string) {
    const viewer = this.world.find(this.emailOf(request));
    return checkNavigator(viewer?.profile.role)
      ? new Refusal(403, toCoach)
      : new Refusal(401, 'You are not signed in for this account.');
  }

  /** Refuses a record that belongs to somebody else. The session is in order, so it goes on. */
  checkOwner(request: FastifyRequest, owner: string | number | undefined) {
    if (!this.mayActFor(request, owner)) throw new Refusal(403, 'This belongs to somebody else.');
  }

  /** The named person, if that is the signed-in one: a coach has no say over a participant's account. */
  requireSelf(request: FastifyRequest, name: unknown): Person {
    const person = this.world.get(name);
    if (person.profile.email.toLowerCase() !== this.emailOf(request)) {
      throw this.refusalOf(request, 'Only the person can do this.');
    }
    return person;
  }
}
