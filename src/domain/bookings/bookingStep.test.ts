import { bookingStep } from './bookingStep';

const plain = { corporate: false, purchased: false, bookFreely: false };

test.each([
  [
    'a corporate participant without a purchase and with a sensor plan',
    { ...plain, corporate: true, sensorPlan: true },
    'warning',
    'offer',
  ],
  ['a purchase', { ...plain, purchased: true }, 'warning', 'warning'],
  ['a purchase of a partner who books freely', { ...plain, purchased: true, bookFreely: true }, 'book', 'book'],
  ['nothing special', plain, 'book', 'book'],
])('%s', (_case, facts, coach, counsellor) => {
  const withCoach = { ...facts, specialization: 'Health Coach' };
  expect([bookingStep('coach', withCoach), bookingStep('counsellor', withCoach)]).toEqual([coach, counsellor]);
});
