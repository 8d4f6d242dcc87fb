/** What people can subscribe to. */
export const plans = [
  { id: 'plan-yearly', name: 'Yearly care plan', programCode: 'DIABETES' },
  { id: 'plan-monthly', name: 'Monthly care plan', programCode: 'WEIGHT' },
];

export const carePlan = {
  name: 'Yearly care plan',
  imageUrl: '/content/pictures/meera.svg',
  price: 11_999,
  currency: 'INR',
  description: ['Your own health coach', 'A life plan that follows your readings'],
};

export const glucoseMeter = {
  name: 'Glucose meter with 50 strips',
  price: 1299,
  images: ['/content/pictures/meter.svg'],
};
