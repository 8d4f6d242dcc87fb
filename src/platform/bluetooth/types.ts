export interface Peripheral {
  id: string;
  /** As it advertises it. */
  name?: string;
  /** The strength of its signal. */
  rssi?: number;
  isConnectable: boolean;
}

export type BluetoothState = 'on' | 'off' | 'refused';

type Value = string | readonly number[];

export interface BluetoothListener {
  discovered?: (peripheral: Peripheral) => void;
  /** A search has ended, by itself or by `stopScan`. */
  scanStopped?: () => void;
  disconnected?: (id: string) => void;
  valueChanged?: (id: string, characteristic: string, value: Value) => void;
}

/** Finds Bluetooth devices and talks to them. Services and characteristics are named in four hexadecimal digits. */
export interface BluetoothCentral {
  /** Once in a run of the app; an iPhone then asks the person for permission. */
  start(): Promise<void>;
  /** Waits for the person's answer to that question. */
  state(): Promise<BluetoothState>;
  /** Asks the person to switch Bluetooth on; it fails when they refuse, and always on an iPhone. */
  enable(): Promise<void>;
  /** Resolves when the search has begun; it ends by itself. */
  scan(seconds: number): Promise<void>;
  stopScan(): Promise<void>;
  connect(id: string): Promise<void>;
  disconnect(id: string): Promise<void>;
  /** What the phone is connected to. */
  connected(): Promise<Peripheral[]>;
  retrieveServices(id: string): Promise<void>;
  startNotification(id: string, service: string, characteristic: string): Promise<void>;
  read(id: string, service: string, characteristic: string): Promise<Value>;
  listen(listener: BluetoothListener): () => void;
}
