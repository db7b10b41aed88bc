/*
 * Lets the user choose spaces by category and emits the choice per category. A search restarts the
 * paged list; each record that arrives becomes a SpaceCategory, which gets its earlier choice from
 * the input and loads its own spaces. Taps change the category and then call report(), which joins
 * what is listed with what was chosen elsewhere. Choosing whole categories may need further loads,
 * so it runs as bulk work and reports at its end. The owner has to pass the emitted choice back
 * in, as rows made later start from it.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, Injector, input, type OnInit, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckComponent } from '@/components/list/check/check.component';
import { GroupComponent } from '@/components/list/group/group.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import type { ReportableSpace, ReportSpaceCategory } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { BulkWork } from '@/util/filters/bulk-work';
import { ChosenSpaces } from '@/util/filters/chosen-spaces';
import type { FilterItem } from '@/util/filters/filter-item';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';
import { InputFilterComponent } from '../input-filter/input-filter.component';
import { chooseWhole, MemberItem } from '@/util/filters/paged-group';
import { SpaceCategory } from './space-category';

/** Lists the spaces of some manuals by category. Any number of them is chosen for a report, or whole categories. */
@Component({
  selector: 'pm-space-filter',
  imports: [
    CheckComponent,
    FiltersHeaderComponent,
    GroupComponent,
    InputFilterComponent,
    ItemComponent,
    ListHeaderComponent,
    LowerCasePipe,
    ListStateComponent,
    PMIcon,
    TranslatePipe,
  ],
  templateUrl: './space-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class SpaceFilterComponent implements OnInit {
  readonly manuals = input<readonly FilterId[]>([]);
  readonly selected = input<readonly (ChosenSpaces | null)[]>([]);
  readonly showSearchInput = input(false);
  readonly onChange = output<readonly ChosenSpaces[]>();

  private readonly reports = inject(ReportFiltersService);
  private readonly notice = inject(NoticeService);
  private readonly injector = inject(Injector);
  private readonly bulkWork = inject(BulkWork);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly searchedText = signal<string | undefined>(undefined);
  protected readonly categories = new PagedList((page) => this.loadCategories(page));
  protected readonly chosen = computed(() => this.categories.rows().filter(({ selected }) => selected()));

  ngOnInit(): void {
    this.search();
  }

  /** What is still being chosen arrives first: it would be lost with its rows. */
  protected search(text?: string): void {
    void this.notice.whileLoading(async () => {
      await this.bulkWork.finished();
      // Set only after the wait, because loadCategories() reads it for each page. Changed during a
      // running selectAll(), it would mix the pages of two searches.
      this.searchedText.set(text);
      await this.categories.restart();
    });
  }

  protected toggle(category: SpaceCategory): void {
    // Choosing may have to fetch the spaces, so choose() reports when that is done. Giving up
    // needs no load and is reported at once.
    if (!category.selected()) return this.choose(async () => [category]);
    category.unchoose();
    this.report();
  }

  protected toggleSpace(category: SpaceCategory, space: FilterItem): void {
    category.toggle(space);
    this.report();
  }

  /** Also those that have not arrived yet. */
  protected selectAll(): void {
    this.choose(() => this.categories.loadAll());
  }

  /**
   * Gives up the listed categories alone. Those that the search hides stay, since report() adds
   * them again.
   */
  protected unselectAll(): void {
    this.unselectListed();
    this.report();
  }

  /** Drops the whole choice, also what a search hides. */
  clear(): void {
    this.unselectListed();
    // Emits directly, as report() would bring back the categories that are not listed.
    this.onChange.emit([]);
  }

  private unselectListed(): void {
    for (const category of this.categories.rows()) category.unchoose();
  }

  /**
   * Takes a function, so that the loading of the categories also falls within the bulk work. The
   * report comes once, after all of them are chosen.
   */
  private choose(categories: () => Promise<readonly SpaceCategory[]>): void {
    void this.bulkWork.run(async () => {
      await chooseWhole(await categories());
      this.report();
    });
  }

  /** What was chosen before stays, where it lies on a page that is not loaded or outside the search. */
  private report(): void {
    const rows = this.categories.rows();
    const listed = this.chosen().map(
      ({ otherData, chosen }) => new ChosenSpaces(otherData, [...chosen().values()]),
    );
    // Say A, B and C were chosen, and A and B are listed, but only A is still chosen. Then A comes
    // from its row and C from the input, while B is left out because its row has the last word.
    // Null entries are skipped.
    const unlisted = this.selected().flatMap((given) =>
      given && !rows.some(({ id }) => sameId(id, given.id)) ? given : [],
    );
    this.onChange.emit([...listed, ...unlisted]);
  }

  private async loadCategories(page: number): Promise<Page<SpaceCategory>> {
    const answer = await this.reports.getSpaceCategories({
      search: this.searchedText(),
      manual: this.manuals(),
      page,
    });
    return readPage(answer, (category) => this.toCategory(category));
  }

  private toCategory(record: ReportSpaceCategory): SpaceCategory {
    // Looked up when the row is made, so after a new search a category has the choice last passed
    // in.
    const before = this.selected().find((chosen) => sameId(chosen?.id, record.categoryId));
    // The load refers to the category declared just below, so it must not run before that line.
    // The injector is handed over because rows are made after a wait, where inject() no longer
    // works.
    const spaces = new PagedList(() => this.loadSpaces(category), { injector: this.injector });
    const category: SpaceCategory = new SpaceCategory(record, spaces, before?.otherData.selectedSpaces ?? []);
    return category;
  }

  /** All at once. */
  private async loadSpaces(category: SpaceCategory): Promise<Page<MemberItem<ReportableSpace>>> {
    // Asks for a page as large as the category: one with 45 spaces requests 45, which is why the
    // last page is 1.
    const { data, total } = await this.reports.getSpaces({
      manual: this.manuals(),
      group: category.id,
      page: 1,
      size: category.otherData.totalSpace,
    });
    // A space keeps no flag of its own but asks its category, so the two can't disagree.
    const rows = data.map(
      (space) =>
        new MemberItem({ id: space.id, title: space.nm_space, otherData: space }, () =>
          category.holds(space.id),
        ),
    );
    return { rows, total, lastPage: 1 };
  }
}
