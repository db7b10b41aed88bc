/*
 * Loads the company's users that match a search and lets the user tick who belongs to the given
 * segment. A search stores its text and restarts the load; the load reads that text, builds new
 * rows and ticks those whose ids are in the choice. The choice is kept apart from the rows,
 * because a search leaves people out and their rows are gone after the next load. A change of
 * ticks therefore has to reach both the rows and the choice.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input, linkedSignal, signal, untracked } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { CheckComponent } from '@/components/list/check/check.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { UserRoundPhotoListComponent } from '@/components/segments/user-round-photo-list/user-round-photo-list.component';
import { GroupChatIcon } from '@/icons/icons/group-chat.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { CompanyUserRow } from '@/interfaces/segments/company-user-row';
import type { Segment } from '@/util/segments/segment';
import type { SegmentUser } from '@/interfaces/segments/segment-records';
import { GraduallyPipe } from '@/pipes/gradually.pipe';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { FilterItem } from '@/util/filters/filter-item';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { photoOf, readAllUsers } from '@/util/segments/company-users';

type UserItem = FilterItem<CompanyUserRow>;

/** Chooses the people of one segment among all of the company. Saving them is for the opener. */
@Component({
  selector: 'segmentation-users-modal',
  imports: [
    CheckComponent,
    DialogFrame,
    GraduallyPipe,
    GroupChatIcon,
    IonIcon,
    ItemComponent,
    ListHeaderComponent,
    ListStateComponent,
    LowerCasePipe,
    PMIcon,
    SearchBoxComponent,
    TranslatePipe,
    UserRoundPhotoListComponent,
  ],
  templateUrl: './segmentation-users.modal.html',
  styleUrl: './segmentation-users.modal.scss',
})
export class SegmentationUsersModal {
  readonly segmentation = input.required<Segment>();
  readonly dialog = inject<DialogRef<{ readonly users: readonly SegmentUser[] }>>(DialogRef);

  private readonly segments = inject(SegmentationService);
  private readonly notice = inject(NoticeService);

  protected readonly textFilter = signal('');
  /** In the order of choice; also those whom the search hides. The segment may be read anew meanwhile. */
  protected readonly selectedList = linkedSignal(() => untracked(this.segmentation().users) ?? []);

  protected readonly listing = new LatestLoad(() => this.fetchUsers(), {
    onFailure: () => this.notice.showError(),
  });
  protected readonly users = computed(() => this.listing.value()?.users ?? []);
  protected readonly total = computed(() => this.listing.value()?.total ?? 0);
  /**
   * Counts ticked rows of the loaded list, so it can be lower than the length of `selectedList`:
   * with five people chosen and two of them found by the search it gives 2.
   */
  protected readonly selected = computed(() => this.users().filter((user) => user.selected()).length);

  ionViewWillEnter(): void {
    void this.search('');
  }

  protected async search(text: string): Promise<void> {
    // Has to come before the restart: `fetchUsers` takes no argument and reads the text from this
    // signal.
    this.textFilter.set(text);
    await this.notice.whileLoading(() => this.listing.restart());
  }

  protected choose(users: readonly UserItem[], isChosen: boolean): void {
    // Rows already in the wanted state drop out. Otherwise ticking three rows of which one is
    // ticked would add that person to the choice a second time.
    const changed = users.filter((user) => user.selected() !== isChosen);
    for (const user of changed) user.selected.set(isChosen);
    const entries = changed.map(({ otherData, image }) => ({ id: otherData.id, image }));
    // New people go to the end, which keeps the order of choice. Removal goes by id, since the
    // entries may stem from the segment and not from these rows.
    this.selectedList.update((list) =>
      isChosen ? [...list, ...entries] : list.filter(({ id }) => !entries.some((entry) => entry.id === id)),
    );
  }

  private async fetchUsers(): Promise<{ users: UserItem[]; total: number }> {
    // Read once before the wait, so the pages of one load share the same text even if the search
    // changes meanwhile.
    const search = this.textFilter();
    const { rows, total } = await readAllUsers((page) => this.segments.getUsers(null, search, page));
    // Read after the pages have arrived, so that a tick made during the load shows on the new rows
    // too.
    const chosen = new Set(this.selectedList().map(({ id }) => id));
    const users = rows.map((row) => {
      const user = new FilterItem({ id: row.id, title: row.fullName, image: photoOf(row), otherData: row });
      user.selected.set(chosen.has(row.id));
      return user;
    });
    return { users, total };
  }
}
