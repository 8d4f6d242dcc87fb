/*
 * Runs one table through pathValue and queryValue: only @, + and : stay readable in a path.
 */
import { pathValue, queryValue } from './addresses';

// '%2B' becomes '%252B' since its percent sign is encoded, which leaves the path nothing to turn
// back.
test.each([
  ['asha@tavo.example', 'asha@tavo.example', 'asha%40tavo.example'],
  ['a+b@x.com', 'a+b@x.com', 'a%2Bb%40x.com'],
  ['2024-05-01T09:15:00+05:30', '2024-05-01T09:15:00+05:30', '2024-05-01T09%3A15%3A00%2B05%3A30'],
  ['../admin?x=1#', '..%2Fadmin%3Fx%3D1%23', '..%2Fadmin%3Fx%3D1%23'],
  ['50% & more = good', '50%25%20%26%20more%20%3D%20good', '50%25%20%26%20more%20%3D%20good'],
  ['%2B', '%252B', '%252B'],
  [28, '28', '28'],
])('%s in a path and in a query', (value, inPath, inQuery) => {
  expect(pathValue(value)).toBe(inPath);
  expect(queryValue(value)).toBe(inQuery);
});
