/** Links a participant to an account at the maker of the glucose reader, or unlinks it. */
export interface ReaderLinkRecord {
  serverAuthCode: string;
  source: 'LinkBluCon';
  userId: string;
  active: 0 | 1;
  accessToken: string;
  clientEmail: string;
  scope: string;
}

export interface SensorReadingRecord {
  participantId: string;
  testType: 'Random';
  rawValue: number;
  remark: string;
  unit: string;
  date: string;
  source: 'nfc';
  processed: 0;
  createdAt: string;
}

/** What a glucose sensor held when it was read. */
export interface SensorReadingBatch {
  currentBloodGlucosevalue: number;
  history: SensorReadingRecord[];
}

export type DeviceType = 'SMARTSCALE' | 'TOLVIX';

export interface ConnectedDeviceRecord {
  userId: string;
  deviceId: string;
  deviceType: DeviceType;
  deviceName: string;
  /** When a glucose sensor began, as ISO 8601 text. */
  deviceActivationDate?: string;
}

export interface SmartScaleMeasurement {
  participantId: string;
  /** A text when the scale is set to pounds. */
  weightInKg: number | string;
  /** Ohms. */
  impedance: number;
}

/** A body composition worked out by the bridge scale itself. */
export interface QuenbyScaleRecord {
  participantId: string;
  deviceName: string;
  weightInKg: number | string | null;
  [figure: string]: string | number | null | undefined;
}

/** The sources of one kind of figure, in the order in which they count. */
export interface DevicePriorityCategory {
  _id?: string;
  deviceList?: RankedSource[] | null;
}

export interface RankedSource {
  _id?: string;
  name?: string;
  sequence?: number;
}

/** The rank of one source, as it is saved. */
export interface DevicePriorityEntry {
  userId: string;
  deviceName: string;
  catName: string;
  sequence: number;
}

/** Switches a health platform on (1) or off (0) as a source. */
export interface HealthProviderLink {
  userId: string;
  active: 0 | 1;
  source: 'appleFit' | 'healthConnect';
}
