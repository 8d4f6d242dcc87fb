/*
 * Builds before the server loads, which a static import would reverse.
 */
import { buildForBrowser } from './build';

buildForBrowser();
void import('../server/main');
