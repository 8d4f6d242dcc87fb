import { AppState } from 'react-native';
import { storage } from '@/platform/storage';
import { persistor, store } from '@/store';
import { setUserCountry } from '@/store/actions';
import { beginAppWork } from './appWork';

test('what was just told is written down when the app leaves the view', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.useFakeTimers();
  beginAppWork();
  await persistor.flush();
  store.dispatch(setUserCountry('Iceland'));
  listen.mock.calls.forEach(([kind, tell]) => kind === 'change' && tell('background'));
  expect(await storage.getItem('root')).toMatch('Iceland');
});
