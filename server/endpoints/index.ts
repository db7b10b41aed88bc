import type { Router } from '../router.ts';
import { configurationEndpoints } from './configuration.ts';
import { dashboardEndpoints } from './dashboard.ts';
import { reportEndpoints } from './reports.ts';
import { sessionEndpoints } from './session.ts';

/** One file for each family of endpoints. */
export function registerEndpoints(router: Router): void {
  configurationEndpoints(router);
  dashboardEndpoints(router);
  reportEndpoints(router);
  sessionEndpoints(router);
}
