import { EndpointTable } from '@/services/endpoints';
import { request } from '@/services/apiData';
import { change, outcomeOf, path, PATIENCE, readSoon } from './sending';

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

const { FAVOURITEFOODITEM, FOODGRAPHDATA } = EndpointTable;

export const getMealPlanByStatus = ({ userId }: Participant) =>
  readSoon(`${EndpointTable.GETMEALPLANBYSTATUS}${path(userId)}/active`);

export const getFoodCategoriesv2 = ({ userId }: Participant) =>
  readSoon(EndpointTable.GETFOODCATEGORYV2 + path(userId));

export const getFoodCategories = ({ userId }: Participant) => readSoon(EndpointTable.GETFOODCATEGORY + path(userId));

export const getEnteredFoodItems = ({ userId, startTime, endTime }: Participant & Period) =>
  readSoon(EndpointTable.GETENTEREDFOODITEMS + path(userId, startTime, endTime));

export const getBurnedCalories = ({ email, startTime, endTime }: { email: string } & Period) =>
  readSoon(EndpointTable.GETBURNEDCALORIES + path(email, startTime, endTime));

const foodGraph =
  (span: 'weekly' | 'monthly' | 'yearly') =>
  ({ userId, startTime, endTime }: Participant & Period) =>
    readSoon(FOODGRAPHDATA + path(userId, span, startTime, endTime));

export const getWeeklyFoodGraph = foodGraph('weekly');
export const getMonthlyFoodGraph = foodGraph('monthly');
export const getYearlyFoodGraph = foodGraph('yearly');

export const deleteEnteredFood = ({ userId, dietId }: Participant & { dietId: string }) =>
  outcomeOf(change('DELETE', EndpointTable.DELETEENTEREDFOODITEMS + path(userId, dietId)), 'error in delete food');

export const addEnteredFoodAsFav = (favourite: Favourite) =>
  outcomeOf(change('POST', FAVOURITEFOODITEM, favourite), 'error in add food');

export const removeEnteredFoodAsFav = ({ userId, foodId }: Favourite) =>
  outcomeOf(change('DELETE', FAVOURITEFOODITEM + path(userId, foodId)), 'error in delete food');

/** The portion sizes of dishes. */
export const getDietMeasurements = () =>
  outcomeOf(request(EndpointTable.ALLFOODMEASUREMENTS, { timeout: PATIENCE }), 'error in getDietMeasurements');
