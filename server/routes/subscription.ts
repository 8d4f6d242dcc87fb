import type { Service } from '../service';
import { leaves } from './coaches';
import { labTests } from './labTests';
import { referral } from './referral';
import { sessions } from './sessions';
import { shop } from './shop';

/** What the API keeps under one address: sessions with coaches, and what is bought. */
export const subscription: Service = (app, server) => {
  sessions(app, server);
  leaves(app, server);
  labTests(app, server);
  shop(app, server);
  referral(app, server);
};
