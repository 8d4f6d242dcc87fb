import { tabsOf } from './Life';
import { coachTabs, participantTabs } from '@/routes/routeSets';

test.each([
  ['no profile yet', {}, false, undefined],
  ['no profile to be had', {}, true, participantTabs],
  ['a profile without a role', { id: '7', role: null }, true, participantTabs],
  ['a participant', { id: '7', role: 'USER' }, false, participantTabs],
  ['a coach', { id: '8', role: 'Navigator' }, false, coachTabs],
  ['an unknown role', { id: '8', role: 'Auditor' }, true, participantTabs],
])('tabs for %s', (_, profile, answered, tabs) => {
  expect(tabsOf(profile, answered)).toBe(tabs);
});
