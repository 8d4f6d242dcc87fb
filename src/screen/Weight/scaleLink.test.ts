/*
 * Runs scaleLink through searching, pairing and weighing against a phone that the test plays.
 * phone records each connection attempt and lets the test settle it, opened starts a link on such
 * a phone, and weighing goes on until somebody is asked to step on the scale. Time moves only
 * through pass, so the waits of five, three, ten and one seconds can be checked to the
 * millisecond. Every test builds its own phone, and the troubles told are collected in order.
 */
import { scaleBytes } from '@/domain/weight/scaleReading';
import type { BluetoothCentral, BluetoothListener } from '@/platform/bluetooth';
import { isNoScaleNear, scaleLink } from './scaleLink';

const own = { id: 'own', name: 'Sictech_BLE', isConnectable: true };
const other = { id: 'other', name: 'SICTECH_BLE', isConnectable: true };

/**
 * One call of connect, whose promise stays open until the test calls stands or fails.
 */
interface Connection {
  id: string;
  stands: () => void;
  fails: () => void;
}

/** A phone whose devices the test plays. */
function phone() {
  let listener: BluetoothListener = {};
  // In the order of the calls: index 0 is the first attempt, and at(-1) the newest.
  const connections: Connection[] = [];
  const central = {
    start: jest.fn(async () => undefined),
    state: jest.fn<ReturnType<BluetoothCentral['state']>, []>(async () => 'on'),
    enable: jest.fn(async () => {
      throw new Error('Not supported');
    }),
    scan: jest.fn(async () => undefined),
    stopScan: jest.fn(async () => listener.scanStopped?.()),
    connect: jest.fn((id: string) => new Promise<void>((stands, fails) => connections.push({ id, stands, fails }))),
    disconnect: jest.fn(async () => undefined),
    connected: async () => [],
    retrieveServices: jest.fn(async () => undefined),
    startNotification: jest.fn(async () => undefined),
    read: jest.fn<Promise<number[]>, []>(async () => {
      // Reading fails unless a test says otherwise, so values come only through send.
      throw new Error('Not readable');
    }),
    listen: (next: BluetoothListener) => {
      listener = next;
      return () => {
        listener = {};
      };
    },
  } satisfies BluetoothCentral;
  // Every value carries the impedance 500, which is why the tests expect that figure beside the
  // weight.
  const send = (id: string, weight: number) => listener.valueChanged?.(id, '2a9c', scaleBytes(weight, 'kg', 500));
  // tell is a function because the listener is replaced when a link starts or leaves; a listener
  // kept from earlier would be out of date.
  return { central, connections, send, tell: () => listener };
}

/**
 * The async form also lets waiting promises go on, so pass(0) is enough to let an answer through
 * without moving the clock.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

function opened() {
  const device = phone();
  const troubles: string[] = [];
  const link = scaleLink(device.central, (trouble) => troubles.push(trouble));
  const leave = link.start();
  return { ...device, link, leave, troubles };
}

/** Somebody who has chosen a known scale and is asked to stand on it. */
async function weighing() {
  const page = opened();
  page.link.select('own');
  void page.link.startScan('read');
  await pass(0);
  expect(page.link.get().view).toBe('waiting');
  return page;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a weighing waits five seconds, connects, and asks for values three seconds later', async () => {
  const { central, connections, link, send } = await weighing();
  await pass(4999);
  expect(central.connect).not.toHaveBeenCalled();
  await pass(1);
  expect(link.get().view).toBe('measuring');
  connections[0]?.stands();
  await pass(2999);
  expect(central.startNotification).not.toHaveBeenCalled();
  await pass(1);
  expect(central.startNotification).toHaveBeenCalledWith('own', '181b', '2a9c');
  // A value from a device that wasn't chosen is neither shown nor counted; values is still 1 after
  // the next one.
  send('other', 90);
  expect(link.get().reading).toBeUndefined();
  send('own', 71.2);
  expect(link.get()).toMatchObject({ reading: { weightInKg: 71.2, impedance: 500 }, values: 1 });
});

