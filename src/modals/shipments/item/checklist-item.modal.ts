/*
 * Edits a draft of one library item and writes it to the server, either as a new item or as a
 * change to a stored one. The signal `item` holds the draft, while `itemData` holds the last
 * stored record, against which an unsent photo is recognised. Both are set together by `take`,
 * after a load and after a save. Saving first waits for the name check, then stores the item, and
 * then adds a newly created one to the shipment. Opening the photos goes down the same path when
 * the photo has not been sent yet.
 */
import { Component, computed, inject, input, model, type OnInit, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import { CurrencyMaskDirective } from '@/directives/currency-mask.directive';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistItem, ChecklistItemDraft } from '@/interfaces/shipments/checklist-item';
import type { ItemResult } from '@/interfaces/shipments/dialog-results';
import { amountOf } from '@/interfaces/shipments/numeric';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { ItemEditingService } from '@/util/shipments/item-editing.service';
import {
  ITEM_CREATED,
  ITEM_DELETED,
  ITEM_NOT_SAVED,
  ITEM_REMOVAL,
  NAME_TAKEN,
} from '@/util/shipments/library-texts';

const UPDATED = ['Atualizado!', 'Informações atualizadas com sucesso.'] as const;
const NOT_DELETED =
  'Não foi possível excluir o item. O checklist precisa ter pelo menos um item ou este checklist já pode ter sido recebido por alguma loja e não poderá ser alterado.';

/** Creates, changes or deletes one item of the library, and keeps a shipment's list of items in step with that. */
@Component({
  selector: 'modal-checklists-item',
  imports: [
    CurrencyMaskDirective,
    DialogFrame,
    IonIcon,
    PhotoTileComponent,
    TranslatePipe,
    UploadTileComponent,
  ],
  templateUrl: './checklist-item.modal.html',
  styleUrl: './checklist-item.modal.scss',
})
export class ChecklistItemModal implements OnInit {
  /** None for a new item, until that is created. */
  readonly itemId = model<number | null>();
  /**
   * Needed, together with `itemsSelected`, for the shipment's list to be touched; without it the
   * library item alone is changed.
   */
  readonly checklistId = input<number>();
  /** The shipment's items. Without them its list is left alone. */
  readonly itemsSelected = input<readonly number[]>();
  /** From "checklist" a deletion only takes the item out of the shipment. */
  readonly origem = input<'item-list' | 'checklist'>();
  readonly dialog = inject<DialogRef<ItemResult>>(DialogRef);

