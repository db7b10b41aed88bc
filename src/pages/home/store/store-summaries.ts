import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import { AnnouncementsStoreService } from '@/providers/announcements/announcements-store.service';
import { FormsStoreService } from '@/providers/forms/forms-store.service';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { manualsSummary } from '../classic/manuals-summary';
import { Summary } from '../classic/summary';
import { shipmentTimeLeft } from '../classic/time-left';

/** What a store's home asks of each module. */
export function storeSummaries() {
  const session = inject(SessionService);
  const translate = inject(TranslateService);
  const announcementsService = inject(AnnouncementsStoreService);
  const formsService = inject(FormsStoreService);
  const checklistService = inject(ChecklistStoreViewService);

  const announcements = new Summary({
    isAllowed: () => session.hasPermission('list_announcements'),
    load: async () => {
      const { data, meta } = await announcementsService.getAnnouncements('PB');
      return { data, remaining: meta.total };
    },
    toRow: (announcement: Announcement) => ({
      ...announcement,
      timeLeft: AnnouncementUtils.getTimeLeft(announcement, translate).timeLeft,
    }),
    failureText: 'common.announcement_load_error',
  });

  const manuals = manualsSummary();

  const checklists = new Summary({
    isAllowed: () => session.hasPermission('checklist_list'),
    load: async () => {
      const { data, meta } = await checklistService.getChecklists('', ChecklistStatusEnum.PENDING, 1);
      return { data, remaining: meta.total };
    },
    toRow: (checklist: ChecklistStore) => ({
      ...checklist,
      timeLeft: shipmentTimeLeft(checklist, translate),
    }),
    failureText: 'common.unable_load_shipments',
  });

  const forms = new Summary({
    isAllowed: () => session.hasPermission('form_answer'),
    load: async () => {
      const { data, total } = await formsService.listHomePage();
      return { data, remaining: total };
    },
    toRow: (form: ChecklistForm) => form,
    showsAll: true,
    failureText: 'common.unable_load_checklist',
  });

  return { announcements, manuals, checklists, forms };
}
