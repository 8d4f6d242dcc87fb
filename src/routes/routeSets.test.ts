import { routesFor } from './routeSets';

test.each([
  ['', ['loading']],
  [203, ['Onboard']],
  [404, ['Onboard']],
  [400, ['ErrorPage', 'Main']],
  [418, ['ErrorPage', 'Main']],
  [409, ['Noteligible']],
  [422, ['CovidUser']],
  [500, ['NoLifePlan', 'HelpAndSupport']],
  [503, ['NoLifePlan', 'HelpAndSupport']],
  [508, ['tavouseralready']],
  ['503-master', ['RestoreAccount', 'Main']],
] as const)('status %p opens %p and web pages', (status, routes) => {
  expect(routesFor(status, false)).toEqual([...routes, 'AppWebView']);
  expect(routesFor(status, true)).toEqual([...routes, 'AppWebView']);
});

test('a person with a plan starts on the tabs, one without on the questionnaire until it is done', () => {
  const withPlan = routesFor(200, false);
  const without = routesFor(403, false);
  const afterQuestionnaire = routesFor(403, true);

  expect([withPlan[0], without[0], afterQuestionnaire[0]]).toEqual(['Life', 'Welcome', 'Life']);
  expect([withPlan.length, without.length]).toEqual([159, 159]);
  expect(withPlan.filter((name) => !without.includes(name))).toEqual(['DataViewV2']);
  expect(without.filter((name) => !withPlan.includes(name))).toEqual(['ComingSoon']);
  expect([...afterQuestionnaire].sort()).toEqual([...without].sort());
});
