/** What can be found when a medicine is typed in. */
export const medicines: [name: string, form: string, packing: string][] = [
  ['Atorvastatin', 'Tablet', 'strip of 10'],
  ['Glimepiride', 'Tablet', 'strip of 15'],
  ['Insulin glargine', 'Injection', 'pen of 3 ml'],
  ['Lactulose', 'Syrup', 'bottle of 200 ml'],
  ['Metformin', 'Tablet', 'strip of 20'],
  ['Metoprolol', 'Tablet', 'strip of 10'],
  ['Omeprazole', 'Capsule', 'strip of 15'],
  ['Paracetamol', 'Tablet', 'strip of 15'],
  ['Sitagliptin', 'Tablet', 'strip of 7'],
  ['Telmisartan', 'Tablet', 'strip of 15'],
  ['Vitamin D3', 'Capsule', 'strip of 4'],
];
