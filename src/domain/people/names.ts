interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

/** The parts of a name that are there. */
export const joinedName = (...parts: (string | null | undefined)[]) =>
  parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');

export const fullName = ({ firstName, lastName }: Named) => joinedName(firstName, lastName);

/** "Asha's Summary", or "Your Summary" for a person whose name isn't known. */
export const ownTitle = (name: string | null | undefined, title: string) =>
  name?.trim() ? `${name.trim()}'s ${title}` : `Your ${title}`;

/** The first letters of a name's parts, in place of a missing picture. */
export const initials = (...parts: (string | null | undefined)[]) =>
  parts.map((part) => [...(part?.trim() ?? '')][0] ?? '').join('');
