import { format } from 'date-fns/format';
import { path, queryValue } from '../addresses';
import { anything, ask, listIn, listOf, NO_CONNECTION, recordOf } from '../ask';
import type { Answer, Question, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { SOMETHING_WENT_WRONG } from '../failureTexts';
import { fileForm } from '../fileForm';
import type {
  DishRecord,
  EnteredFoodItem,
  FavouriteRecord,
  FoodCategory,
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

/** How long a person is left waiting for what a page shows, in milliseconds. */
const PATIENCE = 5000;

/** The diet service says 200 when it has done something, and nothing else. */
const food = <Body>(address: string, shape: Shape<Body>, question: Question = {}) =>
  ask(address, shape, { success: [200], ...question });

/** Reads what a page shows; whatever keeps the reply away is told in the same words. */
async function read<Body>(address: string, shape: Shape<Body>): Promise<Answer<Body>> {
  const answer = await food(address, shape, { timeout: PATIENCE });
  return answer.ok || answer.status !== undefined ? answer : { ...answer, reason: SOMETHING_WENT_WRONG.trim() };
}

const day = (date: Date) => format(date, 'yyyy-MM-dd');

/** The participant's meal plans, the one that counts first. */
export const getMealPlanByStatus = ({ userId }: Participant) =>
  read(
    `${EndpointTable.GETMEALPLANBYSTATUS}${path(userId)}/active`,
    listOf<{ mealPlan?: MealPlanItem[] | null } | null>(),
  );

export const getFoodCategoriesv2 = ({ userId }: Participant) =>
  read(EndpointTable.GETFOODCATEGORYV2 + path(userId), listOf<FoodCategory>());

export const getFoodCategories = ({ userId }: Participant) =>
  read(EndpointTable.GETFOODCATEGORY + path(userId), listOf<FoodCategory>());

export const getEnteredFoodItems = ({ userId, startTime, endTime }: Participant & Period) =>
  read(EndpointTable.GETENTEREDFOODITEMS + path(userId, startTime, endTime), listOf<EnteredFoodItem>());

export const getBurnedCalories = ({ email, startTime, endTime }: { email: string } & Period) =>
  read(
    EndpointTable.GETBURNEDCALORIES + path(email, startTime, endTime),
    listOf<NonNullable<ProgressRecord['burnCaloriesData']>[number]>(),
  );

const foodGraph =
  (span: 'weekly' | 'monthly' | 'yearly') =>
  ({ userId, startTime, endTime }: Participant & Period) =>
    read(EndpointTable.FOODGRAPHDATA + path(userId, span, startTime, endTime), recordOf<FoodGraphRecord>());

export const getWeeklyFoodGraph = foodGraph('weekly');
export const getMonthlyFoodGraph = foodGraph('monthly');
export const getYearlyFoodGraph = foodGraph('yearly');

/** What is suggested for a meal on a day, and what was eaten at it lately. */
export const getMealSuggestions = ({ userId, dietGroup, date }: Participant & { dietGroup: string; date: Date }) =>
  food(EndpointTable.FOODRECENTSEARCH, recordOf<MealSuggestionReply>(), {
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
    listOf<DishRecord>(),
  );

export const getFavouriteFood = ({ userId }: Participant) =>
  food(EndpointTable.GETFAVORITEFOODITEMS + path(userId), listOf<FavouriteRecord>());

export const addFood = (entries: readonly FoodEntry[], success?: readonly number[]) =>
  food(EndpointTable.ADDFOOD, anything, { method: 'POST', body: entries, ...(success && { success }) });

export const updateFood = (dietId: string, entry: FoodEntry) =>
  food(EndpointTable.UPDATEFOOD + path(dietId), anything, { method: 'PUT', body: entry });

export const addFoodPhoto = (entry: PhotoFoodEntry) =>
  food(EndpointTable.ADDFOODPHOTO, anything, { method: 'POST', body: entry });

export const updateFoodPhoto = (dietId: string, entry: PhotoFoodEntry) =>
  food(`${EndpointTable.UPDATEFOODPHOTO}${path(dietId)}/`, anything, { method: 'PUT', body: entry });

export const deleteEnteredFood = ({ userId, dietId }: Participant & { dietId: string }) =>
  food(EndpointTable.DELETEENTEREDFOODITEMS + path(userId, dietId), anything, { method: 'DELETE', timeout: PATIENCE });

export const addEnteredFoodAsFav = (favourite: Favourite) =>
  food(EndpointTable.FAVOURITEFOODITEM, anything, { method: 'POST', body: favourite, timeout: PATIENCE });

export const removeEnteredFoodAsFav = ({ userId, foodId }: Favourite) =>
  food(EndpointTable.FAVOURITEFOODITEM + path(userId, foodId), anything, { method: 'DELETE', timeout: PATIENCE });

/** The portion sizes of dishes. */
export const getDietMeasurements = () =>
  read(EndpointTable.ALLFOODMEASUREMENTS, listIn<PortionPicture>('dishNameAndSize'));

/** Pictures that show how much a portion is. */
export const getPortionGuide = () => food(EndpointTable.FOODMEASUREMENT, listOf<PortionGuideGroup>());

/** Proposes a dish for the library and logs it. It answers with the new dish, or with 300 for one that is there. */
export const suggestFood = (suggestion: FoodSuggestionRequest) =>
  food(EndpointTable.ADDFOODTOLIBRARY, recordOf<DishRecord>('id'), { method: 'POST', body: suggestion });

const addressText: Shape<string> = (body) =>
  typeof body === 'string' && /^https?:\/\/\S+$/.test(body.trim()) ? body.trim() : undefined;

/** Sends a picture of food, wherever it lies, and hands back the address under which it is kept. */
export async function uploadFoodPicture(uri: string, createdBy: string): Promise<Answer<string>> {
  try {
    const form = await fileForm('file', { uri, name: `${Date.now()}.jpg`, type: 'image/jpg' }, { createdBy });
    return await food(EndpointTable.UPLOADFOODIMAGE, addressText, { method: 'POST', body: form });
  } catch {
    // A picture that was sent before comes from the web again.
    return { ok: false, reason: uri.startsWith('http') ? NO_CONNECTION : 'This picture could not be read.' };
  }
}
