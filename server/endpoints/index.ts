import type { Router } from '../router.ts';
import { accountEndpoints } from './account.ts';
import { configurationEndpoints } from './configuration.ts';
import { dashboardEndpoints } from './dashboard.ts';
import { recoveryEndpoints } from './recovery.ts';
import { reportEndpoints } from './reports.ts';
import { sessionEndpoints } from './session.ts';

/** One file for each family of endpoints. */
export function registerEndpoints(router: Router): void {
  accountEndpoints(router);
  configurationEndpoints(router);
  dashboardEndpoints(router);
  recoveryEndpoints(router);
  reportEndpoints(router);
  sessionEndpoints(router);
}
