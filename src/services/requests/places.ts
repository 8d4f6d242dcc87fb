import { cityFromGeocoding } from '@/domain/places/geocoding';
import type { FoundCity, GeocodingReply } from '@/domain/places/geocoding';
import { settings } from '@/platform/settings';
import { queryValue } from '../addresses';
import { ask, listOf, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import type { CityRecord } from '../records';

/** Every city of India, to choose from. */
export const getAllCities = () =>
  ask(`${EndpointTable.SEARCHLOCATION}/IND`, listOf<CityRecord>(), { withoutTimeZone: true });

/** The city that a point on the map lies in, or nothing when it can't be told. */
export async function cityAt(latitude: number, longitude: number): Promise<FoundCity | undefined> {
  const point = queryValue(`${latitude},${longitude}`);
  const address = `${settings.geocodingUrl}?latlng=${point}&key=${queryValue(settings.googleMapKey)}`;
  const answer = await ask(address, recordOf<GeocodingReply>(), { withoutTimeZone: true });
  return answer.ok ? cityFromGeocoding(answer.body) : undefined;
}
