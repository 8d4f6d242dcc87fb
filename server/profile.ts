import type { Profile } from '@/services/records';
import { exactBodyMassIndex, restingEnergy } from './lifePlans/facts';
import type { Person } from './people';
import { programmesOf } from './subscriptions';

/** The figures that follow from what was measured; nothing without it. */
function figuresOf({ gender, age, fitness }: Profile): Pick<Profile, 'bmi' | 'bmr'> {
  const { heightInCentimetersScale: height, weightInKilogramScale: weight } = fitness ?? {};
  if (!height || !weight || !age) return {};
  return {
    bmi: Math.round(exactBodyMassIndex({ height, weight }) * 10) / 10,
    bmr: restingEnergy({ gender: gender ?? '', age, height, weight }),
  };
}

/** A profile as people see it, with the number that was typed in place of the one that signs in. */
export function profileOf(person: Person) {
  const { profile, contactNumber } = person;
  return {
    ...profile,
    mobile: contactNumber ?? profile.mobile,
    subscriptionPlans: programmesOf(person),
    ...figuresOf(profile),
  };
}
