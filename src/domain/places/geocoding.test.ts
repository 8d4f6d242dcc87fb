/*
 * Checks how a city, state and country are picked from a geocoding reply, using small replies
 * built by the helpers below.
 */
import { cityFromGeocoding } from './geocoding';

const component = (type: string, long_name: string, short_name = long_name) => ({
  types: [type, 'political'],
  long_name,
  short_name,
});
/**
 * The short name "IN" never reaches the city: India is always written as "IND".
 */
const india = component('country', 'India', 'IN');
const result = (type: string, ...address_components: ReturnType<typeof component>[]) => ({
  types: [type, 'political'],
  address_components,
});
const state = result('administrative_area_level_1', component('administrative_area_level_1', 'Kerala'), india);
/**
 * Names its state only as a component; it is not itself a result of the state's type.
 */
const town = result(
  'administrative_area_level_3',
  component('administrative_area_level_3', 'Aluva'),
  component('administrative_area_level_1', 'Kerala'),
);
const district = result('administrative_area_level_2', component('administrative_area_level_2', 'Ernakulam'));

// The order of the types decides, not that of the results, so the district wins though the town
// comes first. The country may come from any result, and without one India is assumed.
test.each([
  ['the district before the town', [town, district, state], { cityName: 'Ernakulam', state: 'Kerala', isoCode: 'IND' }],
  ['the town without a district', [state, town], { cityName: 'Aluva', country: 'India', isoCode: 'IND' }],
  [
    'a place abroad with its own country',
    [
      result('administrative_area_level_2', component('administrative_area_level_2', 'King County')),
      result(
        'administrative_area_level_1',
        component('administrative_area_level_1', 'Washington', 'WA'),
        component('country', 'United States', 'US'),
      ),
    ],
    { cityName: 'King County', state: 'Washington', country: 'United States', isoCode: 'US' },
  ],
])('finds %s', (_, results, expected) => {
  expect(cityFromGeocoding({ results })).toMatchObject(expected);
});

// The town alone fails although it mentions Kerala, because the state is read only from a result
// of that type.
test.each([
  ['no state', { results: [town] }],
  ['no city', { results: [state] }],
  ['no results', { results: [] }],
  ['an error', {}],
])('finds nothing in a reply with %s', (_, reply) => {
  expect(cityFromGeocoding(reply)).toBeUndefined();
});
