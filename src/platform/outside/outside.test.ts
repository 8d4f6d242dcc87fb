/*
 * Checks when reports reach send, which a mock replaces with a list of their names. Fake timers
 * hold back the delayed sending until the test lets them run.
 */
import { tellAtOnce, tellOutside } from '@/platform/outside';

const mockSent: unknown[] = [];
// Jest lifts this above the import, so the page exists before the module adds its listener.
jest.mock('./send', () => {
  // A page in view, there before the module looks for one.
  Object.assign(global, { document: Object.assign(new EventTarget(), { visibilityState: 'visible' }) });
  return { send: (reports: { name: string }[]) => mockSent.push(...reports.map(({ name }) => name)) };
});

const tap = (name: string) => tellOutside('engagement', { name });
const taken = () => mockSent.splice(0);

it('sends what is told once it has been drawn, when the page is left before, or with a crash', () => {
  jest.useFakeTimers();
  tap('one');
  tap('two');
  expect(taken()).toEqual([]);
  jest.runAllTimers();
  expect(taken()).toEqual(['one', 'two']);

  tap('three');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(taken()).toEqual(['three']);

  tap('four');
  tellAtOnce('crashReports', { name: 'crash' });
  expect(taken()).toEqual(['four', 'crash']);
  // The sending that "four" had planned still runs, but finds nothing waiting.
  jest.runAllTimers();
  expect(taken()).toEqual([]);
});
