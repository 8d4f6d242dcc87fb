import { cityFromGeocoding } from '@/domain/geocoding';
import type { FoundCity, GeocodingReply } from '@/domain/geocoding';
import { settings } from '@/platform/settings';
import { queryValue } from './addresses';
import { request } from './apiData';

/** The city that a point on the map lies in, or nothing when it can't be told. */
export async function cityAt(latitude: number, longitude: number): Promise<FoundCity | undefined> {
  const point = queryValue(`${latitude},${longitude}`);
  try {
    const reply = await request(`${settings.geocodingUrl}?latlng=${point}&key=${queryValue(settings.googleMapKey)}`);
    return reply.ok ? cityFromGeocoding((await reply.json()) as GeocodingReply) : undefined;
  } catch {
    return undefined;
  }
}
