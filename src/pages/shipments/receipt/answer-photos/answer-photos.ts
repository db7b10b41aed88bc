/*
 * Shows the photos of one line's answer and passes each addition or removal to
 * `ReceiptItem.change` as a whole new list. The component keeps no copy of its own: `photos` is
 * computed from the item, so a change comes back through its signals. `change` ignores whatever
 * arrives while the line can't be edited.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { FIXED_SOURCE_TEXTS } from '@/util/photos/source-texts';
import type { ReceiptItem } from '../receipt-item';

/** The photos of a store's answer, to which it adds until that is saved. */
@Component({
  selector: 'answer-photos',
  imports: [IonIcon, PhotoGridComponent, PhotoTileComponent],
  templateUrl: './answer-photos.html',
  styles: ':host { --photo-width: 104px; --photo-ratio: 1 }',
  host: { class: 'pm-field' },
})
export class AnswerPhotos {
  readonly item = input.required<ReceiptItem>();

  private readonly choice = inject(PhotoChoiceService);
  private readonly questions = inject(QuestionService);
  private readonly viewer = inject(PhotoswipeService);

  /**
   * An empty list stands both for no answer yet and for an answer without photos.
   */
  protected readonly photos = computed(() => this.item().newStatus()?.photos ?? []);

  protected async addMedia(): Promise<void> {
    const photo = await this.choice.choose({ unchanged: true, anyFormat: true, texts: FIXED_SOURCE_TEXTS });
    // Without a chosen photo the answer stays untouched, so `photos` isn't turned from absent into
    // an empty list.
    if (photo) this.item().change({ photos: [...this.photos(), photo] });
  }

  protected async deletePhoto(position: number): Promise<void> {
    const isAgreed = await this.questions.confirm({
      title: 'Confirmar exclusão da foto',
      cancel: 'Cancelar',
      confirm: 'Excluir',
      destructive: true,
    });
    // Removes by position, so of two equal pictures only the pressed one goes: position 0 of [a,
    // b, a] leaves [b, a].
    if (isAgreed) this.item().change({ photos: this.photos().filter((_, index) => index !== position) });
  }

  protected openImage(src: string): void {
    void this.viewer.openImage([{ src }]);
  }
}
