/** The cities whose name holds the typed text; those that begin with it come first, by name. */
export function searchCities<City extends { cityName: string }>(cities: readonly City[], text: string): City[] {
  const wanted = text.trim().toLowerCase();
  const position = (city: City) => city.cityName.toLowerCase().indexOf(wanted);
  const matches = cities.filter((city) => position(city) >= 0);
  return [
    ...matches.filter((city) => position(city) === 0).sort((one, other) => one.cityName.localeCompare(other.cityName)),
    ...matches.filter((city) => position(city) > 0),
  ];
}
