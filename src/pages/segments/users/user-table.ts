import { computed, inject, Injectable, linkedSignal, signal } from '@angular/core';
import { UserService } from '@/providers/account/user.service';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { readAllUsers } from '@/util/segments/company-users';
import { UserTableRow } from './user-table-row';

/** The company's users page by page, which of them are marked, and what is done to those. */
@Injectable()
export class UserTable {
  private readonly segments = inject(SegmentationService);
  private readonly users = inject(UserService);
  private readonly notice = inject(NoticeService);

  readonly textFilter = signal('');
  readonly filterActive = signal(false);
  readonly selectedColumn = signal('fullName');

  /** Each page keeps the question that it answers: the box may hold another text by now. */
  readonly list = new PagedList(
    async (page) => {
      const [search, order] = [this.textFilter(), this.selectedColumn()];
      const ask = (number: number) => this.segments.getUsers(null, search, number, order);
      return { ...readPage(await ask(page), (record) => new UserTableRow(record)), answer: { ask, search } };
    },
    { onFailure: () => this.notice.showError(), renews: (): boolean => !this.marked().length },
  );
  readonly usersList = this.list.rows;
  readonly marked = computed(() => this.usersList().filter((user) => user.selected()));
  readonly isPageMarked = computed(
    () => !!this.marked().length && this.marked().length === this.usersList().length,
  );
  /** The marks stand for the users of all pages. That ends with the rows on which they were set. */
  readonly areAllRecordsMarked = linkedSignal({ source: this.usersList, computation: () => false });

  loadData(page = this.list.page()): Promise<void> {
    return this.list.showPage(page);
  }

  /** For another try with the users who are marked. Rows of another search are not marked. */
  async reloadMarked(): Promise<void> {
    const marked = new Set(this.marked().map(({ id }) => id));
    const areAllMarked = this.areAllRecordsMarked();
    const search = this.list.answer()?.search;
    await this.loadData();
    if (this.list.answer()?.search !== search) return;
    const users = this.usersList().filter(({ id }) => marked.has(id));
    this.mark(users, true);
    // The user may have gone on to another page.
    this.areAllRecordsMarked.set(areAllMarked && this.isPageMarked());
  }

  search(): Promise<void> {
    this.filterActive.set(true);
    return this.loadData(1);
  }

  removeFilter(): Promise<void> {
    this.textFilter.set('');
    this.filterActive.set(false);
    return this.loadData(1);
  }

  selectUser(user: UserTableRow): void {
    this.mark([user], !user.selected());
  }

  selectAllUsers(): void {
    this.mark(this.usersList(), !this.isPageMarked());
  }

  selectAllUsersFooter(): void {
    const isMarked = !this.areAllRecordsMarked();
    this.mark(this.usersList(), isMarked);
    this.areAllRecordsMarked.set(isMarked);
  }

  /**
   * The marked users end with exactly these segments. They come first, so that a failure leaves nobody without any.
   * Rejects with the first failure, once all has been answered.
   */
  async replaceSegments(segmentIds: readonly number[]): Promise<void> {
    const users = await this.markedOnAllPages();
    await this.segments.saveUsers(
      segmentIds,
      users.map(({ id }) => id),
    );
    const removals = users.flatMap(({ id, levels }) => {
      const held = levels.flat().map((segment) => segment.id);
      const dropped = held.filter((segment) => !segmentIds.includes(segment));
      return dropped.length ? [this.segments.deleteUsers(dropped, [id])] : [];
    });
    await Promise.allSettled(removals);
    await Promise.all(removals);
  }

  /** After a failure, which is told, the rows stay active. */
  async deactivate(users: readonly UserTableRow[]): Promise<void> {
    await this.users
      .updateUses(
        users.map(({ id }) => id),
        '0',
      )
      .then(
        () => users.forEach(({ isStoredActive }) => isStoredActive.set(false)),
        () => this.notice.showError(),
      );
  }

  /** After a failure, which is told, the switch goes back to what the server has. */
  async toggleUserStatus(user: UserTableRow): Promise<void> {
    const press = { isActive: !user.active() };
    user.press.set(press);
    await user.switching
      .take(() => this.users.updateUses(user.id, press.isActive ? '1' : '0'))
      .then(
        () => user.isStoredActive.set(press.isActive),
        () => this.notice.showError(),
      );
    if (user.press() === press) user.press.set(null);
  }

  private mark(users: readonly UserTableRow[], isMarked: boolean): void {
    for (const { selected } of users) selected.set(isMarked);
    this.areAllRecordsMarked.set(false);
  }

  private async markedOnAllPages(): Promise<readonly UserTableRow[]> {
    const asked = this.list.answer();
    if (!asked || !this.areAllRecordsMarked() || this.list.lastPage() === 1) return this.marked();
    return (await readAllUsers(asked.ask)).rows.map((record) => new UserTableRow(record));
  }
}
