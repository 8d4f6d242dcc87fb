import { randomUUID } from 'node:crypto';
import type { SavedBroadcastList, BroadcastMessageRequest } from '@/services/records';
import { demoDocuments } from './data/documents';
import { demoOrders } from './data/orders';
import { demoPeople } from './data/people';
import { demoSessions } from './data/sessions';
import { demoTalk } from './data/talk';
import { newPerson, type Person } from './people';
import { Refusal } from './refusal';
import { Threads } from './threads';

/** A slot in which a coach and a participant meet. */
export interface Meeting {
  slotId: string;
  participant: string;
  coach: string;
  startTime: string;
  endTime: string;
  meetLink: string | null;
  meetingSummary?: string;
  /** 1 is completed, 2 cancelled; a booked one has none. */
  status?: 1 | 2;
  /** Why it was cancelled. */
  reason?: string;
}

/** A time in which a coach is away. */
export interface Leave {
  id: string;
  navigatorId: string;
  startTime: string;
  endTime: string;
  reason: string;
}

/** People and what they did, in memory: a restart or a reset begins anew. */
export class World {
  people: Person[] = [];
  meetings: Meeting[] = [];
  leaves: Leave[] = [];
  readonly threads = new Threads();
  /** Files that people have sent, by the random end of their addresses. */
  uploads = new Map<string, { type: string; data: Buffer; sender?: string }>();
  broadcastLists: (SavedBroadcastList & { id: string })[] = [];
  broadcasts: (BroadcastMessageRequest & { createdAt: number; members: string[] })[] = [];

  constructor() {
    this.reset();
  }

  reset() {
    const now = new Date();
    this.people = demoPeople(now);
    this.meetings = demoSessions(now);
    this.leaves = [];
    demoTalk(this.threads, now);
    this.uploads.clear();
    demoDocuments(this, now);
    demoOrders(this, now);
    this.broadcastLists = [];
    this.broadcasts = [];
  }

  /** By id, by e-mail address in any case, or by mobile number. */
  find(name: unknown): Person | undefined {
    const wanted = typeof name === 'string' || typeof name === 'number' ? String(name).trim().toLowerCase() : '';
    if (wanted === '') return undefined;
    return this.people.find(
      ({ profile }) =>
        profile.id === wanted || profile.email.toLowerCase() === wanted || String(profile.mobile ?? '') === wanted,
    );
  }

  get(name: unknown): Person {
    const person = this.find(name);
    if (!person) throw new Refusal(404, 'Nobody is known under this address.');
    return person;
  }

  /** Whether a coach is away at some time between the two. */
  isAway(coach: string, start: number, end: number): boolean {
    return this.leaves.some(
      ({ navigatorId, startTime, endTime }) =>
        navigatorId === coach && Date.parse(startTime) < end && Date.parse(endTime) > start,
    );
  }

  /** A new account, whose owner has yet to accept the policies. */
  register(email: string): Person {
    const person = newPerson({
      profile: { id: randomUUID(), email: email.toLowerCase(), role: 'user', firstName: '', partnerShortCode: 'QV' },
      status: 203,
      afterConsent: 403,
    });
    this.people.push(person);
    return person;
  }
}