test('a connection that comes late is asked as soon as it stands', async () => {
  const { central, connections } = await weighing();
  // The connection doesn't stand yet when the services are first asked for, eight seconds in. That
  // failure must not end the weighing.
  central.retrieveServices.mockRejectedValueOnce(new Error('Not connected'));
  await pass(12_000);
  expect(central.startNotification).not.toHaveBeenCalled();
  connections[0]?.stands();
  // No further three seconds: they were over long before the connection stood.
  await pass(0);
  expect(central.startNotification).toHaveBeenCalledTimes(1);
});

test('a weight that has come outlasts the connection; without one the list comes back', async () => {
  const { central, connections, link, send, tell, troubles } = await weighing();
  // A disconnection during the five seconds brings the list back but doesn't call the weighing
  // off, which goes on to measure.
  tell().disconnected?.('own');
  expect(link.get().view).toBe('list');
  await pass(5000);
  expect(link.get().view).toBe('measuring');
  // Only the chosen scale's disconnection matters.
  tell().disconnected?.('other');
  expect(link.get().view).toBe('measuring');
  connections[0]?.stands();
  await pass(0);
  expect(link.get().connected).toBe('own');
  tell().disconnected?.('own');
  await pass(0);
  expect(link.get()).toMatchObject({ view: 'list', selected: 'own', connected: undefined });
  expect(troubles).toEqual(['unreachable']);
  // Nothing left over from the lost weighing may open the measuring view again.
  await pass(10_000);
  expect(link.get().view).toBe('list');

  void link.startScan('read');
  await pass(8000);
  send('own', 71.2);
  tell().disconnected?.('own');
  expect(link.get()).toMatchObject({ view: 'measuring', reading: { weightInKg: 71.2 } });

  void link.startScan('read');
  await pass(5000);
  // Set only now, because starting the scan could use up the single answer. The failed connection
  // is then put down to Bluetooth being off, not to the scale being unreachable.
  central.state.mockResolvedValueOnce('off');
  connections.at(-1)?.fails();
  await pass(0);
  expect(link.get().view).toBe('list');
  expect(troubles).toEqual(['unreachable', 'off']);
});

test('another weighing begins without a weight, also when the scale still remembers the last one', async () => {
  const { central, connections, link, send } = await weighing();
  await pass(8000);
  send('own', 71.2);
  // From here the scale answers a read with the figures of the last weighing. They must not pass
  // for a new weight; only a value sent afterwards does, even if it is the same 71.2.
  central.read.mockResolvedValue(scaleBytes(71.2, 'kg', 500));
  void link.startScan('read');
  await pass(0);
  expect(link.get().reading).toBeUndefined();
  connections[0]?.stands();
  await pass(8000);
  expect(link.get().reading).toBeUndefined();
  send('own', 71.2);
  // One value was sent in each weighing, so the count goes on over both and leaves out what was
  // merely read.
  expect(link.get()).toMatchObject({ reading: { weightInKg: 71.2 }, values: 2 });
  link.stop();
  expect(isNoScaleNear({ ...link.get(), searchEnded: true })).toBe(false);
});

test('a weight counts once the scale has stood still for a second, and outlasts stepping off', async () => {
  const { link, send } = await weighing();
  await pass(8000);
  // Gives undefined while there is no weight, "moves" while the newest reading is not the still
  // one, and the kilograms once both are the same object.
  const counted = () => {
    const { reading, still } = link.get();
    return reading === still ? reading?.weightInKg : 'moves';
  };
  send('own', 0);
  expect(counted()).toBeUndefined();
  // Each weight holds for 900 ms only. The step from 70.5 to 71.2 starts the second anew, or the
  // weight would have counted 100 ms later.
  for (const weight of [52.7, 70.5, 71.2]) {
    send('own', weight);
    await pass(900);
    expect(counted()).toBe('moves');
  }
  // A change of 0.4 kg doesn't start it anew: the 900 ms of 71.2 and these 100 ms make up the
  // second.
  send('own', 71.6);
  await pass(100);
  expect(counted()).toBe(71.6);
  // Close to the still weight, a new value counts at once.
  send('own', 71.3);
  expect(counted()).toBe(71.3);
  send('own', 40);
  expect(counted()).toBe('moves');
  // Stepping off sends 40 on the way and then 0; after a second the last still weight, 71.3, is
  // back.
  send('own', 0);
  await pass(1000);
  expect(counted()).toBe(71.3);

  // Some scales send a single value.
  void link.startScan('read');
  await pass(8000);
  send('own', 71.3);
  expect(counted()).toBe('moves');
  // No second value is needed: the time alone makes a single one count.
  await pass(1000);
  expect(counted()).toBe(71.3);
});

