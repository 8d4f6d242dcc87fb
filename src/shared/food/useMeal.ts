import { useState } from 'react';
import type { MealOfPerson } from '@/domain/food/foodItems';
import { mealTime } from '@/domain/food/mealChoice';
import { showToast } from '@/services/notices';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType } from '@/store/actions';
import { shownProfile } from '@/store/selectors';

/** Whose food the screens log: a coach's page is about the participant that was opened. */
export const useParticipantId = () => useAppSelector((state) => shownProfile(state)?.id ?? '');

/** The chosen meal of the participant, and what moves it to another time. */
export function useMeal(): [meal: MealOfPerson, move: (time: Date) => void] {
  const dispatch = useAppDispatch();
  const userId = useParticipantId();
  const { category = '', time } = useAppSelector((state) => state.foodLibrary.addFoodType);
  // Without a chosen time the food is for the moment in which the page was opened.
  const [opened] = useState(() => new Date());
  return [
    { userId, category, time: mealTime(time, opened) },
    (moved) => dispatch(addFoodType({ category, time: moved.toISOString() })),
  ];
}

/** Whether food can be logged for a meal; says what is missing if it can't. */
export function canLog({ userId, category }: MealOfPerson): boolean {
  if (userId && category) return true;
  showToast(userId ? 'Select your meal' : 'Please choose a participant first.');
  return false;
}
