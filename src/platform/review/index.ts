/** Asks for a rating in the app's store; a browser has none. */
export const askForReview = async (): Promise<boolean> => false;
