import {
  coachTabs,
  consentRoutes,
  participantTabs,
  questionnaireRoutes,
  routesFor,
  signedOutRoutes,
} from '@/routes/routeSets';
import { screenLoader } from './features';
import { routeFiles } from './routeFiles';

test('no two features declare one route', () => {
  const names = routeFiles.flatMap((file) => Object.values(file)).flatMap((catalogue) => Object.keys(catalogue));
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('every route has its page, but for those that hold others', () => {
  const statuses = ['', 200, 203, 400, 403, 404, 409, 422, 500, 503, 508, '503-master'] as const;
  const names = new Set([
    ...statuses.flatMap((status) => routesFor(status, false)),
    ...[consentRoutes, signedOutRoutes, questionnaireRoutes, participantTabs, coachTabs].flat(),
  ]);
  expect([...names].filter((name) => !screenLoader(name))).toEqual(['Life', 'Onboarding', 'Onboard', 'Main']);
});
