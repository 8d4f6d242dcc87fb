import { locationList, type City } from '@/domain/places/cities';

const more: [name: string, state: string][] = [
  ['Ahmedabad', 'Gujarat'],
  ['Bengaluru', 'Karnataka'],
  ['Bhopal', 'Madhya Pradesh'],
  ['Bhubaneswar', 'Odisha'],
  ['Chandigarh', 'Chandigarh'],
  ['Coimbatore', 'Tamil Nadu'],
  ['Guwahati', 'Assam'],
  ['Hyderabad', 'Telangana'],
  ['Indore', 'Madhya Pradesh'],
  ['Jaipur', 'Rajasthan'],
  ['Kochi', 'Kerala'],
  ['Kolkata', 'West Bengal'],
  ['Lucknow', 'Uttar Pradesh'],
  ['Madurai', 'Tamil Nadu'],
  ['Mangaluru', 'Karnataka'],
  ['Mysuru', 'Karnataka'],
  ['Nagpur', 'Maharashtra'],
  ['Patna', 'Bihar'],
  ['Puducherry', 'Puducherry'],
  ['Salem', 'Tamil Nadu'],
  ['Surat', 'Gujarat'],
  ['Thiruvananthapuram', 'Kerala'],
  ['Tiruchirappalli', 'Tamil Nadu'],
  ['Vijayawada', 'Andhra Pradesh'],
  ['Visakhapatnam', 'Andhra Pradesh'],
];

export const locations: readonly City[] = [
  ...locationList(),
  ...more.map(([cityName, state], place) => ({
    id: `city-${place + 1}`,
    cityName,
    state,
    country: 'India',
    isoCode: 'IND',
    active: true,
    createdBy: null,
  })),
];
