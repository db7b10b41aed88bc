/*
 * Lists the library's items with their ticks for one shipment, and sends the changed ticks to the
 * server. Loading fills the rows and empties the marks; each tick then updates its row and the
 * marks together, and saving sends the marks and closes with the answer. Creating, editing and
 * deleting go to the server separately and end in a fresh load, which is what brings their changes
 * into the list.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, type OnInit, signal, type WritableSignal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { ItemListResult } from '@/interfaces/shipments/dialog-results';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { readLibraryChoice } from '@/util/shipments/library-choice';
import {
  ITEM_DELETED,
  ITEM_REMOVAL,
  ITEMS_NOT_CHOSEN,
  ITEMS_NOT_FOUND,
} from '@/util/shipments/library-texts';

/**
 * A signal for each row lets one tick update the selection without a new list of rows.
 */
interface Row extends ChecklistItem {
  readonly checked: WritableSignal<boolean>;
}

/** Chooses a shipment's items from the library, in which it also creates, edits and deletes. */
@Component({
  selector: 'modal-checklists-item-list',
  imports: [
    CurrencyFormatPipe,
    DialogFrame,
    IonIcon,
    ListStateComponent,
    PhotoTileComponent,
    SearchBoxComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './checklist-item-list.modal.html',
  styleUrl: './checklist-item-list.modal.scss',
})
export class ChecklistItemListModal implements OnInit {
  /** Without it the list stays empty. */
  readonly checklistId = input<number>();
  readonly dialog = inject<DialogRef<ItemListResult>>(DialogRef);

  private readonly server = inject(ChecklistItemService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly lifetime = new Lifetime();
  private readonly saving = new Action({
    coversScreen: true,
    onFailure: () => this.notice.showFeedback(...ITEMS_NOT_CHOSEN, 'error'),
  });
  private readonly removing = new Action({
    coversScreen: true,
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel excluir o item.', 'error'),
  });
  private readonly editing = new Action();
  /** What the user has ticked or unticked since the list was loaded. */
  private readonly marks = new Map<number, boolean>();

  protected readonly session = inject(SessionService);
  protected readonly loading = new Action({
    coversScreen: true,
    // A failed load also closes the dialog, with no result, as there is nothing to choose from.
    // The failure handlers for saving and removing leave it open.
    onFailure: () => {
      this.notice.showFeedback(...ITEMS_NOT_FOUND, 'error');
      void this.dialog.close();
    },
  });
  protected readonly searchText = signal('');
  private readonly itemsUnfiltred = signal<readonly Row[]>([]);
  /**
   * Narrows the view alone. Case doesn't matter, and an empty text keeps every row.
   */
  protected readonly items = computed(() => {
    const text = this.searchText().toLowerCase();
    return this.itemsUnfiltred().filter(({ name }) => name.toLowerCase().includes(text));
  });
  /**
   * Works on the unfiltered rows, so a ticked item that the search hides still counts. With 4 and
   * 9 ticked among 4, 7 and 9 it gives [4, 9]; the empty array makes flatMap skip a row.
   */
  private readonly itemsSelected = computed(() =>
    this.itemsUnfiltred().flatMap(({ id, checked }) => (checked() ? id : [])),
  );
  /**
   * Tells whether at least one row is ticked, not whether something has changed.
   */
  protected readonly itsValid = computed(() => this.itemsSelected().length > 0);

  ngOnInit(): void {
    void this.loadItems();
  }

  /**
   * The signal is what the row shows, the map is what saving sends, so both must be set. An item
   * ticked and then unticked stays in the map as false.
   */
  protected mark({ id, checked }: Row, isWanted: boolean): void {
    checked.set(isWanted);
    this.marks.set(id, isWanted);
  }

  /** Without an id, a new item. That dialog changes the library and the shipment itself. */
  protected async editItem(itemId?: number): Promise<void> {
    await this.editing.run(async () => {
      await this.navigation.openDialog('ChecklistItemModal', {
        origem: 'item-list',
        checklistId: this.checklistId(),
        itemsSelected: this.itemsSelected(),
        itemId,
      });
      // Loads again whatever the other dialog did, as its result isn't looked at, but not once
      // this dialog's lifetime has ended.
      if (!this.lifetime.hasEnded) await this.loadItems();
    });
  }

  protected async confirmRemoval(itemId: number): Promise<void> {
    if (!(await this.questions.confirm(ITEM_REMOVAL))) return;
    // A run that didn't succeed stops here, before the reload and the success notice.
    if (!(await this.removing.run(() => this.remove(itemId)))) return;
    await this.loadItems();
    this.notice.showFeedback(...ITEM_DELETED, 'success');
  }

  protected async saveItemsSelected(): Promise<void> {
    let items: unknown;
    // Just the marks are sent, so an untouched row is not in the request. The answer is kept in a
    // variable outside because the result of run serves as the success check.
    if (!(await this.saving.run(async () => (items = await this.associate(this.marks))))) return;
    this.notice.showFeedback(
      'Itens atualizados',
      'A lista de itens do envio foi atualizada com sucesso.',
      'success',
    );
    void this.dialog.close({ items: { items } });
  }

  /** Marks that were not saved give way to what the server has. */
  private async loadItems(): Promise<void> {
    const checklistId = this.checklistId();
    if (!checklistId) return;
    await this.loading.run(async () => {
      const offered = await readLibraryChoice(this.server, checklistId);
      // Comes after the awaited read, so that marks and rows are replaced together; a read that
      // throws leaves both as they were.
      this.marks.clear();
      this.itemsUnfiltred.set(offered.map(({ item, checked }) => ({ ...item, checked: signal(checked) })));
      // Empties the search so that an old text can't hide a newly created item.
      this.searchText.set('');
    });
  }

  private async remove(itemId: number): Promise<void> {
    await this.server.remove(itemId);
    // Runs after the library's removal has gone through, so a failure there leaves the shipment
    // alone. The map holds this one id, which keeps the user's unsaved marks out of the request.
    await this.associate(new Map([[itemId, false]]));
  }

  /** There are rows only where there is a shipment. */
  private associate(marks: ReadonlyMap<number, boolean>): Promise<unknown> {
    return this.server.associateItensToChecklist(this.checklistId()!, marks);
  }
}
