import type { IconName } from '@/components/Icon';
import type { SensorEvent } from '@/domain/sensor/sensorDump';

/** What the popup shows: an invitation, a scan that waits for the sensor, a reader that is off, or an outcome. */
export type Shown = 'activate' | 'scanning' | 'off' | SensorEvent;

interface Page {
  title?: string;
  body?: string;
  button?: string;
  /** Absent where the page's own part shows one. */
  icon?: IconName;
}

const WARM_UP = 60;

const fixed = {
  activate: {
    title: 'Activate Your Sensor',
    body: "Once your sensor has been activated, you'll feel your phone vibrate.",
    button: 'Scan to Activate',
    icon: 'cellphone-nfc',
  },
  scanning: {
    title: 'Ready to Scan',
    body: "Hold your phone within 1.5 inches of your sensor to scan. You'll feel your phone vibrate on a successful scan.",
    button: 'Cancel',
    icon: 'cellphone-nfc',
  },
  off: { icon: 'cellphone-nfc' },
  error: {
    title: 'Oops, something went wrong!',
    body: "Looks like your phone wasn't close enough to the sensor. Please hold it within 1.5 inches of your sensor and try again.",
    button: 'Try again',
    icon: 'alert-circle-outline',
  },
  expired: {
    title: 'Sensor Expired!',
    body: 'Your current sensor has expired. Please install a new one and activate it get your glucose reading.',
    button: 'Scan to Activate',
    icon: 'timer-sand',
  },
  success: { button: 'Got it' },
} as const satisfies Record<string, Page>;

export function pageOf(shown: Shown): Page {
  if (typeof shown === 'string') return fixed[shown];
  if (shown.type !== 'initiated') return fixed[shown.type];
  return {
    title: 'Sensor Activation Initiated',
    body: `Well done! \n To get your first glucose reading, please scan again after ${WARM_UP - shown.data} minutes.`,
    button: 'Got it',
    icon: 'check-circle-outline',
  };
}
