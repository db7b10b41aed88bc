/*
 * Shows items as editable rows and links the marked ones to a shipment. `type` decides which of
 * two row lists the table works on: the library's, loaded on entry, or a new one that starts with
 * a blank row. Adding, sorting and sending go through that same choice. Rows are stored through
 * `RowSaves`, and both the photo dialog and the final request wait for it, since they need the ids
 * of stored items.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { ItemEditingService } from '@/util/shipments/item-editing.service';
import { readLibraryChoice } from '@/util/shipments/library-choice';
import { ITEMS_NOT_CHOSEN, ITEMS_NOT_FOUND } from '@/util/shipments/library-texts';
import { compareItemsNumber, compareItemsString, readSort } from '@/util/sort/sort';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ItemRow } from './item-row';
import { ItemRowComponent } from './item-row.component';
import { RowSaves } from './row-saves';

const NAME_FIRST = [
  'Ops!',
  'Para modificar a imagem é necessário primeiro o preenchimento do nome.',
] as const;

/** Empty lines fill the table up to ten, and two always follow its last row. */
const FEWEST_LINES = 10;
/**
 * With 3 rows 7 empty lines follow, with 12 rows 2. `emptyLines` holds one fewer, 6 and 1, because
 * the line with the button is counted apart.
 */
const FEWEST_EMPTY_LINES = 2;

/** Gives a shipment its items: chosen from the company's library ("lib"), or newly written into it ("add"). */
@Component({
  selector: 'page-item-list',
  imports: [
    IonContent,
    IonIcon,
    ItemRowComponent,
    SortHeaderComponent,
    TableComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './item-list.page.html',
  styleUrl: './item-list.page.scss',
  providers: [RowSaves],
})
export class ItemListPage {
  readonly checklistId = input.required<number>();
  readonly type = input.required<'lib' | 'add'>();

  private readonly server = inject(ChecklistItemService);
  private readonly editing = inject(ItemEditingService);
  private readonly notice = inject(NoticeService);
  private readonly saves = inject(RowSaves);
  private readonly page = inject(PageRef);
  private readonly lifetime = new Lifetime();
  private readonly loading = new Action({
    coversScreen: true,
    // Without its items the page has nothing to offer, so it closes after the notice.
    onFailure: () => {
      this.notice.showFeedback(...ITEMS_NOT_FOUND, 'error');
      this.cancel();
    },
  });
  private readonly confirming = new Action({
    coversScreen: true,
    // The page stays open here, with its marks, so the user can send them again.
    onFailure: () => this.notice.showFeedback(...ITEMS_NOT_CHOSEN, 'error'),
  });
  private readonly openingPhotos = new Action();

  private readonly items = signal<readonly ItemRow[]>([]);
  private readonly itensNewlist = signal<readonly ItemRow[]>([new ItemRow()]);
  /**
   * Yields the signal itself and not its rows, so that callers can update whichever list is shown.
   * `currentTable` needs the second call to read the rows.
   */
  private readonly workingTable = computed(() => (this.isLibrary() ? this.items : this.itensNewlist));

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly session = inject(SessionService);
  protected readonly isLibrary = computed(() => this.type() === 'lib');
  protected readonly currentTable = computed(() => this.workingTable()());
  protected readonly sort = signal('name');
  /** Those below the one with the button. */
  protected readonly emptyLines = computed(() =>
    Array.from({ length: Math.max(FEWEST_LINES - this.currentTable().length, FEWEST_EMPTY_LINES) - 1 }),
  );
  /**
   * A marked row without an id does not count, as the request could not name its item.
   */
  protected readonly itsValid = computed(() => this.currentTable().some((row) => row.checked() && row.id()));

  constructor() {
    inject(UsageTrackingService).screen('Acessou a listagem de itens de envio');
  }

  ionViewWillEnter(): void {
    // Each entry replaces the library's rows with newly read ones. Newly written rows have no such
    // source and are left alone.
    if (this.isLibrary()) void this.loading.run(() => this.loadItems());
  }

  protected addItem(): void {
    this.workingTable().update((rows) => [...rows, new ItemRow()]);
  }

  /** Once: a row stays in its place while it is typed in. */
  protected changeOrdenation(sort: string): void {
    const { column, order } = readSort(sort);
    // Values are compared as numbers, for as texts "10" would stand before "9".
    const compare =
      column === 'value'
        ? compareItemsNumber(column, order)
        : compareItemsString(column as 'code' | 'name', order);
    // Sorts a copy: sorting in place would keep the same array, and the signal would not notice a
    // change.
    this.workingTable().update((rows) => [...rows].sort((a, b) => compare(a.item(), b.item())));
  }

  /** The dialog saves the whole item, so that must be stored, and as others have changed it meanwhile. */
  protected async openItemDetails(row: ItemRow): Promise<void> {
    // An item without a name is turned away before any attempt to save it.
    if (!row.item().name) return this.notice.showFeedback(...NAME_FIRST, 'warning');
    await this.openingPhotos.run(async () => {
      // If the row could not be saved, the dialog stays shut.
      if (!(await this.saves.trySaveItem(row))) return;
      await this.saves.follow(row);
      const id = row.id();
      // The id is read after the save, since a new row has none before. The page may have been
      // left while the save was under way, and then no dialog must open.
      if (id && !this.lifetime.hasEnded) await this.editing.openPhotos(id, row.item);
    });
  }

  protected async saveItemsSelected(): Promise<void> {
    // Set as the last step of the action, so it stays false if the saves do not finish or the
    // request fails, and the page then remains open.
    let isSent = false;
    await this.confirming.run(async () => {
      // Saves still under way must end first, or a new row could be passed over for want of its
      // id.
      if (!(await this.saves.finish(this.currentTable()))) return;
      const marks = new Map<number, boolean>();
      for (const row of this.currentTable()) {
        // A row is sent if it has both an id and a mark, and a mark of false is sent like one of
        // true. Of rows with id 7 and true, id 8 and null, no id and true, only 7 goes. Should an
        // id occur twice, the later row decides.
        const [id, mark] = [row.id(), row.mark()];
        if (id !== null && mark !== null) marks.set(id, mark);
      }
      await this.server.associateItensToChecklist(this.checklistId(), marks);
      isSent = true;
    });
    // Closes after the action has ended, not within it, so the cover over the screen belongs to
    // the request alone.
    if (isSent) await this.page.close();
  }

  protected cancel(): void {
    void this.page.close();
  }

  private async loadItems(): Promise<void> {
    // The new rows are set once the whole choice has been read, so a failure on the way leaves the
    // former list untouched.
    const offered = await readLibraryChoice(this.server, this.checklistId());
    this.items.set(offered.map((item) => new ItemRow(item)));
  }
}
