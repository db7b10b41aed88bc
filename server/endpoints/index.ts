/*
 * Passes one router to the function of each endpoint family, so that a single call sets up the
 * routes of them all.
 */
import type { Router } from '../router.ts';
import { accountEndpoints } from './account.ts';
import { announcementEndpoints } from './announcements.ts';
import { checklistEndpoints } from './checklists.ts';
import { configurationEndpoints } from './configuration.ts';
import { dashboardEndpoints } from './dashboard.ts';
import { evidenceEndpoints } from './evidences.ts';
import { manualEndpoints } from './manuals.ts';
import { notificationEndpoints } from './notifications.ts';
import { recoveryEndpoints } from './recovery.ts';
import { reportEndpoints } from './reports.ts';
import { sessionEndpoints } from './session.ts';

/** One file for each family of endpoints. */
export function registerEndpoints(router: Router): void {
  // A new family needs both an import above and a call here. The calls run one after the other, so
  // an exception in one keeps those after it from running.
  accountEndpoints(router);
  announcementEndpoints(router);
  checklistEndpoints(router);
  configurationEndpoints(router);
  dashboardEndpoints(router);
  evidenceEndpoints(router);
  manualEndpoints(router);
  notificationEndpoints(router);
  recoveryEndpoints(router);
  reportEndpoints(router);
  sessionEndpoints(router);
}
