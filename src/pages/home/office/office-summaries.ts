/*
 * Builds the four summaries that head office's home shows. Each pairs a permission check with a
 * load, which brings the different answers of the services into one shape of rows, remaining count
 * and progress, and with a function that turns a loaded item into a row. The services are injected
 * once, when the function is called, and the closures keep using them for later loads.
 */
import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { Checklist } from '@/interfaces/shipments/checklist';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { FormsService } from '@/providers/forms/forms.service';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { wholePercent } from '@/util/numbers/whole-percent';
import { checklistRow } from '@/util/shipments/checklist-row';
import { manualsSummary } from '../classic/manuals-summary';
import { Summary } from '../classic/summary';
import { shipmentTimeLeft } from '../classic/time-left';

/** What head office's home asks of each module. */
export function officeSummaries() {
  // Injection works only while the caller is being created, whereas the loads run later; hence the
  // services are taken here and not inside the closures.
  const session = inject(SessionService);
  const translate = inject(TranslateService);
  const announcementsService = inject(AnnouncementsAdmService);
  const formsService = inject(FormsService);
  const checklistService = inject(ChecklistService);

  const announcements = new Summary({
    isAllowed: () => session.hasPermission('list_announcements'),
    load: async () => {
      const { data, meta, read } = await announcementsService.getAnnouncements('PB');
      // The count is the total from the answer's meta data, not the length of the rows received.
      return { data, remaining: meta.total, progress: wholePercent(read) };
    },
    // The spread comes first, so that the rounded `read` replaces the raw one in the row. The
    // loaded announcement itself stays unchanged.
    toRow: (announcement: Announcement) => ({
      ...announcement,
      timeLeft: AnnouncementUtils.getTimeLeft(announcement, translate, { isStore: false }).timeLeft,
      read: wholePercent(announcement.read),
    }),
    failureText: 'common.announcement_load_error',
  });

  const manuals = manualsSummary(() => session.hasPermission('list_manuals'));

  const checklists = new Summary({
    isAllowed: () => session.hasPermission('checklist_list'),
    load: async () => {
      const { data, total } = await checklistService.getChecklistsHomePage();
      // The ratio is converted before rounding, so a string works as well: "66.6" becomes 67. A
      // missing value becomes NaN, which the fallback turns into 0.
      return { data, remaining: total.total, progress: Math.round(Number(total.itemsDeliveredRatio)) || 0 };
    },
    toRow: (checklist: Checklist) => ({
      ...checklistRow(checklist),
      timeLeft: shipmentTimeLeft(checklist, translate),
    }),
    failureText: 'common.unable_load_shipments',
  });

  const forms = new Summary({
    isAllowed: () => session.hasPermission('form_list'),
    load: async () => {
      const { data, total } = await formsService.listHomePage();
      // Unlike the other ratios here, this one is passed on without rounding.
      return { data, remaining: total.total, progress: total.answeredRatio };
    },
    // A form needs no derived fields, so the row is the form itself.
    toRow: (form: ChecklistForm) => form,
    showsAll: true,
    failureText: 'common.unable_load_checklist',
  });

  // The page passes the values of this object on as a list, so the order of the keys is also the
  // order of that list.
  return { announcements, manuals, checklists, forms };
}
