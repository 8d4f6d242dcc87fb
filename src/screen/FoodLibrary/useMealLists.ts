import { useLoaded } from '@/components/useLoaded';
import { itemOfFavourite, itemOfPlan } from '@/domain/food/foodItems';
import type { MealOfPerson } from '@/domain/food/foodItems';
import { DietListHandler } from '@/domain/food/mealPlan';
import { tellFailure } from '@/services/ask';
import type { Answer } from '@/services/ask';
import { logErrorToConsole } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import type { MealPlanItem } from '@/services/records';
import { getFavouriteFood, getMealPlanByStatus } from '@/services/requests/food';

const same = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** The sets of dishes from which the meal plan lets a person choose at one meal. */
async function loadOptions({ userId, category }: MealOfPerson): Promise<Answer<MealPlanItem[][]>> {
  const answer = await getMealPlanByStatus({ userId });
  tellFailure(answer);
  if (!answer.ok) return answer;
  const meal = DietListHandler(answer.body[0] ?? {}).find((one) => same(one.category, category));
  if (!meal) {
    showToast(SOMETHING_WENT_WRONG.trim());
    return { ...answer, body: [] };
  }
  const { setA, setB, setC, setD, setE } = meal;
  return { ...answer, body: [setA, setB, setC, setD, setE].filter((set) => set.length > 0) };
}

/** What a meal can be made of beside the search: the plan's options and the favourites. */
export function useMealLists(meal: MealOfPerson) {
  const { userId, category } = meal;

  const options = useLoaded(userId && category ? `${userId}/${category}` : undefined, () => loadOptions(meal));
  const favourites = useLoaded(userId || undefined, async () => {
    const answer = await getFavouriteFood({ userId });
    if (!answer.ok && answer.status === undefined) {
      logErrorToConsole(answer.reason, { functionClass: 'getApiData', screenName: 'FoodSearch', id: userId });
    }
    return answer;
  });

  return {
    loading: options.loading,
    /** Loads the options again, if they could not be had. */
    retry: options.failure === undefined ? undefined : options.reload,
    remarks: options.value?.[0]?.[0]?.remarks ?? '',
    options: (options.value ?? []).map((rows) => rows.map((row) => itemOfPlan(meal, row))),
    favourites: (favourites.value ?? []).map((favourite) => itemOfFavourite(meal, favourite)),
  };
}
