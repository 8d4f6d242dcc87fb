import { webAddress } from './webAddress';

test.each([
  ['https://tavo.example/terms?x=1', true],
  ['http://localhost:4100/site/plan-policy.html', true],
  ['javascript:alert(1)', false],
  [' javascript:alert("https://")', false],
  ['data:text/html,<script></script>', false],
  ['file:///etc/passwd', false],
  ['', false],
  [undefined, false],
])('%s is shown: %s', (url, shown) => expect(webAddress(url)).toBe(shown ? url : undefined));
