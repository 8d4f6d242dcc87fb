/** The tracker's calendars go no further back, nor ahead. */
export const firstDay = new Date(2012, 4, 10);
export const lastDay = new Date(2032, 4, 30);
