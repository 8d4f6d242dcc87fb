import { readScale } from '@/domain/weight/scaleReading';
import type { ScaleReading } from '@/domain/weight/scaleReading';
import type { BluetoothCentral, BluetoothState, Peripheral } from '@/platform/bluetooth';
import { heldState } from './heldState';

export const SCALE_SERVICE = '181b';
export const SCALE_MEASUREMENT = '2a9c';

export const isScale = ({ name }: Peripheral) => name?.toLowerCase() === 'sictech_ble';

const PAIRING_SECONDS = 10;
const WEIGHING_SECONDS = 5;
const CONNECTS_AFTER = 5000;
const READS_AFTER = 3000;
const PAIRING_PATIENCE = 10_000;
/** No value says that it is the final one: a weight counts once it has hardly moved for so long. */
const STILL_FOR = 1000;
const HALF_A_KILOGRAM = 0.5;

/** What the person has to be told. */
export type Trouble = Exclude<BluetoothState, 'on'> | 'unreachable' | 'failed';

interface LinkState {
  view: 'list' | 'searching' | 'waiting' | 'measuring';
  found: readonly Peripheral[];
  /** The id of the scale to weigh on. */
  selected?: string;
  /** The one that the phone has reached and not lost since. */
  connected?: string;
  /** The one that is being connected for the first time. */
  pairing?: string;
  /** The newest of this weighing. */
  reading?: ScaleReading;
  /** The newest with which the scale has stood still; while it moves, that isn't the newest of all. */
  still?: ScaleReading;
  /** How many values have come since the page was opened. */
  values: number;
  searchEnded: boolean;
}

/** Whether a search has found nothing. A scale that has sent a value is near, also when it no longer advertises. */
export const isNoScaleNear = ({ view, searchEnded, found, values }: LinkState) =>
  view === 'list' && searchEnded && found.length === 0 && values === 0;

const quietly = (asked: Promise<unknown>) => void asked.catch(() => undefined);

