import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  model,
  viewChildren,
  type WritableSignal,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistItemDraft, DetailPhoto } from '@/interfaces/shipments/checklist-item';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { isEmptyImage } from '@/util/shipments/empty-image';
import { ItemEditingService } from '@/util/shipments/item-editing.service';
import { YES_OR_NO } from '@/util/shipments/library-texts';

/** The main one included. */
const MOST_PHOTOS = 5;
/** Milliseconds that a new detail photo has to appear behind the loading notice. */
const TIME_TO_APPEAR = 1000;

/** The photos of a stored item. Each change of a photo goes to the server at once, the description with "save". */
@Component({
  selector: 'modal-checklists-item-detail',
  imports: [DialogFrame, IonIcon, PhotoGridComponent, PhotoTileComponent, TranslatePipe],
  templateUrl: './checklist-item-detail.modal.html',
  styleUrl: './checklist-item-detail.modal.scss',
})
export class ChecklistItemDetailModal {
  readonly itemId = input.required<number>();
  /** The opener's own, which follows every change. */
  readonly item = input.required<WritableSignal<ChecklistItemDraft>>();
  /** The main photo; empty while there is none. */
  readonly photo = model.required<string>();
  /** The selected detail photo; null for the main one. */
  readonly indexDetail = model<number | null>(null);
  readonly dialog = inject<DialogRef<{ item: WritableSignal<ChecklistItemDraft> }>>(DialogRef);

  private readonly server = inject(ChecklistItemService);
  private readonly editing = inject(ItemEditingService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly questions = inject(QuestionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  private readonly changing = new Action({
    coversScreen: true,
    onFailure: () => {
      this.notice.showError();
      // The change may have been stored, and only its answer lost.
      this.readPhotos().catch(() => undefined);
    },
  });
  private readonly saving = new Action({
    coversScreen: true,
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel salvar os dados do item.', 'error'),
  });
  /** The main one first, where there is one. */
  private readonly tiles = viewChildren('tile', { read: ElementRef<HTMLElement> });

  protected readonly isWeb = this.platform.isWeb;
  protected readonly mostPhotos = MOST_PHOTOS;
  protected readonly record = computed(() => this.item()());
  protected readonly details = computed(() => this.record().details ?? []);
  protected readonly qntImgs = computed(() => this.details().length + (this.photo() ? 1 : 0));
  protected readonly isFull = computed(() => this.qntImgs() >= MOST_PHOTOS);
  /** One of the free places is the tile that adds. */
  protected readonly emptyTiles = computed(() => Array.from({ length: MOST_PHOTOS - 1 - this.qntImgs() }));
  /** "Save" needs a photo, and an iPhone has neither "cancel" nor a back button. */
  protected readonly hasNoWayOut = computed(() => this.platform.isIos && !this.photo());

  constructor() {
    // The strip shows three photos, so a new one, or the main one after a deletion, may lie beyond its edge.
    afterRenderEffect(() => {
      const tile = this.tiles()[(this.indexDetail() ?? -1) + (this.photo() ? 1 : 0)];
      tile?.nativeElement.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    });
  }

  protected change(fields: ChecklistItemDraft): void {
    this.item().update((item) => ({ ...item, ...fields }));
  }

  /** What a new item was stored with is no photo of it. */
  protected async dropEmptyImage(width: number): Promise<void> {
    const photo = this.photo();
    const isEmpty = await isEmptyImage(photo, width).catch(() => false);
    if (isEmpty && photo === this.photo()) this.photo.set('');
  }

  /** An item's first photo is its main one. */
  protected addNewPhoto(): Promise<void> {
    return this.upload((photo) => (this.photo() ? this.addPhotoDetail(photo) : this.updateMainPhoto(photo)));
  }

  protected async changeMainPhoto(): Promise<void> {
    this.indexDetail.set(null);
    const isWanted = await this.questions.confirm({ title: 'Trocar foto principal?', ...YES_OR_NO });
    if (isWanted) await this.changeMainPhotoOptions();
  }

  /** The main photo goes only by being replaced. */
  protected changeMainPhotoOptions(): Promise<void> {
    this.indexDetail.set(null);
    return this.upload((photo) => this.updateMainPhoto(photo));
  }

  protected async confirmDeletePhotoDetail(detail: DetailPhoto, index: number): Promise<void> {
    this.indexDetail.set(index);
    const question = { title: 'Remover a foto selecionada?', destructive: true, ...YES_OR_NO };
    if (await this.questions.confirm(question)) await this.changing.run(() => this.deletePhotoDetail(detail));
  }

  /** It closes after a failure too. */
  protected async saveAndClose(): Promise<void> {
    if (this.saving.running()) return;
    await this.saving.run(() => this.saveItem());
    this.closeModal();
  }

  protected closeModal(): void {
    void this.dialog.close({ item: this.item() });
  }

  private async upload(send: (photo: string) => Promise<void>): Promise<void> {
    const photo = await this.sheets.choose(
      [{ text: 'Subir da galeria', icon: 'images-outline', handler: () => this.editing.choosePhoto() }],
      { cancel: 'Cancelar' },
    );
    if (photo) await this.changing.run(() => send(photo));
  }

  /** The record gets the stored photo's address, so that no later save carries the file again. */
  private async updateMainPhoto(resource: string): Promise<void> {
    const { photo } = recordOf(await this.server.update(this.itemId(), { ...this.record(), resource }));
    this.change({ resource, photo });
    this.photo.set(photo ?? resource);
  }

  private async addPhotoDetail(resource: string): Promise<void> {
    const detail = recordOf(await this.server.addDetailPhoto(this.itemId(), { observation: '', resource }));
    this.change({ details: [...this.details(), detail] });
    this.indexDetail.set(this.details().length - 1);
    await this.lifetime.wait(TIME_TO_APPEAR);
  }

  private async deletePhotoDetail(detail: DetailPhoto): Promise<void> {
    await this.server.removeDetailPhoto(detail.id);
    this.change({ details: this.details().filter((other) => other !== detail) });
    this.indexDetail.set(null);
  }

  private async readPhotos(): Promise<void> {
    const { photo, details } = recordOf(await this.server.get(this.itemId()));
    this.change({ photo, details, resource: photo ?? '' });
    this.photo.set(photo ?? '');
  }

  private async saveItem(): Promise<void> {
    await this.server.update(this.itemId(), { ...this.record(), resource: '' });
    for (const { id, observation } of this.details())
      await this.server.updateDetailPhoto(id, { observation });
  }
}