  private readonly server = inject(ChecklistItemService);
  private readonly editing = inject(ItemEditingService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly lifetime = new Lifetime();
  /**
   * An item that cannot be loaded cannot be edited, so this failure also closes the dialog. A
   * failure in `saving` or `removing` leaves it open with the draft intact, ready for another try.
   */
  private readonly loading = new Action({
    coversScreen: true,
    onFailure: () => {
      this.notice.showFeedback('Ops!', 'O item não foi encontrado, tente mais tarde.', 'error');
      void this.dialog.close();
    },
  });
  private readonly saving = new Action({
    coversScreen: true,
    onFailure: () => this.notice.showFeedback(...ITEM_NOT_SAVED, 'error'),
  });
  private readonly removing = new Action({
    coversScreen: true,
    onFailure: () => this.notice.showFeedback('Ops!', NOT_DELETED, 'error'),
  });
  private readonly openingPhotos = new Action();

  /** As the server gave it last. */
  private itemData?: ChecklistItem;
  /** It was created here, and the shipment does not hold it yet. */
  private isUnlisted = false;
  /**
   * The last name asked about and the promise of its answer. Keeping the promise and not its
   * result lets a second caller join a check that is still running.
   */
  private nameCheck = { name: '', isFree: Promise.resolve(true) };

  protected readonly session = inject(SessionService);
  /** Its `resource` is the photo that is shown: the stored one's address, or a chosen file. */
  protected readonly item = signal<ChecklistItemDraft>({});
  protected readonly amount = computed(() => amountOf(this.item().value));
  protected readonly noImage = computed(() => !this.item().resource);
  /**
   * Asks for both a name and a photo. A name found to be taken is emptied by `checkName`, which
   * makes this false again.
   */
  protected readonly itsValid = computed(() => !!this.item().name && !this.noImage());

  ngOnInit(): void {
    void this.loadItem();
  }

  protected change(fields: ChecklistItemDraft): void {
    // Makes a new object, since a signal tells its readers of a change by identity; fields that
    // are not passed keep their values.
    this.item.update((item) => ({ ...item, ...fields }));
  }

  protected async insertPhoto(): Promise<void> {
    const resource = await this.editing.choosePhoto();
    // Where no photo comes back from the choice, the present one stays.
    if (resource) this.change({ resource });
  }

  /** Asks once for each name, so that a save waits for the check that leaving the field has begun. */
  protected validName(): Promise<boolean> {
    const name = this.item().name ?? '';
    // An empty name starts no check and gets the last answer. The same name asked twice, as on
    // leaving the field and then saving, gives one question to the server.
    if (name && name !== this.nameCheck.name) this.nameCheck = { name, isFree: this.checkName(name) };
    return this.nameCheck.isFree;
  }

  protected async saveAndClose(): Promise<void> {
    const told = await this.save();
    // Nothing to tell means that the name was refused or the save failed; the dialog stays open,
    // and the notice has been shown by then.
    if (!told || !this.itemData) return;
    this.notice.showFeedback(...told, 'success');
    void this.dialog.close({ item: this.itemData });
  }

  /** The dialog of the photos needs an item with its main photo on the server. */
  protected async openItemDetails(): Promise<void> {
    await this.openingPhotos.run(async () => {
      if (!(await this.validName())) return;
      if (this.hasUnsentPhoto()) {
        // The save gives a new item its id, which is why `itemId` is read after it and not at the
        // start.
        const told = await this.save();
        if (!told) return;
        await this.notice.awaitFeedback(...told, 'success');
      }
      const itemId = this.itemId();
      // The user may have closed the dialog during the waits above, and a new item without a photo
      // still has no id here. In both cases the photos are not opened.
      if (!itemId || this.lifetime.hasEnded) return;
      await this.editing.openPhotos(itemId, this.item);
      // Reads the item again, so that the draft and `itemData` agree with what the server holds
      // after the photos dialog.
      if (!this.lifetime.hasEnded) await this.loadItem();
    });
  }

  protected async confirmRemoval(itemId: number): Promise<void> {
    if (!(await this.questions.confirm(ITEM_REMOVAL))) return;
    // A removal that fails gives a false result after its notice, so the opener is not told of a
    // deletion that did not happen.
    if (!(await this.removing.run(() => this.remove(itemId)))) return;
    void this.dialog.close({ item: this.item(), deleted: true });
    this.notice.showFeedback(...ITEM_DELETED, 'success');
  }

  private async loadItem(): Promise<void> {
    const itemId = this.itemId();
    // A new item has no id and loads nothing; its draft begins empty.
    if (itemId) await this.loading.run(async () => this.take(recordOf(await this.server.get(itemId))));
  }

  private take(stored: ChecklistItem): void {
    const { name, code, value, observation, photo_observation, details, photo } = stored;
    this.itemData = stored;
    this.itemId.set(stored.id);
    // A missing photo becomes an empty text, which `noImage` counts as none.
    this.item.set({ name, code, value, observation, photo_observation, details, resource: photo ?? '' });
    // The stored name is this item's own, so it is put down as free and not asked about until it
    // changes.
    this.nameCheck = { name, isFree: Promise.resolve(true) };
  }

  /** Where the question fails, the name stands and the save will tell. */
  private async checkName(name: string): Promise<boolean> {
    const check = () => this.editing.isNameTaken(name, this.itemId());
    // The name counts as free in two cases: the server says so, or the question itself failed and
    // `catch` turned that into "not taken".
    if (!(await this.notice.whileLoading(check).catch(() => false))) return true;
    this.change({ name: '' });
    // Forgets the refused name, so that typing it again asks again. A caller already waiting holds
    // the earlier promise and still gets false.
    this.nameCheck = { name: '', isFree: Promise.resolve(true) };
    this.notice.showFeedback(...NAME_TAKEN, 'warning');
    return false;
  }

  /** What to tell of it; nothing when the item is not saved. */
  private async save(): Promise<readonly [title: string, text: string] | undefined> {
    if (!(await this.validName())) return undefined;
    // Chosen before `store` runs, because that sets the id and clears `isUnlisted`. An item
    // created earlier but not yet listed is still told as created.
    const told = this.itemId() && !this.isUnlisted ? UPDATED : ITEM_CREATED;
    return (await this.saving.run(() => this.store())) ? told : undefined;
  }

  private async store(): Promise<void> {
    const itemId = this.itemId();
    // The photo goes along when it differs from the stored one; otherwise an empty text takes the
    // place of its address.
    const body = this.hasUnsentPhoto() ? this.item() : { ...this.item(), resource: '' };
    const stored = recordOf(await (itemId ? this.server.update(itemId, body) : this.server.create(body)));
    // Must come before the shipment's list is saved. If that next step fails, the id is already
    // known, and another try updates this item where it would otherwise create a second one.
    this.take(stored);
    // Uses the id read at the start, as `take` has set the new one by now. The flag stays true
    // after a failed listing, so the next save tries the listing again even though it is an
    // update.
    this.isUnlisted ||= !itemId;
    if (this.isUnlisted) await this.saveCheckListItems(stored.id, true);
    this.isUnlisted = false;
  }

  private async remove(itemId: number): Promise<void> {
    // Any other origin, or none, deletes the item from the library first; if that throws, the
    // shipment's list is not touched.
    if (this.origem() !== 'checklist') await this.server.remove(itemId);
    await this.saveCheckListItems(itemId, false);
  }

  private async saveCheckListItems(itemId: number, isHeld: boolean): Promise<void> {
    const checklistId = this.checklistId();
    if (!checklistId || !this.itemsSelected()) return;
    // Sends the one change and not the whole list: item 12 with true is added to the shipment, and
    // with false it is taken out.
    await this.server.associateItensToChecklist(checklistId, new Map([[itemId, isHeld]]));
  }

  protected hasUnsentPhoto(): boolean {
    // A new item without a photo compares undefined with undefined, so nothing counts as unsent.
    return this.item().resource !== this.itemData?.photo;
  }
}
