/** A browser's window turns as it likes. */
export const allowTurning = () => undefined;
export const lockUpright = () => undefined;
