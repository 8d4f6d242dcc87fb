/*
 * Checks which logo address is picked from a source, a profile's short code and a list of
 * partners, with one table row per case.
 */
import { partnerLogoAddress } from './partnerLogo';

const maker = { partnerShortCode: 'QV', cobrandingLogoURL: '' };
const clinic = { partnerShortCode: 'CLINIC', cobrandingLogoURL: 'https://clinic.example/logo.png' };
const empty = { partnerShortCode: 'clinic', cobrandingLogoURL: '' };

// In the third row the source "qv" finds the maker, whose logo is empty, so undefined is expected
// although the clinic has a logo: a source never falls back to the short code.
test.each([
  ['neither source nor profile', {}, [clinic], undefined],
  ['an empty source and a short code in other letters', { source: '', code: 'clinic' }, [maker, clinic], clinic],
  ['a source that wins over the short code', { source: 'qv', code: 'CLINIC' }, [maker, clinic], undefined],
  ['a first match without a logo before one with a logo', { code: 'CLINIC' }, [empty, clinic], undefined],
  ['a list with gaps', { source: 'Clinic' }, [null, {}, clinic], clinic],
  ['no list', { source: 'clinic' }, undefined, undefined],
])('%s', (_, { source, code }: { source?: string; code?: string }, remoteSourceList, partner) => {
  const facts = { source, profileDetails: { partnerShortCode: code }, remoteSourceList };
  expect(partnerLogoAddress(facts)).toBe(partner?.cobrandingLogoURL);
});
