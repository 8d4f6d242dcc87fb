/*
 * Turns the events of a day into rows. For each event it asks the caller's `behaviourOf` for the
 * look and the presses, decides which entries get a row, and lets `drawn` choose picture and text
 * by the event's regime. The caller's callbacks take an entry, so each is bound here to the entry
 * of its row.
 */
import type { ComponentType, ReactNode } from 'react';
import { BloodGlucoseReading } from '@/assets/pictures/bgreading';
import { BloodPressureReading } from '@/assets/pictures/bpreading';
import { Capsule } from '@/assets/pictures/capsule';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import type { PictureProps } from '@/assets/pictures/frame';
import { Injection } from '@/assets/pictures/injection';
import { Syrup } from '@/assets/pictures/syrup';
import { Tablet } from '@/assets/pictures/tablet';
import { WeightReadingPicture } from '@/assets/pictures/weightreading';
import { clockText } from '@/domain/time/clocks';
import { medicineRow, regimeOf, timeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent, PlanEntry } from '@/domain/day/lifePlanDay';
import { PlanRow } from './PlanRow';

/**
 * Looked up by `drugType` as it stands, capitals included. A form that is not listed gets the
 * tablet; an entry with no form at all gets the caller's `formless` picture.
 */
const medicines: Record<string, ComponentType<PictureProps>> = {
  Tablet,
  Capsule,
  Injection,
  Syrup,
};

/**
 * Keys must be in lower case, since the test's name is trimmed and lowered before the lookup: "
 * Blood Glucose" finds 'blood glucose'. An unknown name gives a row without a picture.
 */
const selfTests: Record<string, ComponentType<PictureProps>> = {
  'blood glucose': BloodGlucoseReading,
  'blood pressure': BloodPressureReading,
  weight: WeightReadingPicture,
};

export interface RowBehaviour {
  faded?: boolean;
  upcoming?: boolean;
  onPress?: (entry: PlanEntry) => void;
  onMore?: (entry: PlanEntry) => void;
  mark?: ReactNode;
}

interface PlanRowsProps {
  events: readonly LifePlanEvent[];
  /**
   * Asked once for each event, so all rows of one event share the same look.
   */
  behaviourOf: (event: LifePlanEvent) => RowBehaviour;
  /** Between a medicine's form and its name. */
  dash?: string;
  /** Drawn for a medicine whose form is not known. */
  formless?: ComponentType<PictureProps>;
}

function drawn(
  entry: PlanEntry,
  event: LifePlanEvent,
  dash: string | undefined,
  formless?: ComponentType<PictureProps>,
) {
  switch (regimeOf(event)) {
    case 'dietRegime':
      return { picture: DietLp, text: entry.mealType ?? '' };
    case 'fitnessRegime':
      return { picture: FitnessLp, text: entry.pkg ?? '' };
    case 'smregime':
      return { picture: selfTests[entry.testName?.trim().toLowerCase() ?? ''], text: entry.remarks ?? '' };
    // Whatever is not one of the three regimes above is drawn as a medicine.
    default:
      return {
        picture: entry.drugType ? (medicines[entry.drugType] ?? Tablet) : formless,
        text: medicineRow(entry, dash),
      };
  }
}

/** The events of a day as rows: one for a meal or a workout, one for each medicine and self-test. */
export function PlanRows({ events, behaviourOf, dash, formless }: PlanRowsProps) {
  // Compared by identity further down. For an empty day it is undefined, and no row is made.
  const last = events.at(-1);
  return events.flatMap((event) => {
    // The callbacks are split off because they want an entry, while the row calls its own without
    // one; only the rest can be spread as it is.
    const { onPress, onMore, ...look } = behaviourOf(event);
    const single = regimeOf(event) === 'dietRegime' || regimeOf(event) === 'fitnessRegime';
    // A meal or workout shows its first entry only. An event without entries gives no row, as
    // `slice` of an empty list is empty.
    const entries = single ? event.data.slice(0, 1) : event.data;
    // The line is left out only under the last row of the last event. If that event holds three
    // medicines, places 0 and 1 are below 2 and are connected, and place 2 is not. Keys join the
    // event's name and the place, so names must differ within a day.
    return entries.map((entry, place) => (
      <PlanRow
        key={`${event.name}${place}`}
        {...look}
        {...drawn(entry, event, dash, formless)}
        clock={clockText(timeOf(event))}
        connected={event !== last || place < entries.length - 1}
        onPress={onPress && (() => onPress(entry))}
        onMore={onMore && (() => onMore(entry))}
      />
    ));
  });
}
