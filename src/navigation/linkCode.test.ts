import type { PartnerSource } from '@/services/records';
import { codeOfLink, readLinkCode } from './linkCode';

const partner = (details: Partial<PartnerSource>) =>
  ({ name: 'Partner', hasPayLoadinDeepLink: false, programCode: null, ...details }) as PartnerSource;

const partners = [
  partner({ partnerShortCode: 'ABC', programCode: 'P1' }),
  partner({ partnerShortCode: 'ABCDE', hasPayLoadinDeepLink: true, programCode: '' }),
];

test.each([
  ['abc', { referalCode: '', programCode: 'P1' }],
  ['abc42', { referalCode: '', programCode: 'P1' }],
  ['FriendABC42', { referalCode: 'FriendABC42' }],
  ['abcde-xyABCz.Text', { referalCode: '', signInPayload: 'xyABCz.Text' }],
  ['Friend-42', { referalCode: 'Friend-42' }],
])('the code %s says %p', (code, meaning) => {
  expect(readLinkCode(code, partners)).toEqual(meaning);
});

test('what follows the short code of a partner with payloads signs the person in, case kept', () => {
  expect(readLinkCode('abcde-Signed.Text', partners.slice(1))).toEqual({
    referalCode: '',
    signInPayload: 'Signed.Text',
  });
});

test('an entry without a name takes every code that no partner has', () => {
  const nameless = partner({ name: '', partnerShortCode: 'ZZZ', programCode: 'P9' });
  expect(readLinkCode('Friend-42', [nameless, ...partners])).toEqual({ referalCode: '', programCode: 'P9' });
  expect(readLinkCode('ABC', [nameless, ...partners])).toMatchObject({ programCode: 'P1' });
});

test.each([
  [{ url: 'https://a.example/?utm_medium=x&referall=y', utmParameters: { utm_medium: 'CODE' } }, 'CODE'],
  [{ url: 'https://a.example/?utm_medium=x', utmParameters: { utm_source: 'mail' } }, ''],
  [{ url: 'https://a.example/?utm_medium=one&referall=y&utm_medium=two%20', utmParameters: {} }, 'two%20'],
  [{ url: 'https://a.example/?referall=y', utmParameters: {} }, 'y'],
  [{ url: 'https://a.example/?my_utm_medium=y', utmParameters: {} }, ''],
  [{ utmParameters: {} }, ''],
])('the link %p carries the code %p', (link, code) => {
  expect(codeOfLink(link)).toBe(code);
});
