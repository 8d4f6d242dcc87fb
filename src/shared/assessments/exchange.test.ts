/*
 * Checks that replies arriving late or failing don't put the wrong assessment in the store. Each
 * request hangs until a test releases it by its index in `waiting`, so replies can be let go out
 * of order.
 */
import { fitnessAnswer, fitnessTestAt } from '@/domain/assessments/fitness';
import { beginAssessment, handIn, heldAssessment } from './exchange';

/** Replies that wait until the test lets them go, in the order of the requests. */
let waiting: ((reply: Response) => void)[];
// A fresh list for each test makes its first request index 0 again.
beforeEach(() => {
  waiting = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => waiting.push(resolve)));
});

/**
 * Lets pending promise steps run, so that a request has reached `waiting` before its index is
 * used.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));
const record = (id: string) => new Response(JSON.stringify({ assessment: { id, questions: [] } }));
const held = () => heldAssessment('fitness').assessment?.id;

test('a late reply to an abort leaves the next test alone', async () => {
  const first = beginAssessment('fitness', 'sit-ups');
  await settled();
  waiting[0]?.(record('sit-ups'));
  await first;
  const aborted = handIn('fitness', 'sit-ups', [fitnessAnswer(fitnessTestAt('CoreStrength'), 'repetions_minute', '')]);
  await settled();
  const next = beginAssessment('fitness', 'flexibility');
  await settled();
  expect(held()).toBeUndefined();
  waiting[2]?.(record('flexibility'));
  await next;
  // The abort was request 1 but is answered after request 2; its id no longer matches the held
  // one, so its record isn't stored.
  waiting[1]?.(record('sit-ups'));
  await aborted;
  expect(held()).toBe('flexibility');
});

test('after a failed start nothing stands in the store', async () => {
  const first = beginAssessment('fitness', 'sit-ups');
  await settled();
  waiting[0]?.(record('sit-ups'));
  await first;
  const refused = beginAssessment('fitness', 'flexibility');
  await settled();
  waiting[1]?.(new Response('', { status: 503 }));
  expect(await refused).toBe(false);
  expect(held()).toBeUndefined();
});
