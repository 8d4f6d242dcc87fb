import { requireOptionalNativeModule } from 'expo';
import type { Collected, HealthPlatform } from './types';

export type * from './types';

export const simulateHealthPlatform = (_data: Collected) => {};

const unavailable = () => Promise.reject(new Error('This build has no access to the health platform.'));

/** Platform code that only some builds have. */
export const healthPlatform: HealthPlatform = requireOptionalNativeModule<HealthPlatform>('HealthPlatform') ?? {
  askForAccess: unavailable,
  readRecords: unavailable,
  readSamples: unavailable,
};
