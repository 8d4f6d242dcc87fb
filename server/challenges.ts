import type {
  ChallengeDetailRecord,
  DashboardDetails,
  DashboardProduct,
  LeaderboardEntry,
  LeaderboardRecord,
  LeaderboardSection,
} from '@/services/records';
import { personName } from './care';
import { walkers, type Challenge } from './data/challenges';
import { daysLater, INDIA, timeIn, todayOf } from './days';
import { countedIn } from './figures';
import type { Person } from './people';
import { Refusal } from './refusal';
import type { World } from './world';

/** The challenge of this id that somebody has been offered. */
export function challengeOf({ challenges }: World, person: Person, id: string): Challenge {
  const found = challenges.find((one) => one.id === id && one.offeredTo.includes(person.profile.id));
  if (!found) throw new Refusal(404, 'This challenge is not known.');
  return found;
}

/** The dates from one to another, both included. */
const datesFrom = (first: string, last: string): string[] =>
  first > last ? [] : [first, ...datesFrom(daysLater(first, 1), last)];

/** The first and the last moment of a date for somebody. */
const startOf = (date: string, { zone = INDIA }: Person) => new Date(timeIn(zone, date, '00:00')).toISOString();
const endOf = (date: string, person: Person) =>
  new Date(Date.parse(startOf(daysLater(date, 1), person)) - 1).toISOString();

/** The winners are told three days after the end. */
const winnersDay = ({ lastDay }: Challenge) => daysLater(lastDay, 3);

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
const challengeCards = ({ challenges }: World, person: Person): DashboardProduct[] =>
  challenges
    .filter(({ offeredTo }) => offeredTo.includes(person.profile.id))
    .filter((challenge) => winnersDay(challenge) >= todayOf(person))
    .map((challenge) => ({
      type: challenge.type,
      id: challenge.id,
      title: challenge.name,
      bannerImage: challenge.cardImage ?? challenge.image,
      heading1: challenge.name,
      heading2: challenge.motto,
      productButton: challenge.firstDay > todayOf(person) ? 'NOT_STARTED' : 'STARTED',
      challengeStartDate: startOf(challenge.firstDay, person),
      challengeEndDate: endOf(challenge.lastDay, person),
      button: buttonsOf(challenge, person),
    }));

/** The home page with its challenges: one about food opens the row, the others follow its offers. */
export function withChallenges(world: World, person: Person): DashboardDetails {
  const details = person.dashboard(new Date());
  const cards = challengeCards(world, person);
  if (cards.length === 0) return details;
  const isFood = ({ type }: DashboardProduct) => type === 'FAQ';
  const others = cards.filter((card) => !isFood(card));
  return { ...details, products: [...cards.filter(isFood), ...(details.products ?? []), ...others] };
}

export function challengeRecord(person: Person, challenge: Challenge): ChallengeDetailRecord {
  const { firstDay, lastDay, target } = challenge;
  const joined = person.challenges.has(challenge.id);
  const join = { text: 'Join the challenge', actionType: 'DETAIL' };
  const button = buttonsOf(challenge, person);
  const days = datesFrom(firstDay, lastDay);
  return {
    challengeId: challenge.id,
    challengeName: challenge.name,
    image: challenge.image,
    registrationFormImage: challenge.image,
    status: joined ? 'STARTED' : 'JOIN',
    challengeStartDate: startOf(firstDay, person),
    challengeEndDate: endOf(lastDay, person),
    registrationStartDate: startOf(daysLater(firstDay, -14), person),
    registrationEndDate: endOf(daysLater(firstDay, -1), person),
    winnerAnnouncmentDate: startOf(winnersDay(challenge), person),
    rules: challenge.rules,
    details: challenge.details,
    faqs: challenge.faqs,
    ...(target && { challangeDays: days, dailyStepTarget: days.map(() => target) }),
    button: challenge.type === 'STEP' && !joined ? { ...button, secondaryButton: join } : button,
  };
}

const total = (steps: LeaderboardEntry['steps']) =>
  (steps ?? []).reduce((sum, { stepsTaken }) => sum + Number(stepsTaken), 0);

/** Everybody who walks, by their steps; those of the app's people are the ones that they see in their progress. */
export function rankingOf({ people }: World, person: Person, challenge: Challenge): LeaderboardRecord {
  const { zone = INDIA } = person;
  const { id, firstDay, lastDay, target = 0 } = challenge;
  const today = todayOf(person);
  const latest = today < lastDay ? today : lastDay;
  const window = [Date.parse(startOf(firstDay, person)), Date.parse(endOf(latest, person))] as const;
  const members = people.filter(({ challenges: joined }) => joined.has(id));
  const own = members.map((member) => {
    const steps = countedIn(member, 'steps', window, zone).map(({ time, stepsTaken }) => ({
      date: String(time),
      stepsTaken: Number(stepsTaken),
    }));
    return { member, name: personName(member), userImage: member.profile.profilePictureURL, steps };
  });
  const days = datesFrom(firstDay, lastDay);
  const gone = days.filter((date) => date < today).map((date) => startOf(date, person));
  const ranked = [...own, ...walkers(gone).map((walker) => ({ member: undefined, ...walker }))]
    .map((entry) => ({ totalStepsTaken: total(entry.steps), ...entry }))
    .sort((one, other) => other.totalStepsTaken - one.totalStepsTaken);
  const place = ranked.findIndex(({ member }) => member === person);
  const section: LeaderboardSection = {
    // Nobody is ahead of anybody before the first day.
    participantRank: firstDay > today ? 0 : place + 1,
    stepsTakenByParticipant: ranked[place]?.totalStepsTaken ?? 0,
    dropdownCLick: true,
    endDate: endOf(lastDay, person),
    challangeDays: days,
    dailyStepMinCount: target,
    otherParticipants: ranked.map(({ member: _, ...entry }) => entry),
  };
  return { stepResponse: section, weightResponse: { participantRank: 0, otherParticipants: [] } };
}
