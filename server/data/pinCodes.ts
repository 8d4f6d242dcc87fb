/** The cities that the lab serves, by the first three digits of their PIN codes. */
const places: Partial<Record<string, [city: string, state: string]>> = {
  110: ['New Delhi', 'Delhi'],
  302: ['Jaipur', 'Rajasthan'],
  380: ['Ahmedabad', 'Gujarat'],
  400: ['Mumbai', 'Maharashtra'],
  411: ['Pune', 'Maharashtra'],
  500: ['Hyderabad', 'Telangana'],
  560: ['Bengaluru', 'Karnataka'],
  600: ['Chennai', 'Tamil Nadu'],
  641: ['Coimbatore', 'Tamil Nadu'],
  682: ['Kochi', 'Kerala'],
  700: ['Kolkata', 'West Bengal'],
};

export function placeOfPinCode(pin: string) {
  const [city, state] = (/^\d{6}$/.test(pin) && places[pin.slice(0, 3)]) || [];
  return city && { city, state };
}
