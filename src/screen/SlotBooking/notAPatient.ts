/** Said to people whom the clinics don't know; no other day or time would help them. */
export const NOT_A_PATIENT =
  'Our clinics have no patient number for you yet, so you can’t book there. Please ask your health coach.';
