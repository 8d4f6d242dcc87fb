interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

/** First and last name, whatever of them is there. */
export const fullName = ({ firstName, lastName }: Named) =>
  [firstName, lastName]
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');

/** Their first letters, in place of a missing picture. */
export const initials = ({ firstName, lastName }: Named) =>
  [firstName, lastName].map((part) => [...(part?.trim() ?? '')][0] ?? '').join('');
