/*
 * Drives the queue through a fake speaker and checks the state it shows and the orders it gives.
 * The speaker notes its orders and answers play and pause at once, while ends, failures and lock
 * screen commands are sent by hand. Tests read the state with heard and the orders with take.
 */
import { soundQueue } from './queue';
import type { Remote, Report, Track } from './types';

const track = (id: string): Track => ({ id, url: `https://sounds.example/${id}.wav`, title: id, artist: '' });

/** A queue whose speaker does what it is told at once, and can be made to end, to fail or to be stopped from outside. */
function queue(...ids: string[]) {
  const calls: string[] = [];
  // Tests hold this object and look into it later, as it is filled when the queue makes its
  // speaker.
  const hand = {} as { report: Report; remote: Remote };
  const sound = soundQueue((report, remote) => {
    Object.assign(hand, { report, remote });
    return {
      load: ({ id }) => calls.push(`load ${id}`),
      play() {
        calls.push('play');
        report({ status: 'playing' });
      },
      pause() {
        calls.push('pause');
        report({ status: 'paused' });
      },
      seek: (seconds) => calls.push(`seek ${seconds}`),
      release: () => calls.push('release'),
    };
  });
  sound.add(ids.map(track));
  const heard = () => `${sound.state().tracks[sound.state().position]?.id} ${sound.state().status}`;
  // Empties the list, so a call tells only what was ordered since the last one.
  return { sound, hand, heard, take: () => calls.splice(0).join(', ') };
}

test('it plays from the first track to the last and then rests at its end', () => {
  const { sound, hand, heard, take } = queue('a', 'b');
  expect(heard()).toBe('a paused');
  sound.play();
  hand.report({ status: 'ended' });
  expect(take()).toBe('load a, play, load b, play');
  hand.report({ status: 'ended' });
  // A pause that is reported after the end must not replace "ended".
  hand.report({ status: 'paused' });
  expect(heard()).toBe('b ended');
  sound.play();
  // The last track needs no new load; playing again only goes back to its start.
  expect(take()).toBe('seek 0, play');
});

test('with repeat the first follows the last', () => {
  const { sound, hand, heard } = queue();
  sound.add([track('a'), track('b')], { repeat: true });
  sound.skipTo(1);
  expect(heard()).toBe('b paused');
  sound.play();
  hand.report({ status: 'ended' });
  expect(heard()).toBe('a playing');
});

test('a skip goes on playing only if something was heard', () => {
  const { sound, heard } = queue('a', 'b');
  expect(sound.skipTo(1)).toBe(true);
  expect(heard()).toBe('b paused');
  sound.play();
  sound.skipTo(0);
  expect(heard()).toBe('a playing');
  // Two tracks have the positions 0 and 1, so 2 is refused and nothing changes.
  expect(sound.skipTo(2)).toBe(false);
  expect(heard()).toBe('a playing');
});

test('play tries again after a failure', () => {
  const { sound, hand, heard, take } = queue('a');
  sound.play();
  hand.report({ status: 'failed' });
  hand.report({ status: 'paused' });
  expect(heard()).toBe('a failed');
  // Drops the orders of the first attempt; the second must load the track again, not just play it.
  take();
  sound.play();
  expect(take()).toBe('load a, play');
});

test('the lock screen steers the queue, and what comes late after it was emptied counts for nothing', () => {
  const { sound, hand, heard } = queue('a', 'b', 'c');
  sound.play();
  // Steps from the lock screen wrap round even without repeat: from a back to c, then on to a.
  hand.remote.previous();
  expect(heard()).toBe('c playing');
  hand.remote.next();
  hand.remote.pause();
  expect(heard()).toBe('a paused');
  sound.reset();
  hand.report({ status: 'playing', seconds: 4 });
  expect(sound.state()).toEqual({ tracks: [], position: 0, status: 'empty', seconds: 0, duration: 0 });
});
