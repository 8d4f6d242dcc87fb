import { format } from 'date-fns/format';
import { path, queryValue } from '../addresses';
import { webAddressText, anything, ask, listIn, NO_CONNECTION, recordOf, SOON } from '../ask';
import type { Answer, Question, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { SOMETHING_WENT_WRONG } from '../failureTexts';
import { fileForm } from '../fileForm';
import type {
  DishRecord,
  EnteredFoodItem,
  FavouriteRecord,
  MealCategory,
  FoodEntry,
  FoodGraphRecord,
  FoodSuggestionRequest,
  MealPlanItem,
  MealSuggestionReply,
  PhotoFoodEntry,
  PortionGuideGroup,
  PortionPicture,
  ProgressRecord,
} from '../records';

interface Participant {
  userId: string;
}

/** Instants in epoch milliseconds. */
interface Period {
  startTime: number;
  endTime: number;
}

interface Favourite extends Participant {
  foodId: string;
}

/** A list of records; whatever else stands in it is left out. */
const recordsOf =
  <Item extends object>(): Shape<Item[]> =>
  (body) =>
    Array.isArray(body) ? body.filter((item): item is Item => typeof item === 'object' && item !== null) : undefined;

/** A record whose fields of these names are such lists; a missing one is empty. */
const withLists =
  <Body extends object>(...fields: (keyof Body & string)[]): Shape<Body> =>
  (body) => {
    const record = recordOf<Body>()(body);
    const lists = fields.map((field) => [field, recordsOf()(record?.[field] ?? [])] as const);
    return record && lists.every(([, list]) => list) ? { ...record, ...Object.fromEntries(lists) } : undefined;
  };

/** The diet service says 200 when it has done something, and nothing else. */
const food = <Body>(address: string, shape: Shape<Body>, question: Question = {}) =>
  ask(address, shape, { success: [200], ...question });

/** Asks for what a page shows or does at once; whatever keeps the reply away is told in the same words. */
async function askSoon<Body>(address: string, shape: Shape<Body>, question: Question = {}): Promise<Answer<Body>> {
  const answer = await food(address, shape, { timeout: SOON, ...question });
  return answer.ok || answer.status !== undefined ? answer : { ...answer, reason: SOMETHING_WENT_WRONG.trim() };
}

const day = (date: Date) => format(date, 'yyyy-MM-dd');

/** The participant's meal plans, the one that counts first. */
export const getMealPlanByStatus = ({ userId }: Participant) =>
  askSoon(
    `${EndpointTable.GETMEALPLANBYSTATUS}${path(userId)}/active`,
    recordsOf<{ mealPlan?: MealPlanItem[] | null }>(),
  );

export const getFoodCategoriesv2 = ({ userId }: Participant) =>
  askSoon(EndpointTable.GETFOODCATEGORYV2 + path(userId), recordsOf<MealCategory>());

export const getFoodCategories = ({ userId }: Participant) =>
  askSoon(EndpointTable.GETFOODCATEGORY + path(userId), recordsOf<MealCategory>());

export const getEnteredFoodItems = ({ userId, startTime, endTime }: Participant & Period) =>
  askSoon(EndpointTable.GETENTEREDFOODITEMS + path(userId, startTime, endTime), recordsOf<EnteredFoodItem>());

export const getBurnedCalories = ({ email, startTime, endTime }: { email: string } & Period) =>
  askSoon(
    EndpointTable.GETBURNEDCALORIES + path(email, startTime, endTime),
    recordsOf<NonNullable<ProgressRecord['burnCaloriesData']>[number]>(),
  );

const foodGraph =
  (span: 'weekly' | 'monthly' | 'yearly') =>
  ({ userId, startTime, endTime }: Participant & Period) =>
    askSoon(
      EndpointTable.FOODGRAPHDATA + path(userId, span, startTime, endTime),
      withLists<FoodGraphRecord>('totalData', 'overviewResults'),
    );

export const getWeeklyFoodGraph = foodGraph('weekly');
export const getMonthlyFoodGraph = foodGraph('monthly');
export const getYearlyFoodGraph = foodGraph('yearly');

/** What is suggested for a meal on a day, and what was eaten at it lately. */
export const getMealSuggestions = ({ userId, dietGroup, date }: Participant & { dietGroup: string; date: Date }) =>
  food(EndpointTable.FOODRECENTSEARCH, withLists<MealSuggestionReply>('dietGroupHistoryInRange', 'suggestedFoodList'), {
    method: 'POST',
    body: { userId, dietGroup, date: day(date) },
  });

/** The dishes of the library that a text finds, with what is logged of them for the meal and day. */
export const searchFood = ({
  userId,
  dietGroup,
  date,
  text,
}: Participant & { dietGroup: string; date: Date; text: string }) =>
  food(
    `${EndpointTable.FOODSEARCH}${queryValue(dietGroup)}&date=${day(date)}&key=${queryValue(text.toLowerCase())}&userId=${queryValue(userId)}`,
    recordsOf<DishRecord>(),
  );

export const getFavouriteFood = ({ userId }: Participant) =>
  food(EndpointTable.GETFAVORITEFOODITEMS + path(userId), recordsOf<FavouriteRecord>());

export const addFood = (entries: readonly FoodEntry[], success?: readonly number[]) =>
  food(EndpointTable.ADDFOOD, anything, { method: 'POST', body: entries, ...(success && { success }) });

export const updateFood = (dietId: string, entry: FoodEntry) =>
  food(EndpointTable.UPDATEFOOD + path(dietId), anything, { method: 'PUT', body: entry });

export const addFoodPhoto = (entry: PhotoFoodEntry) =>
  food(EndpointTable.ADDFOODPHOTO, anything, { method: 'POST', body: entry });

export const updateFoodPhoto = (dietId: string, entry: PhotoFoodEntry) =>
  food(`${EndpointTable.UPDATEFOODPHOTO}${path(dietId)}/`, anything, { method: 'PUT', body: entry });

export const deleteEnteredFood = ({ userId, dietId }: Participant & { dietId: string }) =>
  askSoon(EndpointTable.DELETEENTEREDFOODITEMS + path(userId, dietId), anything, { method: 'DELETE' });

export const addEnteredFoodAsFav = (favourite: Favourite) =>
  askSoon(EndpointTable.FAVOURITEFOODITEM, anything, { method: 'POST', body: favourite });

export const removeEnteredFoodAsFav = ({ userId, foodId }: Favourite) =>
  askSoon(EndpointTable.FAVOURITEFOODITEM + path(userId, foodId), anything, { method: 'DELETE' });

/** The portion sizes of dishes. */
export const getDietMeasurements = () =>
  askSoon(EndpointTable.ALLFOODMEASUREMENTS, listIn<PortionPicture>('dishNameAndSize'));

/** Pictures that show how much a portion is. */
export const getPortionGuide = () => food(EndpointTable.FOODMEASUREMENT, recordsOf<PortionGuideGroup>());

/** Proposes a dish for the library and logs it. It answers with the new dish, or with 300 for one that is there. */
export const suggestFood = (suggestion: FoodSuggestionRequest) =>
  food(EndpointTable.ADDFOODTOLIBRARY, recordOf<DishRecord>('id'), { method: 'POST', body: suggestion });

/** Sends a picture of food, wherever it lies, and hands back the address under which it is kept. */
export async function uploadFoodPicture(uri: string, createdBy: string): Promise<Answer<string>> {
  try {
    const form = await fileForm('file', { uri, name: `${Date.now()}.jpg`, type: 'image/jpg' }, { createdBy });
    return await food(EndpointTable.UPLOADFOODIMAGE, webAddressText, { method: 'POST', body: form });
  } catch {
    // A picture that was sent before comes from the web again.
    return { ok: false, reason: uri.startsWith('http') ? NO_CONNECTION : "This picture couldn't be read." };
  }
}
