/*
 * Offers two orders, by status or by name, in a sort sheet and closes with the one chosen.
 * Cancelling also closes with a result, whose `sortBy` is null, so the opener can tell it from a
 * choice.
 */
import { Component, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type SortChoice, SortSheetComponent } from '@/components/sort-sheet/sort-sheet.component';
import { StatusTagIcon } from '@/icons/icons/status-tag.icon';
import { DialogRef } from '@/util/navigation/dialog-ref';

type SortBy = 'status' | 'name';

/** The order of an announcement's results on a phone. */
@Component({
  selector: 'modal-announcements-sort',
  imports: [SortSheetComponent],
  template: `
    <pm-sort-sheet
      [choices]="choices"
      [sortBy]="sortBy()"
      (chosen)="dialog.close({ sortBy: $event })"
      (cancelled)="dialog.close({ sortBy: null })"
    />
  `,
})
export class AnnouncementsSortModal {
  private readonly translate = inject(TranslateService);

  /** The order in force. */
  readonly sortBy = input<string | null>();

  readonly dialog = inject<DialogRef<{ readonly sortBy: SortBy | null }>>(DialogRef);

  /**
   * The texts are translated once, when the dialog is created, and don't follow a later change of
   * language. This field reads `translate` while it is initialized, so it has to stay below it.
   */
  protected readonly choices: readonly SortChoice<SortBy>[] = [
    {
      value: 'status',
      icon: StatusTagIcon,
      title: this.translate.instant('announcement.standard'),
      subtitle: this.translate.instant('announcement.from_unopened_to_read'),
    },
    {
      value: 'name',
      icon: StatusTagIcon,
      title: this.translate.instant('announcement.alphabetical'),
      subtitle: this.translate.instant('announcement.asc_alphabetical'),
    },
  ];
}
