/**
 * One guard for requests that overlap. On a slow line the newest reply may come first, last or never: each one
 * counts until a newer one has brought something, and of the failures only the newest is told.
 */
export function newestReply() {
  let newest = 0;
  let worthless = 0;
  return {
    /** Call it when a request begins. */
    begin: () => {
      const mine = ++newest;
      const isNewest = () => mine === newest && mine > worthless;
      return {
        /** For a reply that leads somewhere: whether nothing has begun since, and nothing was forgotten. */
        isNewest,
        /** For a reply that is kept: whether to keep it, or to tell its failure. */
        counts: (came: boolean) => {
          if (!came) return isNewest();
          if (mine <= worthless) return false;
          worthless = mine - 1;
          return true;
        },
      };
    },
    /** What is still on its way is worth nothing any more: something else is asked for, or was changed here. */
    forget: () => {
      worthless = newest;
    },
  };
}
