/** Whether a shown page may go there by itself. All other addresses belong to other apps. */
export const staysInPage = (address: string) => /^(?:https?|about|data|blob):/i.test(address);
