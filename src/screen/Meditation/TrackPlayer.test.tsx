import { act, fireEvent, screen } from '@testing-library/react-native';
import { sound } from '@/platform/sound';
import type { soundQueue as Queue } from '@/platform/sound/queue';
import { store } from '@/store';
import { setAudioLibraryData } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import TrackPlayer from './TrackPlayer';
import MeditationSearch from './MeditationSearch';
import MeditationTracks from './MeditationTracks';

/** A speaker that plays at once. */
jest.mock('@/platform/sound', () => {
  const { soundQueue } = jest.requireActual<{ soundQueue: typeof Queue }>('@/platform/sound/queue');
  return {
    sound: soundQueue((report) => ({
      load: () => undefined,
      play: () => report({ status: 'playing' }),
      pause: () => report({ status: 'paused' }),
      seek: () => undefined,
      release: () => undefined,
    })),
  };
});

const track = { id: 'calm-1', url: 'https://sounds.example/calm.wav', oratorName: 'Leela Iyer', time: '05:00' };
const long = { ...track, id: 'calm-2', time: '10:00' };
const calm = {
  name: 'Calm',
  type: 'Sleep',
  meditation: { name: 'Calm', track },
  content: [{ track }, { track: long }],
};
const others = ['Evening calm', 'Sleep well'].map((name) => ({ meditation: { name } }));

test('a meditation is found by its name or narrator, and its tracks lead to their player', async () => {
  store.dispatch(setAudioLibraryData([...others, calm]));
  const search = await showScreen(MeditationSearch);
  fireEvent.changeText(screen.getByLabelText('Search'), 'leela');
  await press('Calm');
  expect(search.navigate).toHaveBeenCalledWith('MeditationDetail', { audioDetail: calm });
  screen.unmount();

  const detail = await showScreen(MeditationTracks, { audioDetail: calm });
  await press(/10 min/);
  const opened = { audioDetail: { track: long }, audioName: 'Calm', audioType: 'Sleep' };
  expect(detail.navigate).toHaveBeenCalledWith('AudioPlayer', opened);
});

test('the player of one track takes the place of the queue while it is open, and leaves it empty', async () => {
  sound.add([{ id: '0', url: 'https://sounds.example/other.wav', title: 'Other', artist: '' }]);
  await showScreen(TrackPlayer, { audioDetail: { track }, audioName: 'Calm', audioType: 'Sleep' });
  expect(sound.state()).toMatchObject({ status: 'playing', tracks: [{ id: 'calm-1', artist: 'By Leela Iyer' }] });
  await press('Pause');
  expect(sound.state().status).toBe('paused');
  await press('Play');
  act(() => screen.unmount());
  expect(sound.state().status).toBe('empty');
});
