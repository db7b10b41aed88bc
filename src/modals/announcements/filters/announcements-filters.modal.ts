import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AnnouncementResultsFilter } from '@/interfaces/announcements/announcement-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Narrows the results of an announcement to some states, groups or people. */
@Component({
  selector: 'modal-announcements-filters',
  imports: [DialogFrame, TranslatePipe],
  templateUrl: './announcements-filters.modal.html',
})
export class AnnouncementsFiltersModal {
  readonly announcement = input.required<Pick<Announcement, 'id'>>();

  readonly dialog = inject<DialogRef<AnnouncementResultsFilter>>(DialogRef);
}
