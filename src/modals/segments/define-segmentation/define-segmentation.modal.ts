/*
 * Keeps the whole segment tree with its choices in one loader and the hits of a search in another.
 * A search yields ids, which are mapped back to the nodes of the tree, so a choice made among the
 * hits is a choice in the tree itself. Entering the view starts the first search, which makes sure
 * of the tree before it asks for hits. Applying collects the ids from the tree, whatever the
 * search displays, and closing otherwise answers with an empty object.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ShownProfile } from '@/components/info-profile/info-profile.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { SegmentFilters, SegmentRecord } from '@/interfaces/segments/segment-records';
import type { SegmentSelection } from '@/interfaces/segments/segment-selection';
import { SegmentationService, segmentsIn } from '@/providers/segments/segmentation.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { onRepeatedBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { SegmentationUtils } from '@/util/segments/segmentation-utils';
import { PickerUsers } from './picker-users';
import { getIdsSelected, SegmentChoice } from './segment-choice';
import { SegmentChoiceRow } from './segment-choice-row';

/** Chooses segments of the company's tree, for a manual or for users. Without `segmentations` nothing is to change. */
@Component({
  selector: 'define-segmentation-modal',
  imports: [
    DialogFrame,
    ListHeaderComponent,
    ListStateComponent,
    PickerUsers,
    PMIcon,
    SearchBoxComponent,
    SegmentChoiceRow,
    TranslatePipe,
  ],
  templateUrl: './define-segmentation.modal.html',
  styleUrl: './define-segmentation.modal.scss',
})
export class DefineSegmentationModal {
  readonly segmentationSelected = input<readonly number[]>([]);
  readonly readonly = input(false);
  readonly filter = input<SegmentFilters>();
  /** Whose segments are chosen. */
  readonly users = input<readonly ShownProfile[]>([]);
  /** Given when all users are meant, of whom `users` may be a part. */
  readonly usersSelectedCount = input<number>();
  readonly dialog = inject<DialogRef<Partial<SegmentSelection>>>(DialogRef);

  private readonly segments = inject(SegmentationService);
  private readonly notice = inject(NoticeService);
  private readonly onFailure = () => this.notice.showError();

  protected readonly textFilter = signal('');
  protected readonly showSearchInput = signal(false);

  /** Holds the choice. It is read once and without a search, so that what a search hides stays chosen. */
  protected readonly tree = new LatestLoad(
    async () =>
      (await this.fetch('')).map((record) => new SegmentChoice(record, this.segmentationSelected())),
    { onFailure: this.onFailure },
  );
  /** What the search in force has found. */
  protected readonly found = new LatestLoad(() => this.fetch(this.textFilter()), {
    onFailure: this.onFailure,
  });
  /**
   * The tree flattened, each parent ahead of those below it, so that hits can be found at any
   * depth.
   */
  private readonly nodes = computed(() => this.tree.value()?.flatMap((root) => root.subtree()) ?? []);

  /**
   * Hits come first, then the roots of the tree, then nothing while neither is loaded. A search
   * without hits gives an empty list, which is not nullish, so the roots do not come back. An id
   * that the tree lacks is dropped.
   */
  protected readonly segmentationList = computed(
    () =>
      this.found.value()?.flatMap(({ id }) => this.nodes().filter((node) => node.id === id)) ??
      this.tree.value() ??
      [],
  );
  /**
   * Counts the listed rows, not what lies below them: with three roots listed, chosen children do
   * not raise it above 3.
   */
  protected readonly selected = computed(
    () => this.segmentationList().filter((node) => node.selected()).length,
  );
  /**
   * Needs every listed row to be chosen, so 2 of 3 is not enough. The test for more than zero
   * keeps an empty list from passing as 0 of 0.
   */
  protected readonly offersClearing = computed(
    () => !this.readonly() && this.selected() > 0 && this.selected() === this.segmentationList().length,
  );

  constructor() {
    onRepeatedBackButton(() => this.closeModal());
  }

  ionViewWillEnter(): void {
    // A search text in the given filter becomes the first search; without one the whole tree is
    // listed.
    void this.search(this.filter()?.q ?? '');
  }

  protected async search(text: string): Promise<void> {
    this.textFilter.set(text);
    await this.notice.whileLoading(() => this.loadData());
  }

  protected toggleSearchInput(): void {
    this.showSearchInput.update((isShown) => !isShown);
  }

  protected selectSegmentation(node: SegmentChoice, isChosen?: boolean): void {
    // Choices from the rows and from clearing both pass here, so this one test keeps a read-only
    // picker unchanged. Without isChosen the node toggles itself.
    if (!this.readonly()) node.select(isChosen);
  }

  protected unselectAllSegmentation(): void {
    for (const node of this.segmentationList()) this.selectSegmentation(node, false);
  }

  /** Ends the search, and leaves the choice as it is. */
  protected clearFilters(): void {
    this.textFilter.set('');
    // Without hits the list falls back to the roots, and no request is needed for that.
    this.found.clear();
  }

  /** Without a tree, three empty lists would have the opener remove every segment. */
  protected apply(): void {
    const tree = this.tree.value();
    void this.dialog.close(tree ? { segmentations: getIdsSelected(tree) } : {});
  }

  protected closeModal(): void {
    void this.dialog.close({});
  }

  private async loadData(): Promise<void> {
    // The hits are matched against the nodes, so without a tree there is nothing to search in.
    if (!(await this.tree.ensure())) return;
    if (this.textFilter()) await this.found.reload();
    else this.found.clear();
    // Rows opened during the former search start closed again.
    for (const node of this.nodes()) node.opened.set(false);
  }

  private async fetch(q: string): Promise<readonly SegmentRecord[]> {
    // The text given here overrides the one in the filter: with a filter whose q is 'north', the
    // tree is fetched with an empty q and the first search with 'north'. Other fields of the
    // filter hold for both.
    const filter = q || this.filter() ? { ...this.filter(), q } : null;
    return segmentsIn(await this.segments.list(SegmentationUtils.formatterFilters(filter)));
  }
}
