/*
 * Runs actions through the root reducer without a store and compares what comes out. `after` folds
 * plain and deferred actions into one state, which the table of small cases and the tests below it
 * read. The last tests mark each field of the state as one person's, so that a sign-out or a reset
 * shows what it leaves behind. A new field in a slice's initial state is marked along with the
 * rest.
 */
import * as actions from './actions/stored';
import rootReducer from './rootReducer';
import type { RootState } from './rootReducer';
import type { StoreAction } from './fieldReducer';
import { getQuizDetailsFailure, getQuizDetailsStart, getQuizDetailsSuccess } from './slices/challenges';

/**
 * A deferred action gets a `dispatch` but no `getState`, and whatever it dispatches after
 * returning comes too late for the state that `after` hands back.
 */
type Step = StoreAction | ((dispatch: (action: StoreAction) => unknown) => unknown);

/** The state after some actions, plain or deferred, one after the other. */
function after(steps: Step[], from: RootState = rootReducer(undefined, { type: 'none' })) {
  let state = from;
  const dispatch = (action: StoreAction) => {
    state = rootReducer(state, action);
  };
  for (const step of steps) {
    if (typeof step === 'function') step(dispatch);
    else dispatch(step);
  }
  return state;
}

const city = (cityName: string) => ({
  id: cityName,
  cityName,
  country: 'India',
  state: 'Tamil Nadu',
  isoCode: 'IND',
  active: true,
  createdBy: null,
});

const cityNames = ({ product }: RootState) => product.userLocationList.map(({ cityName }) => cityName);

// A row holds its name, the steps, what to read from the state and what that must be. Several rows
// pin down differences that are easy to lose: adding a city compares the exact spelling, removing
// one ignores case; 68 and 51 add up to 119, with no stop at 100; a new load of exercises empties
// `data`, while a new read of the quiz keeps it and clears the error. The success of an exercise
// load doesn't clear an earlier error; its start does.
test.each<[string, Step[], (state: RootState) => unknown, unknown]>([
  [
    'signing in leaves nothing of the slice before',
    [
      actions.Registered(false),
      actions.setLoginInData({ loggedInStatus: 'signedIn', user: { email: 'asha@tavo.example' } }),
    ],
    (state) => state.auth,
    { loggedInStatus: 'signedIn', user: { email: 'asha@tavo.example' } },
  ],
  ['a registration counts whatever its value', [actions.Registered(false)], (state) => state.auth.Registered, true],
  [
    'an e-mail address joins the user record',
    [
      actions.setLoginInData({ loggedInStatus: 'signedIn', user: { name: 'Asha' } }),
      actions.addEmail('a@tavo.example'),
    ],
    (state) => state.auth.user,
    { name: 'Asha', email: 'a@tavo.example' },
  ],
  [
    'the health platforms are fields of the life plan',
    [actions.setProductData({ id: 'plan' }), actions.GoogleData('on'), actions.appleData({ active: true })],
    (state) => state.product.productData,
    { id: 'plan', googleFitAuth: 'on', appleFitAuth: { active: true } },
  ],
  [
    'a city is added once, but another spelling counts as another city',
    [
      actions.storeLocationList([city('Chennai')]),
      actions.UpdateLocationList(city('Chennai')),
      actions.UpdateLocationList(city('chennai')),
    ],
    cityNames,
    ['Chennai', 'chennai'],
  ],
  [
    'a city is removed in every spelling',
    [
      actions.storeLocationList([city('Chennai'), city('Pune'), city('chennai')]),
      actions.DeleteOneLocationList('CHENNAI'),
    ],
    cityNames,
    ['Pune'],
  ],
  [
    'all favourites of one name go together',
    [
      ...['Squats', 'Plank', 'Squats'].map((name) => actions.addFavVideoLibraryData({ name })),
      actions.deleteFavVideoLibraryData({ name: 'Squats' }),
    ],
    (state) => state.product.favVideoLibraryData,
    [{ name: 'Plank' }],
  ],
  [
    'events are added one by one and replaced together',
    [
      actions.addApplyEventsData({ name: 'Yoga' }),
      actions.romoveApplyEventsData([]),
      actions.addApplyEventsData({ name: 'Walk' }),
    ],
    (state) => state.product.applyEventsData,
    [{ name: 'Walk' }],
  ],
  ['cleared weekly goals are an empty list', [actions.clearWeeklyGoals(1)], (state) => state.product.weeklyGoals, []],
  [
    'the audio library is emptied by no value',
    [actions.setAudioLibraryData([{}]), actions.setAudioLibraryData()],
    (state) => state.videoLibrary.audioLibraryData,
    [],
  ],
  [
    'the questionnaire adds up without a limit',
    [actions.increaseProgress(68), actions.increaseProgress(51)],
    (state) => state.progressiveCircle.progressValue,
    119,
  ],
  [
    'an exercise routine keeps the old failure until the next load begins',
    [
      { type: 'FETCH_EXERCISE_LIST_FAILURE', payload: 'No reply' },
      { type: 'FETCH_EXERCISE_LIST_SUCCESS', payload: { scheduleDay: 'Monday' } },
    ],
    (state) => state.product.exerciseList,
    { loading: false, error: 'No reply', data: { scheduleDay: 'Monday' } },
  ],
  [
    'a new load of exercises starts from nothing',
    [
      { type: 'FETCH_EXERCISE_LIST_SUCCESS', payload: { scheduleDay: 'Monday' } },
      { type: 'FETCH_EXERCISE_LIST_START' },
    ],
    (state) => state.product.exerciseList,
    { loading: true, error: null, data: {} },
  ],
  [
    'a failed read keeps the data, and the next one clears only the failure',
    [getQuizDetailsSuccess({ id: 'quiz' }), getQuizDetailsFailure('No reply'), getQuizDetailsStart()],
    (state) => state.challenges.quizObj,
    { data: { id: 'quiz' }, loading: true, error: null },
  ],
])('%s', (_, steps, read, expected) => {
  expect(read(after(steps))).toEqual(expected);
});

