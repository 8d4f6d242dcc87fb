import { findBrowser } from '../scripts/browser';
import { buildForBrowser } from '../scripts/build';

/** Runs once before all walks: the browser and the built app that every worker uses. */
export default async function prepare() {
  process.env.WALK_BROWSER = JSON.stringify(await findBrowser());
  buildForBrowser();
}
