type Listed = [name: string, form: string, packing: string];

/** Suggested before anything is typed in. */
export const hormonalMedicines: Listed[] = [
  ['Drospirenone and ethinylestradiol', 'Tablet', 'strip of 24'],
  ['Estradiol', 'Tablet', 'strip of 28'],
  ['Levonorgestrel', 'Tablet', 'strip of 28'],
  ['Medroxyprogesterone', 'Tablet', 'strip of 10'],
  ['Norethisterone', 'Tablet', 'strip of 10'],
];

/** What can be found when a medicine is typed in. */
export const medicines: Listed[] = [
  ...hormonalMedicines,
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
