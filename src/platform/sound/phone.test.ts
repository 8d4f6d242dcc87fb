/*
 * Plays a queue on the phone's speaker over a fake player that never reports back, so no status
 * here comes from playback.
 */
import { createAudioPlayer } from 'expo-audio';
import { sound } from './index.native';

jest.mock('expo-audio', () => ({
  setAudioModeAsync: jest.fn(async () => undefined),
  createAudioPlayer: jest.fn(() => ({
    addListener: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    clearLockScreenControls: jest.fn(),
    play: jest.fn(),
    pause: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
  })),
}));

const track = (url: string) => ({ id: url, url, title: '', artist: '' });

test('a track without an address fails, and the one behind it is played', () => {
  sound.add([track('https://sounds.example/a.mp3'), track(''), track('https://sounds.example/c.mp3')]);
  sound.play();
  sound.skipTo(1);
  // The empty address released the player, so play found none and reported the failure.
  expect(sound.state().status).toBe('failed');
  sound.skipTo(2);
  sound.play();
  expect(sound.state().status).toBe('waiting');
  // The first player was released, so the third track gets a new one instead of a replace.
  expect(jest.mocked(createAudioPlayer).mock.calls.map(([address]) => address)).toEqual([
    'https://sounds.example/a.mp3',
    'https://sounds.example/c.mp3',
  ]);
});
