import { settings } from '@/platform/settings';
import * as actions from '.';

const cases: [() => Promise<unknown>, string, string, unknown?][] = [
  [() => actions.getClinicList('WNF'), 'GET', 'register_v2/corporate/clinics/v2/wnf'],
  [
    () => actions.openReportPdf('asha@tavo.example/mental'),
    'GET',
    'microservice_v3/assessmentReport/asha@tavo.example/mental',
  ],
];

const fetched = jest.spyOn(global, 'fetch');

const named = cases.map(([send, method, path, body]) => ({ send, method, path, body }));

test.each(named)('$method $path', async ({ send, method, path, body }) => {
  fetched.mockResolvedValueOnce(new Response('{}', { status: 200 }));
  await send();
  const [url, { method: sentMethod = 'GET', body: sentBody } = {}] = fetched.mock.lastCall ?? [];
  expect([sentMethod, url]).toEqual([method, `${settings.apiBaseUrl}/${path}`]);
  expect(sentBody ? JSON.parse(String(sentBody)) : undefined).toEqual(body);
});
