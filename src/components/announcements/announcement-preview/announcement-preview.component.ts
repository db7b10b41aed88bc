/*
 * Wraps `AnnouncementBodyComponent` for reading alone: it passes on the announcement and the bare
 * types of its media. Of the body's outputs it listens to downloads alone, so video events, audio
 * progress and presses on the cover have no effect outside the body. `mark` is left at its
 * default, so no card is highlighted as pending.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AnnouncementAttachment } from '@/interfaces/announcements/announcement-attachment';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { StoredFileService } from '@/util/file/stored-file.service';
import { AnnouncementBodyComponent } from '../announcement-body/announcement-body.component';

/** An announcement as a store will see it, without the store's actions. */
@Component({
  selector: 'pm-announcement-preview',
  imports: [AnnouncementBodyComponent],
  template: `
    <pm-announcement-body
      [isWeb]="isWeb()"
      [announcement]="announcement()"
      [medias]="medias()"
      (downloadFile)="downloadAttach($event)"
    />
  `,
  styles: ':host { display: block; margin-inline: auto }',
  host: { class: 'pm-narrow' },
})
export class AnnouncementPreviewComponent {
  readonly isWeb = input(false);
  readonly announcement = input.required<Announcement>();

  private readonly files = inject(StoredFileService);

  /** Without the colours of anybody's progress. */
  protected readonly medias = computed(() =>
    AnnouncementUtils.getMediaAnnouncement(this.announcement().attachments).map(({ type }) => ({ type })),
  );

  /**
   * The body hands over the whole attachment, of which the address and the id are passed on;
   * nothing here waits for the result.
   */
  protected downloadAttach({ url, attachment_id }: AnnouncementAttachment): void {
    void this.files.open(url, attachment_id);
  }
}