test('the care team is stored by its own type, not by the name of the constant', () => {
  const value = [{ name: 'Meera' }];
  const start = after([]);
  // The type with underscores is unknown to the slices, so the state must equal the untouched one.
  expect(after([{ type: 'GET_HEALTH_COACH_DETAILS', value }])).toEqual(start);
  // `toBe` asks for the very array of the action, not a copy.
  expect(after([{ type: 'GETHEALTHCOACHDETAILS', value }]).product.healthCoachDetails).toBe(value);
});

test('an action that no slice knows changes nothing', () => {
  const state = after([actions.addProfileDetails({ id: 'asha' })]);
  // The same object has to come back, not an equal one: selectors compare by reference, and a new
  // object would count as a change.
  expect(rootReducer(state, { type: 'GET_NOMINATED', value: [1] })).toBe(state);
});

/** A state in which every field of every slice holds something of one person. */
function usedByAsha(): RootState {
  // Built from the initial state, so a field without a key there is not marked. The strings don't
  // fit the types, hence the cast below; `userCountry` holds "Asha's userCountry".
  const start = after([]);
  const marked = Object.entries(start).map(([slice, fields]) => [
    slice,
    Object.fromEntries(Object.keys(fields).map((field) => [field, `Asha's ${field}`])),
  ]);
  return Object.fromEntries(marked) as RootState;
}

test('a sign-out leaves only what belongs to the phone', () => {
  const signedOut = { loggedInStatus: 'signedOut' as const, user: {} };
  // Storing a login status of 'signedOut' is what clears the other slices here, not just `auth`.
  const state = after([actions.setLoginInData(signedOut)], usedByAsha());

  // Whatever still begins with the mark was left alone; a field that was reset has lost it.
  const left = Object.entries(state).flatMap(([slice, fields]) =>
    Object.entries(fields)
      .filter(([, value]) => String(value).startsWith("Asha's"))
      .map(([field]) => `${slice}.${field}`),
  );
  // `sort` puts capitals before small letters, so `product.HealthDataCoachMark` stands before
  // `product.healthConnectBanner`. A new field that outlives a sign-out fails this test until it
  // is listed here.
  expect(left.sort()).toEqual([
    'onBoardingReducer.userCountry',
    'product.HealthDataCoachMark',
    'product.HealthGoalCoachMark',
    'product.healthConnectBanner',
    'product.healthPlatformOwner',
    'product.progressCoachMark',
    'product.remoteSourceList',
    'product.sourceConstants',
    // Whoever has paid is only told so once the server has seen the proof, if need be after the next sign-in.
    'product.unconfirmedPayments',
    'product.userLocationList',
  ]);
  expect(state.auth).toEqual(signedOut);
});

test('a reset leaves food, broadcasts and challenges as they are', () => {
  const used = usedByAsha();
  const { foodLibrary, broadCast, challenges } = used;
  // All else is back at its initial value, even what a sign-out leaves, such as `userCountry`.
  expect(after([actions.resetAll()], used)).toEqual({ ...after([]), foodLibrary, broadCast, challenges });
});
