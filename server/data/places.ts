type Place = [latitude: number, longitude: number, city: string, state: string, stateCode: string, country: string, countryCode: string];

/** What the stand-in for the geocoding service knows of the world. */
const places: Place[] = [
  [13.08, 80.27, 'Chennai', 'Tamil Nadu', 'TN', 'India', 'IN'],
  [12.97, 77.59, 'Bengaluru', 'Karnataka', 'KA', 'India', 'IN'],
  [17.39, 78.49, 'Hyderabad', 'Telangana', 'TG', 'India', 'IN'],
  [19.08, 72.88, 'Mumbai', 'Maharashtra', 'MH', 'India', 'IN'],
  [28.61, 77.21, 'Delhi', 'Delhi', 'DL', 'India', 'IN'],
  [22.57, 88.36, 'Kolkata', 'West Bengal', 'WB', 'India', 'IN'],
  [1.35, 103.82, 'Singapore', 'Singapore', 'SG', 'Singapore', 'SG'],
  [51.51, -0.13, 'London', 'England', 'ENG', 'United Kingdom', 'GB'],
  [40.71, -74.01, 'New York', 'New York', 'NY', 'United States', 'US'],
];

/** The known place next to a point on the map. */
export function placeNear(latitude: number, longitude: number): Place | undefined {
  const distance = ([north, east]: Place) => Math.hypot(north - latitude, east - longitude);
  return [...places].sort((one, other) => distance(one) - distance(other))[0];
}
