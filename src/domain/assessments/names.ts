interface CategoryName {
  /** The server's key. */
  givenName: string;
  displayName: string;
}

const names = (rows: readonly (readonly [givenName: string, displayName: string])[]): readonly CategoryName[] =>
  rows.map(([givenName, displayName]) => ({ givenName, displayName }));

/** The titles of the stress questions. */
export const headerNames = names([
  ['work_category', 'Work Stress'],
  ['family_relation', 'Family and Relationships'],
  ['illness', 'Illness'],
  ['lifestyle', 'Lifestyle'],
  ['stress_pandemic', 'Technology-induced stress'],
  ['finance', 'Finance'],
]);

/** The cards of the stress result. */
export const cardNames = names([
  ['work_category', 'Work Stress'],
  ['family_relation', 'Family Stress'],
  ['illness', 'Illness Stress'],
  ['lifestyle', 'Lifestyle Stress'],
  ['stress_pandemic', 'Technology Stress'],
  ['finance', 'Finance Stress'],
]);

/** Titles and cards of the nutrition assessment. */
export const nutritionNames = names([
  ['Carbohydrate', 'Carbohydrates'],
  ['fibre', 'Fibre'],
  ['protein', 'Protein'],
  ['fat', 'Fats'],
  ['water', 'Water'],
]);

/** What a category is called; nothing for a key that the table doesn't have in these very letters. */
export const nameOf = (table: readonly CategoryName[], key: string | null | undefined): string =>
  table.find(({ givenName }) => givenName === key)?.displayName ?? '';
