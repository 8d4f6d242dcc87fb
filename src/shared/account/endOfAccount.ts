/** What a deletion means. */
export const DELETION =
  'This will permanently delete all your personal data recorded on the app. Once deleted, this data cannot be recovered.';
