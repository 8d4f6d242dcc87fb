/**
 * One guard for requests that replace each other. Call it when a request begins; what it
 * hands back tells, when the reply is there, whether no newer request has begun since.
 */
export function newestOnly(): () => () => boolean {
  let newest = 0;
  return () => {
    const mine = ++newest;
    return () => mine === newest;
  };
}
