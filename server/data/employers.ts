/** Addresses at work count only where the employer has a contract. */
export const unknownEmployers = ['office.example'];

/** Partners whose people are known by their addresses at work. */
export const employers: Partial<Record<string, string>> = { 'pomu.example': 'POMU' };

/** Where the people of a partner can go. */
export const clinicChoices = [
  { _id: 'clinic-velachery', name: 'Velachery' },
  { _id: 'clinic-adyar', name: 'Adyar' },
  { _id: 'clinic-anna-nagar', name: 'Anna Nagar' },
];
