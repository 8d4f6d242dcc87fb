import { useLoaded } from '@/components/useLoaded';
import { useSettled } from '@/components/useSettled';
import type { MealOfPerson } from '@/domain/food/foodItems';
import { mealKey } from '@/domain/food/foodSubmission';
import { tellFailure } from '@/services/ask';
import { showAlert } from '@/services/notices';
import { searchFood } from '@/services/requests/food';

const TYPING_PAUSE = 1000;

/** The dishes of the library that a text finds for a meal, once the typing has paused. */
export function useFoodSearch(meal: MealOfPerson, text: string, active: boolean) {
  const settled = useSettled(text, TYPING_PAUSE);
  const wanted = active && text !== '' && settled !== '' ? settled : undefined;
  const found = useLoaded(
    wanted === undefined ? undefined : `${mealKey(meal)}/${wanted}`,
    () => searchFood({ userId: meal.userId, dietGroup: meal.category, date: meal.time, text: wanted ?? '' }),
    {
      onAnswer: (answer) => {
        if (!answer.ok && answer.status === undefined) showAlert(answer.reason);
        else tellFailure(answer);
      },
    },
  );
  // What an earlier text has found doesn't stand under the newer one.
  const isTyping = settled !== text;
  const { value, failure } = isTyping ? {} : found;
  return {
    results: value ?? [],
    searching: found.loading || (isTyping && text !== ''),
    foundNothing: value?.length === 0,
    failed: failure !== undefined,
    searchAgain: found.reload,
  };
}