/** The exchange with the Bluetooth scale: finds it, connects to it and takes its values while somebody weighs. */
export function scaleLink(central: BluetoothCentral, tell: (trouble: Trouble) => void) {
  const held = heldState<LinkState>({ view: 'list', found: [], values: 0, searchEnded: false });
  const { get, change } = held;
  const known = new Map<string, Peripheral>();
  const connections = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let newest = 0;
  let searches = false;
  let before: ScaleReading | undefined;
  let stillness: ReturnType<typeof setTimeout> | undefined;
  let restsAt = NaN;

  /** Ends what was waited for. What it hands back tells whether nothing else has begun since. */
  const begin = () => {
    clearTimeout(timer);
    change({ pairing: undefined });
    const mine = ++newest;
    return () => mine === newest;
  };
  const pause = (milliseconds: number) =>
    new Promise<void>((resolve) => {
      timer = setTimeout(resolve, milliseconds);
    });

  const connect = async (id: string) => {
    connections.add(id);
    await central.connect(id);
    if (connections.has(id)) change({ connected: id });
  };
  const leaveAllBut = (kept?: string) => {
    if (get().connected !== kept) change({ connected: undefined });
    for (const id of connections) {
      if (id === kept) continue;
      connections.delete(id);
      quietly(central.disconnect(id));
    }
  };

  /** Why no scale was reached: without Bluetooth none is, wherever it stands. */
  const reason = () =>
    central.state().then(
      (state) => (state === 'on' ? 'unreachable' : state),
      () => 'unreachable' as const,
    );

  const stopScan = async () => {
    if (!searches) return;
    searches = false;
    await central.stopScan().catch(() => undefined);
  };
  const scan = async (seconds: number) => {
    await stopScan();
    searches = true;
    change({ searchEnded: false });
    await central.scan(seconds);
  };

  /** Another weighing begins without a weight. */
  const forget = () => {
    clearTimeout(stillness);
    restsAt = NaN;
    return { reading: undefined, still: undefined };
  };
  const follow = (next: ScaleReading): Partial<LinkState> => {
    const weight = Number(next.weightInKg);
    const { reading, still } = get();
    const rests = Math.abs(weight - restsAt) < HALF_A_KILOGRAM;
    if (!rests) {
      clearTimeout(stillness);
      restsAt = weight;
    }
    // Whoever has stepped off still wants to save what they weigh.
    if (weight < HALF_A_KILOGRAM) return { reading: still };
    if (!rests) stillness = setTimeout(() => change({ still: get().reading }), STILL_FOR);
    return { reading: next, still: rests && still === reading ? next : still };
  };

  const take = (id: string, value: string | readonly number[], isAnswer = false) => {
    const { selected, view, values } = get();
    if (id !== selected || (view !== 'waiting' && view !== 'measuring')) return;
    const reading = readScale(value);
    if (!reading) return;
    // A scale that is asked may still hold the weight of whoever stood on it before.
    const isOld = reading.weightInKg === before?.weightInKg && reading.impedance === before.impedance;
    if (!isAnswer || !isOld) change({ ...follow(reading), values: values + 1 });
  };

  const readData = async (id: string) => {
    await central.retrieveServices(id);
    await central.startNotification(id, SCALE_SERVICE, SCALE_MEASUREMENT);
    quietly(central.read(id, SCALE_SERVICE, SCALE_MEASUREMENT).then((value) => take(id, value, true)));
  };

  /** Without a weight the page goes back to its list; one that has come can still be saved. */
  const lose = async () => {
    const { reading, view, searchEnded } = get();
    if (reading || (view !== 'waiting' && view !== 'measuring')) return;
    // During its search a weighing goes on.
    if (view === 'waiting') return change({ view: 'list' });
    const isNewest = begin();
    const trouble = await reason();
    if (!isNewest()) return;
    change({ view: 'list', searchEnded: searchEnded && trouble === 'unreachable' });
    if (!isNoScaleNear(get())) tell(trouble);
  };

  /** Back to the list, with what was found or with the reason why nothing was. */
  const endSearch = async () => {
    if (get().found.length > 0) return change({ view: 'list', searchEnded: true });
    const isNewest = begin();
    const trouble = await reason();
    if (!isNewest()) return;
    change({ view: 'list', searchEnded: trouble === 'unreachable' });
    if (trouble !== 'unreachable') tell(trouble);
  };

  async function weigh(id: string, isNewest: () => boolean) {
    before = get().reading ?? before;
    leaveAllBut(id);
    change({ view: 'waiting', ...forget() });
    await scan(WEIGHING_SECONDS);
    if (!isNewest()) return;
    await pause(CONNECTS_AFTER);
    const connection = connect(id);
    connection.catch(() => isNewest() && void lose());
    change({ view: 'measuring' });
    await pause(READS_AFTER);
    const tryAgain = () => connection.then(() => (isNewest() ? readData(id) : undefined));
    quietly(readData(id).catch(tryAgain));
  }

  const select = (id: string) => {
    if (id === get().selected) return;
    begin();
    leaveAllBut(id);
    change({ selected: id, ...forget() });
  };

  return {
    ...held,

    /** Runs until the page is left; what it hands back ends every connection and wait. */
    start() {
      const stopListening = central.listen({
        discovered(peripheral) {
          if (!peripheral.isConnectable) return;
          const named = { ...peripheral, name: peripheral.name || 'NO NAME' };
          known.set(named.id, named);
          if (!isScale(named) || !searches) return;
          change({ found: [named] });
          quietly(central.stopScan());
        },
        scanStopped() {
          if (!searches) return;
          searches = false;
          if (get().view === 'searching') void endSearch();
          else change({ searchEnded: true });
        },
        disconnected(id) {
          if (id === get().connected) change({ connected: undefined });
          if (id !== get().selected) return;
          connections.delete(id);
          const scale = known.get(id);
          if (scale && isScale(scale)) change({ found: [...known.values()].filter(isScale) });
          void lose();
        },
        valueChanged(id, characteristic, value) {
          if (characteristic === SCALE_MEASUREMENT) take(id, value);
        },
      });
      let isOpen = true;
      const tellOff = async () => {
        if ((await reason()) === 'off' && isOpen) tell('off');
      };
      central.enable().catch(tellOff);
      quietly(central.start());
      return () => {
        isOpen = false;
        begin();
        stopListening();
        void stopScan();
        leaveAllBut();
      };
    },

    /** Weighs on the selected scale ("read") or looks for a new one. */
    async startScan(mode: 'read' | 'connect') {
      const isNewest = begin();
      const { selected } = get();
      try {
        const state = await central.state();
        if (!isNewest()) return;
        if (state !== 'on') return tell(state);
        if (mode === 'read') return selected && (await weigh(selected, isNewest));
        change({ view: 'searching' });
        await scan(PAIRING_SECONDS);
      } catch {
        if (!isNewest()) return;
        searches = false;
        change({ view: 'list' });
        tell('failed');
      }
    },

    /** Connects to a scale that was found; it is selected only when that has worked. */
    async pair({ id }: Peripheral): Promise<boolean> {
      if (get().pairing === id) return false;
      const isNewest = begin();
      change({ pairing: id });
      const isConnected = await Promise.race([
        connect(id).then(
          () => true,
          () => false,
        ),
        pause(PAIRING_PATIENCE).then(() => false),
      ]);
      if (!isNewest()) return false;
      const isStillNewest = begin();
      if (isConnected) {
        select(id);
      } else {
        leaveAllBut(get().selected);
        const trouble = await reason();
        if (isStillNewest()) tell(trouble);
      }
      return isConnected;
    },

    select,

    /** Back to the list of scales. */
    stop() {
      begin();
      void stopScan();
      change({ view: 'list' });
    },

    forgetSearch: () => change({ searchEnded: false }),
  };
}
