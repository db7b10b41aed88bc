import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Announcement } from '@/interfaces/announcements/announcement';

/** An announcement as a store will see it, without the store's actions. */
@Component({
  selector: 'pm-announcement-preview',
  imports: [TranslatePipe],
  template: `<p>{{ 'common.page_not_built' | translate }}</p>`,
})
export class AnnouncementPreviewComponent {
  readonly isWeb = input(false);
  readonly announcement = input.required<Announcement>();
}
