/**
 * Holds the shape of a city, a short built-in list of Indian ones and a lookup from time zones to
 * countries.
 */
export interface City {
  /**
   * Not unique to a place: cityFromGeocoding gives its finds the id that Delhi has below.
   */
  id: string;
  cityName: string;
  country: string;
  state: string;
  /**
   * "IND" for India, but a country found abroad carries the service's short name, such as "US".
   */
  isoCode: string;
  active: boolean;
  createdBy: string | null;
}

const builtIn = [
  ['625d1e502306477ff027b283', 'Chennai', 'Tamil Nadu'],
  ['625d1e502306477ff027b2d3', 'Mumbai', 'Maharashtra'],
  ['625d1e502306477ff027b2ee', 'Pune', 'Maharashtra'],
  ['625d1e502306477ff027b28c', 'Delhi', 'Delhi'],
] as const;

/** The cities that are offered before any list was loaded. */
export const locationList = (): City[] =>
  builtIn.map(([id, cityName, state]) => ({
    id,
    cityName,
    country: 'India',
    state,
    isoCode: 'IND',
    active: true,
    createdBy: null,
  }));

const american = [
  'America/New_York',
  'America/Chicago',
  'America/Denver',
  'America/Phoenix',
  'America/Los_Angeles',
  'America/Anchorage',
  'Pacific/Honolulu',
  'America/Adak',
  'America/Metlakatla',
];

export const timezoneToCountry: Readonly<Record<string, string>> = {
  'Europe/London': 'GB',
  ...Object.fromEntries(american.map((zone) => [zone, 'US'])),
  'Asia/Tokyo': 'JP',
  'Europe/Berlin': 'DE',
  'Asia/Karachi': 'PK',
};

/**
 * Names must match exactly: "Asia/Kolkata" isn't listed and gives "Unknown".
 */
export const countryOf = (timeZone: string) => timezoneToCountry[timeZone] ?? 'Unknown';
