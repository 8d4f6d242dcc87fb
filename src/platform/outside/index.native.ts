import { send } from './send';

/** Tells the local server what would go to an outside service. Nobody waits for it. */
export const tellOutside = (service: string, report: object) => send([{ service, ...report }]);

/** The same, for what can't wait. */
export const tellAtOnce = tellOutside;
