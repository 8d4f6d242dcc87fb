export const SOMETHING_WENT_WRONG = 'Oops, something went wrong. Please try again. ';

/** Whether a reply is a web page: no server of ours says anything in that way, something in between has sent it. */
export const isWebPage = (reply: unknown) => typeof reply === 'string' && /^\s*<(!doctype|html)\b/i.test(reply);

/** Why a request was refused: in the server's own words, or else by the status. */
export const refusalText = (text: string, status: number | undefined) =>
  text && !isWebPage(text) ? text : `${SOMETHING_WENT_WRONG}${status ?? ''}`;
