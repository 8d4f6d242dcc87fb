/** One dose of a day's medicines, as the server lists it. */
export interface DayMedication {
  drugId?: string;
  drugName?: string;
  strength?: string | null;
  /** The amount taken; its unit is `drugMeasureUnit`. */
  drugMeasure?: string | number | null;
  drugMeasureUnit?: string | null;
  drugType?: string | null;
  time?: string;
  day?: string;
  /** Slots such as "Before Breakfast". */
  timings?: string[] | null;
  days?: string[] | null;
  shouldNotify?: boolean;
  notificationTime?: string | number | null;
}
