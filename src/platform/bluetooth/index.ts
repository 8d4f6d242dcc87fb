import { scaleBytes } from '@/domain/weight/scaleReading';
import { simulated } from '../simulated';
import { fallsSilent, isNear, onScale, onStepOn, SIMULATED_IMPEDANCE, SIMULATED_SCALE } from '../simulatedScale';
import type { BluetoothCentral, BluetoothListener, Peripheral } from './types';

export type * from './types';

const scale: Peripheral = { id: SIMULATED_SCALE, name: 'SICTECH_BLE', rssi: -52, isConnectable: true };

const FOUND_AFTER = 1200;
const CONNECTED_AFTER = 600;
const GIVES_UP_AFTER = 4000;
const BETWEEN_VALUES = 350;
const VALUES = 14;
/** How much of a weight the first values show, while somebody steps on. */
const steps = [0.31, 0.74, 0.96, 1.01];

const listeners = new Set<BluetoothListener>();
const tell = <Event extends keyof BluetoothListener>(
  event: Event,
  ...news: Parameters<NonNullable<BluetoothListener[Event]>>
) => listeners.forEach((listener) => (listener[event] as ((...given: typeof news) => void) | undefined)?.(...news));
const after = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

let search: ReturnType<typeof setTimeout>[] = [];
let connected = false;
let notifies = false;
let sending: ReturnType<typeof setInterval> | undefined;
let last: number[] | undefined;

function endScan() {
  if (search.length === 0) return;
  search.forEach(clearTimeout);
  search = [];
  tell('scanStopped');
}

function hangUp() {
  clearInterval(sending);
  notifies = false;
  if (!connected) return;
  connected = false;
  tell('disconnected', scale.id);
}

/** Sends what a scale does while somebody steps on it and then stands still. */
function weigh() {
  let sent = 0;
  clearInterval(sending);
  sending = setInterval(() => {
    const { weight, unit } = onScale();
    last = scaleBytes(weight * (steps[sent] ?? 1), unit, SIMULATED_IMPEDANCE);
    sent += 1;
    tell('valueChanged', scale.id, '2a9c', last);
    if (fallsSilent() && sent > steps.length) hangUp();
    else if (sent === VALUES) clearInterval(sending);
  }, BETWEEN_VALUES);
}

onStepOn(() => notifies && weigh());

/** A browser has no Bluetooth: this is a phone with one scale near. */
export const bluetooth: BluetoothCentral = {
  start: async () => undefined,
  async state() {
    const state = simulated('bluetooth');
    return state === 'off' || state === 'refused' ? state : 'on';
  },
  async enable() {
    if ((await bluetooth.state()) !== 'on') throw new Error('Bluetooth stays off.');
  },
  async scan(seconds) {
    endScan();
    const find = () => isNear() && !connected && tell('discovered', scale);
    search = [setTimeout(find, FOUND_AFTER), setTimeout(endScan, seconds * 1000)];
  },
  stopScan: async () => endScan(),
  async connect(id) {
    const isThere = id === scale.id && isNear();
    await after(isThere ? CONNECTED_AFTER : GIVES_UP_AFTER);
    if (!isThere) throw new Error('This device is not near.');
    connected = true;
  },
  async disconnect(id) {
    if (id === scale.id) hangUp();
  },
  connected: async () => (connected ? [scale] : []),
  async retrieveServices(id) {
    if (id !== scale.id || !connected) throw new Error('This device is not connected.');
  },
  async startNotification() {
    notifies = true;
    weigh();
  },
  async read() {
    if (!last) throw new Error('There is no value yet.');
    return last;
  },
  listen(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
