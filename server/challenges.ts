import { addDays } from 'date-fns/addDays';
import type {
  ChallengeDetailRecord,
  DashboardDetails,
  DashboardProduct,
  LeaderboardEntry,
  LeaderboardRecord,
  LeaderboardSection,
} from '@/services/records';
import { personName } from './care';
import { challengeCatalogue, walkers, type Challenge } from './data/challenges';
import { dateIn, daysLater, timeIn } from './days';
import { countedIn } from './figures';
import type { Person } from './people';
import { Refusal } from './refusal';

/** The challenge of this id that somebody has been offered. */
export function challengeOf(person: Person, id: string): Challenge {
  const found = challengeCatalogue.find((one) => one.id === id && one.offeredTo.includes(person.profile.id));
  if (!found) throw new Refusal(404, 'This challenge is not known.');
  return found;
}

const startOf = ({ startsIn }: Challenge, now: Date) => addDays(now, startsIn);
const endOf = (challenge: Challenge, now: Date) => addDays(startOf(challenge, now), challenge.lasts - 1);
const daysOf = ({ startsIn, lasts }: Challenge, now: Date, zone: string) =>
  Array.from({ length: lasts }, (_, place) => daysLater(dateIn(zone, now.getTime()), startsIn + place));

/** Whoever takes part looks at the ranking, everybody else joins. */
function buttonsOf({ type, id }: Challenge, person: Person): DashboardProduct['button'] {
  const board = { text: 'Leaderboard', actionType: 'LEADERBOARD' };
  if (type === 'FAQ') {
    return {
      primaryButton: { text: 'Know more', actionType: 'DETAIL' },
      secondaryButton: { text: 'Chat', actionType: 'Nutritionist' },
    };
  }
  if (person.challenges.has(id)) {
    return { primaryButton: { text: 'Details', actionType: 'DETAIL' }, secondaryButton: board };
  }
  return type === 'STEP'
    ? { primaryButton: { text: 'Details', actionType: 'DETAIL' }, secondaryButton: null }
    : { primaryButton: { text: 'Register', actionType: 'REGISTER_F1' }, secondaryButton: null };
}

/** The cards of all challenges that somebody is offered. */
const challengeCards = (person: Person, now: Date): DashboardProduct[] =>
  challengeCatalogue
    .filter(({ offeredTo }) => offeredTo.includes(person.profile.id))
    .map((challenge) => ({
      type: challenge.type,
      id: challenge.id,
      title: challenge.name,
      bannerImage: challenge.cardImage ?? challenge.image,
      heading1: challenge.name,
      heading2: challenge.motto,
      productButton: challenge.startsIn > 0 ? 'NOT_STARTED' : 'STARTED',
      challengeStartDate: startOf(challenge, now).toISOString(),
      challengeEndDate: endOf(challenge, now).toISOString(),
      button: buttonsOf(challenge, person),
    }));

/** The home page with its challenges: one about food opens the row, the others follow its offers. */
export function withChallenges(person: Person, now: Date): DashboardDetails {
  const details = person.dashboard(now);
  const cards = challengeCards(person, now);
  if (cards.length === 0) return details;
  const isFood = ({ type }: DashboardProduct) => type === 'FAQ';
  const others = cards.filter((card) => !isFood(card));
  return { ...details, products: [...cards.filter(isFood), ...(details.products ?? []), ...others] };
}

export function challengeRecord(person: Person, challenge: Challenge, zone: string): ChallengeDetailRecord {
  const now = new Date();
  const joined = person.challenges.has(challenge.id);
  const start = startOf(challenge, now);
  const join = { text: 'Join the challenge', actionType: 'DETAIL' };
  const button = buttonsOf(challenge, person);
  return {
    challengeId: challenge.id,
    challengeName: challenge.name,
    image: challenge.image,
    registrationFormImage: challenge.image,
    status: joined ? 'STARTED' : 'JOIN',
    challengeStartDate: start.toISOString(),
    challengeEndDate: endOf(challenge, now).toISOString(),
    registrationStartDate: addDays(start, -14).toISOString(),
    registrationEndDate: addDays(start, -1).toISOString(),
    winnerAnnouncmentDate: addDays(start, challenge.lasts + 2).toISOString(),
    rules: challenge.rules,
    details: challenge.details,
    faqs: challenge.faqs,
    ...(challenge.target && {
      challangeDays: daysOf(challenge, now, zone),
      dailyStepTarget: daysOf(challenge, now, zone).map(() => challenge.target ?? 0),
    }),
    button: challenge.type === 'STEP' && !joined ? { ...button, secondaryButton: join } : button,
  };
}

const total = (steps: LeaderboardEntry['steps']) =>
  (steps ?? []).reduce((sum, { stepsTaken }) => sum + Number(stepsTaken), 0);

/** Everybody who walks, by their steps; those of the app's people are the ones that they see in their progress. */
export function rankingOf(
  people: readonly Person[],
  person: Person,
  challenge: Challenge,
  zone: string,
): LeaderboardRecord {
  const now = new Date();
  const start = startOf(challenge, now);
  const members = people.filter(({ challenges: joined }) => joined.has(challenge.id));
  const firstDay = Date.parse(timeIn(zone, dateIn(zone, start.getTime()), '00:00'));
  const own = members.map((member) => {
    const steps = countedIn(member, 'steps', [firstDay, now.getTime()], zone).map(({ time, stepsTaken }) => ({
      date: String(time),
      stepsTaken: Number(stepsTaken),
    }));
    return { member, name: personName(member), userImage: member.profile.profilePictureURL, steps };
  });
  const ranked = [...own, ...walkers(start, now).map((walker) => ({ member: undefined, ...walker }))]
    .map((entry) => ({ ...entry, totalStepsTaken: total(entry.steps) }))
    .sort((one, other) => other.totalStepsTaken - one.totalStepsTaken);
  const place = ranked.findIndex(({ member }) => member === person);
  const section: LeaderboardSection = {
    // Nobody is ahead of anybody before the first day.
    participantRank: start > now ? 0 : place + 1,
    stepsTakenByParticipant: ranked[place]?.totalStepsTaken ?? 0,
    dropdownCLick: true,
    endDate: endOf(challenge, now).toISOString(),
    challangeDays: daysOf(challenge, now, zone),
    dailyStepMinCount: challenge.target ?? 0,
    otherParticipants: ranked.map(({ member: _, ...entry }) => entry),
  };
  return { stepResponse: section, weightResponse: { participantRank: 0, otherParticipants: [] } };
}
