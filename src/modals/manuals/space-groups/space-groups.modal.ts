import { Component, computed, inject, input, linkedSignal, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GroupBadgeComponent } from '@/components/stores/group-badge/group-badge.component';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { toggled } from '@/util/filters/toggled';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import type { OfferedGroup } from '@/util/stores/recipient-choice';

/** Chooses the groups to which a space applies. The opener sends them, and passes `backdropDismiss: false`. */
@Component({
  selector: 'modal-space-groups',
  imports: [DialogFrame, GroupBadgeComponent, TranslatePipe],
  templateUrl: './space-groups.modal.html',
})
export class SpaceGroupsModal {
  readonly manualId = input<number>();
  readonly space = input.required<SpaceEntry>();
  /** Those that receive the manual. */
  readonly groups = input.required<readonly OfferedGroup[]>();
  /** The manual is locked: the space's groups are only shown. */
  readonly active = input(false);

  readonly dialog = inject<DialogRef<{ readonly space: SpaceEntry }>>(DialogRef);
  private readonly notice = inject(NoticeService);

  /** The answer to an earlier question may still come, and changes nothing here. */
  private readonly checkedIds = linkedSignal(() => untracked(this.space().groups)?.map(({ id }) => id) ?? []);
  protected readonly offered = computed(() =>
    this.groups().map((group) => ({ ...group, checked: this.checkedIds().includes(group.id) })),
  );
  protected readonly checked = computed(() => this.offered().filter(({ checked }) => checked));

  protected toggleGroupCheck({ id }: OfferedGroup): void {
    this.checkedIds.update((ids) => toggled(ids, id));
  }

  protected save(): void {
    if (!this.checked().length) {
      this.notice.feedbackByKey('common.warning', 'common.no_group_selected_space');
      return;
    }
    this.space().groups.set(this.checked());
    void this.dialog.close({ space: this.space() });
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
