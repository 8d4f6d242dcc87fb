import { SOON } from './ask';
import { sessionIsCurrent, sessionStamp } from './session';

/** Changes on their way to the server: a list that is loaded before they arrive would not know of them. */
export function changesUnderWay() {
  let waiting: { session: number; change: Promise<unknown> }[] = [];
  return {
    add(change: Promise<unknown>) {
      const one = { session: sessionStamp(), change };
      waiting.push(one);
      void change.finally(() => (waiting = waiting.filter((other) => other !== one)));
    },
    /** Ends once all have arrived, or after a while. Those of somebody who has signed out are never answered. */
    arrived(): Promise<unknown> {
      const own = waiting.filter(({ session }) => sessionIsCurrent(session));
      return Promise.race([
        Promise.all(own.map(({ change }) => change)),
        new Promise((resolve) => setTimeout(resolve, SOON)),
      ]);
    },
  };
}
