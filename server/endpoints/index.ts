import type { Router } from '../router.ts';
import { configurationEndpoints } from './configuration.ts';
import { sessionEndpoints } from './session.ts';

/** One file for each family of endpoints. */
export function registerEndpoints(router: Router): void {
  configurationEndpoints(router);
  sessionEndpoints(router);
}
