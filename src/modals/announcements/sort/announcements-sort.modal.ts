import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StatusTagIcon } from '@/icons/icons/status-tag.icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

const CHOICES = [
  { value: 'status', title: 'announcement.standard', subtitle: 'announcement.from_unopened_to_read' },
  { value: 'name', title: 'announcement.alphabetical', subtitle: 'announcement.asc_alphabetical' },
] as const;

type SortBy = (typeof CHOICES)[number]['value'];

/** The order of an announcement's results on a phone. */
@Component({
  selector: 'modal-announcements-sort',
  imports: [DialogFrame, StatusTagIcon, TranslatePipe],
  templateUrl: './announcements-sort.modal.html',
  styleUrl: './announcements-sort.modal.scss',
})
export class AnnouncementsSortModal {
  /** The order in force. */
  readonly sortBy = input<string | null>();

  readonly dialog = inject<DialogRef<{ readonly sortBy: SortBy | null }>>(DialogRef);

  protected readonly choices = CHOICES;

  protected selectSort(sortBy: SortBy): void {
    void this.dialog.close({ sortBy });
  }

  protected cancel(): void {
    void this.dialog.close({ sortBy: null });
  }
}
