/*
 * Checks that matches at the start come first, sorted, the others in list order, and that "(" is
 * plain text.
 */
import { searchCities } from './searchCities';

const cities = ['Nagpur', 'Kanpuram', 'Punganur', 'Pune', 'Kanpur'].map((cityName) => ({ cityName }));

test.each([
  ['pu', ['Pune', 'Punganur', 'Nagpur', 'Kanpuram', 'Kanpur']],
  ['PUNE', ['Pune']],
  [' Pune ', ['Pune']],
  ['(', []],
  ['.*', []],
])('%s finds %j', (text, names) => {
  expect(searchCities(cities, text).map((city) => city.cityName)).toEqual(names);
});