// The moments fall before the connection is asked for (0 and 4000), while it is open (6000), and
// after the values were due (9000).
test.each([0, 4000, 6000, 9000])(
  'a page left after %i ms waits for nothing and ends its connection',
  async (moment) => {
    const { central, connections, leave, link, send } = await weighing();
    await pass(moment);
    leave();
    // This is 0 for the first two moments and 1 for the others; there must be just as many
    // disconnections in the end.
    const asked = central.connect.mock.calls.length;
    // A connection that stands only after the page was left must not start anything.
    connections.forEach(({ stands }) => stands());
    await pass(20_000);
    send('own', 90);
    expect(link.get().reading).toBeUndefined();
    expect(central.connect).toHaveBeenCalledTimes(asked);
    expect(central.disconnect).toHaveBeenCalledTimes(asked);
  },
);

test('a scale that was found is selected only once it is connected, within ten seconds', async () => {
  const { central, connections, link, tell, troubles } = opened();
  void link.startScan('connect');
  await pass(0);
  tell().discovered?.({ ...own, isConnectable: false });
  // Neither device may end the search: the first has the right name but can't be connected, the
  // second can be but has another name.
  tell().discovered?.({ id: 'watch', name: 'sictech_ble2', isConnectable: true });
  expect(link.get().view).toBe('searching');
  tell().discovered?.(own);
  expect(link.get()).toMatchObject({ view: 'list', found: [own] });

  const late = link.pair(own);
  await pass(10_000);
  expect(await late).toBe(false);
  const refused = link.pair(own);
  // Each pair call makes a new connection. Index 0 belongs to the one that ran into the ten
  // seconds, and this is the second.
  connections[1]?.fails();
  expect(await refused).toBe(false);
  expect(troubles).toEqual(['unreachable', 'unreachable']);
  expect(link.get().selected).toBeUndefined();

  const works = link.pair(own);
  connections[2]?.stands();
  expect(await works).toBe(true);
  expect(link.get().selected).toBe('own');
  const next = link.pair(other);
  connections[3]?.stands();
  await next;
  // Pairing with another scale lets go of the one before.
  expect(central.disconnect).toHaveBeenLastCalledWith('own');
});

test('a search that finds nothing says so; one without Bluetooth tells why', async () => {
  const { central, link, tell, troubles } = opened();
  void link.startScan('connect');
  await pass(0);
  tell().scanStopped?.();
  await pass(0);
  expect(isNoScaleNear(link.get())).toBe(true);
  link.forgetSearch();
  // One answer for each of the two searches that follow, in this order.
  central.state.mockResolvedValueOnce('off').mockResolvedValueOnce('refused');
  await link.startScan('connect');
  await link.startScan('connect');
  expect(troubles).toEqual(['off', 'refused']);
  expect(link.get().view).toBe('list');
  // Only the first search got as far as scanning; the other two ended at the Bluetooth state.
  expect(central.scan).toHaveBeenCalledTimes(1);

  void link.startScan('connect');
  await pass(0);
  // Bluetooth goes off during the search, so its end is told as "off" and not as a missing scale.
  central.state.mockResolvedValueOnce('off');
  tell().scanStopped?.();
  await pass(0);
  expect(isNoScaleNear(link.get())).toBe(false);
  expect(troubles).toEqual(['off', 'refused', 'off']);
});
