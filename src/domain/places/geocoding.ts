import type { City } from './cities';

interface AddressComponent {
  types?: string[];
  long_name?: string;
  short_name?: string;
}

interface GeocodingResult {
  types?: string[];
  address_components?: AddressComponent[];
}

/** What the geocoding service answers for a point on the map. */
export interface GeocodingReply {
  results?: GeocodingResult[];
}

/** Where a person is: one entry of the city lists. */
export type FoundCity = City;

const DISTRICT = 'administrative_area_level_2';
const TOWN = 'administrative_area_level_3';
const STATE = 'administrative_area_level_1';

/** The city lists know only their own cities; a found one goes by this entry's id. */
const FOUND_CITY_ID = '625d1e502306477ff027b28c';

const ofType =
  (type: string) =>
  (entry: { types?: string[] }): boolean =>
    entry.types?.includes(type) ?? false;

const first = <Entry extends { types?: string[] }>(entries: Entry[] | undefined, ...types: string[]) =>
  types.map((type) => entries?.find(ofType(type))).find((entry) => entry !== undefined);

/** The city of a geocoding reply, or nothing when the reply names no city or no state. */
export function cityFromGeocoding(reply: GeocodingReply): FoundCity | undefined {
  const { results } = reply;
  const cityName = first(first(results, DISTRICT, TOWN)?.address_components, DISTRICT, TOWN)?.long_name;
  const state = first(first(results, STATE)?.address_components, STATE)?.long_name;
  if (!cityName || !state) return undefined;
  const country = first(
    results?.flatMap((result) => result.address_components ?? []),
    'country',
  );
  const atHome = !country?.long_name || country.long_name === 'India';
  return {
    id: FOUND_CITY_ID,
    cityName,
    country: atHome ? 'India' : (country?.long_name ?? ''),
    state,
    isoCode: atHome ? 'IND' : (country?.short_name ?? ''),
    active: true,
    createdBy: null,
  };
}
