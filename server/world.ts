import { randomUUID } from 'node:crypto';
import type { SavedBroadcastList, BroadcastMessageRequest } from '@/services/records';
import { demoChallenges, type Challenge } from './data/challenges';
import { demoDocuments } from './data/documents';
import { demoOrders } from './data/orders';
import { demoPeople } from './data/people';
import { demoSessions } from './data/sessions';
import { demoTalk } from './data/talk';
import { todayOf } from './days';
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
  meetLink: string;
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

/** What somebody can be found by: the id, the e-mail address in any case, the mobile number. */
const namesOf = ({ profile }: Person) => [profile.id, profile.email.toLowerCase(), String(profile.mobile ?? '')];

/** People and what they did, in memory: a restart or a reset begins anew. */
export class World {
  people: Person[] = [];
  meetings: Meeting[] = [];
  leaves: Leave[] = [];
  challenges: Challenge[] = [];
  readonly threads = new Threads();
  /** Files that people have sent, by the random end of their addresses. */
  uploads = new Map<string, { type: string; data: Buffer; sender?: string }>();
  broadcastLists: (SavedBroadcastList & { id: string })[] = [];
  broadcasts: (BroadcastMessageRequest & { createdAt: number; members: string[] })[] = [];
  /** These people by their names. */
  private index = { people: this.people, byName: new Map<string, Person>() };

  constructor() {
    this.reset();
  }

  reset() {
    const now = new Date();
    this.people = demoPeople(now);
    this.meetings = demoSessions(now);
    this.leaves = [];
    this.challenges = demoChallenges(todayOf({}));
    demoTalk(this.threads, now);
    this.uploads.clear();
    demoDocuments(this, now);
    demoOrders(this, now);
    this.broadcastLists = [];
    this.broadcasts = [];
  }

  /** By one of their names. Lists of thousands are looked up one by one, so it has to be quick. */
  find(name: unknown): Person | undefined {
    const wanted = typeof name === 'string' || typeof name === 'number' ? String(name).trim().toLowerCase() : '';
    if (wanted === '') return undefined;
    if (this.index.people !== this.people) {
      const named = this.people.flatMap((person) => namesOf(person).map((name) => [name, person] as const));
      this.index = { people: this.people, byName: new Map(named.reverse()) };
    }
    const { byName } = this.index;
    const isWanted = (person: Person) => namesOf(person).includes(wanted);
    // Names change, and people come.
    const known = byName.get(wanted);
    const found = known && isWanted(known) ? known : this.people.find(isWanted);
    if (found && found !== known) byName.set(wanted, found);
    return found;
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
