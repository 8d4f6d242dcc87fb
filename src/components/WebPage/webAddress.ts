/** The address of a page on the web, or nothing: other kinds of address could run scripts in the app. */
export function webAddress(url: string | undefined): string | undefined {
  return url && /^https?:\/\//i.test(url) ? url : undefined;
}
