import { renderHook } from '@testing-library/react-native';
import type { Answer } from '@/services/ask';
import { clearNotices, currentNotices } from '@/services/notices';
import { useConclude } from './useConclude';

let mockInFront = true;
jest.mock('@/routes', () => ({ useAppNavigation: () => ({ isFocused: () => mockInFront }) }));

const done = { ok: true, body: {}, status: 200 } as const;
const refused = { ok: false, status: 400, reason: 'Too long.' } as const;
const lost = { ok: false, reason: 'No connection' } as const;

test.each<[string, 'waits' | 'has gone on' | 'has closed it', Answer<unknown>, string[]]>([
  ['leads on', 'waits', done, ['led on']],
  ['tells why not', 'waits', refused, ['Too long.']],
  ['leads nobody away', 'has gone on', done, ['told']],
  ['nor from where a popup was', 'has closed it', done, ['told']],
  ['names what was refused', 'has gone on', refused, ["Your log wasn't saved"]],
  ['names what may be lost', 'has closed it', lost, ['Your log may not have been saved']],
])('%s: who %s', (_, somebody, answer, expected) => {
  clearNotices();
  mockInFront = somebody !== 'has gone on';
  const { result, unmount } = renderHook(useConclude);
  if (somebody === 'has closed it') unmount();
  const heard: string[] = [];
  result.current(answer, { what: 'log', then: () => heard.push('led on'), elsewhere: () => heard.push('told') });
  const notices = currentNotices().map((notice) => (notice.kind === 'toast' ? notice.text : notice.title));
  expect([...heard, ...notices]).toEqual(expected);
});
