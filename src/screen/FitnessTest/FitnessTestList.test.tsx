import { screen } from '@testing-library/react-native';
import { store } from '@/store';
import { storePhysicalAssessments } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import FitnessTestList from './FitnessTestList';

afterEach(() => jest.restoreAllMocks());

test('a list that could not be had says why, and comes at the next try', async () => {
  const replies = [
    () => Promise.reject(new Error('Network request failed')),
    async () =>
      new Response(JSON.stringify([{ assessmentId: 'push-ups', assessmentType: 'Fitness:Upper-Body-Strength' }])),
  ];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => (replies.shift() ?? Promise.reject)());
  store.dispatch(storePhysicalAssessments([]));
  await showScreen(FitnessTestList);
  await screen.findByText('Please check your network connection');
  await press('Try again');
  await screen.findByText('Upper-Body-Strength');
});
