import { showCGMPlanPopup } from '../people/roles';

/** What decides how a participant's wish for a session goes on. */
interface BookingFacts {
  specialization?: string | null;
  /** Whether the participant has a glucose-sensor plan. */
  sensorPlan?: boolean;
  /** Whether the participant came through an employer. */
  corporate: boolean;
  purchased: boolean;
  /** Some partners' participants book without being warned of extra costs. */
  bookFreely: boolean;
}

type BookingStep = 'warning' | 'offer' | 'book';

const rules = {
  sensor: (facts: BookingFacts) => showCGMPlanPopup(facts.specialization, facts.sensorPlan) && 'warning',
  employer: (facts: BookingFacts) => facts.corporate && !facts.purchased && 'offer',
  program: (facts: BookingFacts) => facts.purchased && !facts.bookFreely && 'warning',
} as const;

/** The row of coaches and the counsellor's button ask in orders of their own. */
export const bookingOrders = {
  coach: ['sensor', 'employer', 'program'],
  counsellor: ['employer', 'program', 'sensor'],
} as const;

/** A warning of extra costs, an offer of the yearly plan, or the free times at once. */
export function bookingStep(order: keyof typeof bookingOrders, facts: BookingFacts): BookingStep {
  for (const name of bookingOrders[order]) {
    const step = rules[name](facts);
    if (step) return step;
  }
  return 'book';
}
