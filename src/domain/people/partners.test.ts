/*
 * Checks by which codes a person counts as a partner's, and which source name is sent on. The
 * module is imported whole so that the first table can pick each rule by its name.
 */
import * as rules from './partners';
import type { Origin } from './partners';

const { handleClevertapSource, isRuvexUser } = rules;
const constants = { sourceConstants: { ruvex: 'Ruvex' } };

test.each([
  ['isVaskornUser', 'vaskorn'],
  ['isGarnetholmUser', 'gh'],
  ['isPomuUser', 'Pomu'],
  ['isWexaTravkUser', 'WexaTravk'],
  ['isODELUser', 'Odel'],
  ['isKZTUser', 'kzt'],
  ['isBELVANSUGARUser', 'BelvanSugar'],
  ['isZenthoriaUser', 'zt'],
  ['isUBNUser', 'ubn'],
] as const)('%s knows its people by "%s", in the link or the profile, and nobody else', (name, code) => {
  const comes = rules[name];
  expect(comes({ source: code })).toBe(true);
  expect(comes({ source: '', profileDetails: { partnerShortCode: code } })).toBe(true);
  // The code with a 2 appended must fail, which pins the comparison to the whole text rather than
  // its beginning.
  for (const other of [{}, { source: null, profileDetails: null }, { source: `${code}2` }, { source: 'QV' }]) {
    expect(comes(other)).toBe(false);
  }
});

// RUVEX as a source counts only if the configuration names it, while WNF counts only in the
// profile. An empty source never matches an empty code.
test.each<[Origin, boolean]>([
  [{ source: 'RUVEX', ...constants }, true],
  [{ source: 'RUVEX', sourceConstants: {}, profileDetails: { partnerShortCode: 'wnf' } }, true],
  [{ source: 'RUVEX', sourceConstants: {} }, false],
  [{ source: 'WNF', ...constants }, false],
  [{ profileDetails: { partnerShortCode: 'RUVEX' }, ...constants }, false],
  [{ source: '', sourceConstants: { ruvex: '' } }, false],
  [{ sourceConstants: {} }, false],
])('%j belongs to the indigo edition: %s', (origin, belongs) => expect(isRuvexUser(origin)).toBe(belongs));

// The entry ZENTHORIA holds the code ZT, so the entry's own name matches nobody.
test('a longer name is not the code that counts', () =>
  expect(rules.isZenthoriaUser({ source: 'ZENTHORIA' })).toBe(false));

// A programme outside the table, such as KZT-DM3, leaves the source as it was, null included.
test.each([
  ['QV', 'kzt-wm1', 'kzt'],
  ['QV', 'KZT-DM1', 'kzt_diabetes'],
  ['QV', 'Kzt-Dm2', 'kzt_diabetes'],
  ['QV', 'KZT-DM3', 'QV'],
  ['QV', null, 'QV'],
  [null, undefined, null],
])('source %s with programme %s is sent as %s', (source, programme, sent) =>
  expect(handleClevertapSource(source, programme)).toBe(sent),
);
