export const SOMETHING_WENT_WRONG = 'Oops, something went wrong. Please try again. ';
