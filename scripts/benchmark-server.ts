import { buildServer } from '../server/app';
import { newPerson } from '../server/people';
import { signedIn } from '../server/testing';
import { World } from '../server/world';
import { middle } from './slowPhone';

/**
 * What the local server reckons for a coach with 2,000 participants and for a ranking of 5,000 people, each
 * with more than a year behind them. Nobody else is answered meanwhile.
 */
const IN_CARE = 2000;
const WALKING = 5000;
const TRIES = 9;

function crowd() {
  const world = new World();
  const asha = world.get('participant-asha');
  const { glucose, steps } = asha.history;
  for (let place = 0; place < WALKING; place++) {
    const id = `walker-${place}`;
    const names = { id, email: `${id}@tavo.example`, mobile: String(8_000_000_000 + place), lastName: id };
    const person = newPerson({
      profile: { ...asha.profile, ...names },
      careTeam: place < IN_CARE ? asha.careTeam.map((member) => ({ ...member, thread: `${id}-${member.coach}` })) : [],
      challenges: new Map([['monsoon-walk', {}]]),
      history: { ...asha.history, glucose: [...glucose], steps: [...steps] },
    });
    world.people.push(person);
  }
  return world;
}

async function main() {
  const app = await buildServer({ world: crowd() });
  const [asha, coach] = [await signedIn(app, '9000000200'), await signedIn(app, '9000000100')];
  const own = 'expertId=coach-meera';
  const ranking = '/microservice_v3/challenge/challengeRanking/V2/monsoon-walk/participant-asha/STEP';
  const asked: [string, typeof coach, string][] = [
    [`the ranking of ${WALKING}`, asha, ranking],
    ["the coach's numbers", coach, `/appuser/coach/dashboard/counts?${own}`],
    ['those who need a look', coach, `/appuser/coach/dashboard/users?${own}&isCritical=true`],
    ["the coach's conversations", coach, '/chat_v2/list/coach-meera/1'],
    ['whom a broadcast may reach', coach, '/chat_v2/broadcastUsers/_/coach-meera/ALL/_'],
  ];
  for (const [what, ask, url] of asked) {
    const times: number[] = [];
    for (let time = 0; time < TRIES; time++) {
      const start = performance.now();
      const { statusCode } = await ask({ url });
      if (statusCode !== 200) throw new Error(`${url} answered ${statusCode}.`);
      times.push(performance.now() - start);
    }
    console.log(`${what}: ${Math.round(middle(times))} ms, the first time ${Math.round(times[0] ?? 0)} ms`);
  }
  await app.close();
}

void main();
