/*
 * Presents one item line and derives its status wording and its photo gallery from the
 * `ReceiptItem` it is given. The card is marked invalid while an unsaved answer breaks a rule; a
 * line without one counts as valid. Answers live in the item, not here, so they survive when a
 * search removes the card. Requests for a dialog or a cancellation leave through outputs.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { FoldButtonComponent } from '@/components/fold-button/fold-button.component';
import { ItemPhotoComponent } from '@/components/shipments/item-photo/item-photo.component';
import { ItemStatusComponent } from '@/components/shipments/item-status/item-status.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { statusPhotos } from '@/util/shipments/item-photos';
import { ProblemDetails } from '../problem-details/problem-details';
import type { ReceiptItem } from '../receipt-item';

/**
 * `as const` keeps `answer` typed as "no" or "yes", the values `ReceiptItem.toReceive` accepts,
 * instead of plain strings.
 */
const CHOICES = [
  { answer: 'no', name: 'Não', tone: 'danger' },
  { answer: 'yes', name: 'Sim', tone: 'success' },
] as const;

/** One item line of a receipt, with the question whether it has come as it should. */
@Component({
  selector: 'article[receipt-card]',
  imports: [
    CountComponent,
    FoldButtonComponent,
    IonIcon,
    ItemPhotoComponent,
    ItemStatusComponent,
    ProblemDetails,
    TranslatePipe,
  ],
  templateUrl: './receipt-card.html',
  styleUrl: './receipt-card.scss',
  host: {
    class: 'pm-card pm-stack',
    '[class.invalid]': '!item().validItem()',
    '[attr.aria-label]': 'item().record().item.name',
  },
})
export class ReceiptCard {
  readonly item = input.required<ReceiptItem>();
  /** Counted from 1. */
  readonly position = input.required<number>();
  readonly hasDelivery = input.required<boolean>();
  readonly hasNotVerifiedDelivery = input.required<boolean>();
  /**
   * The outputs carry no value: whoever places the card knows its item and passes that to the
   * handler.
   */
  readonly onInfo = output();
  readonly onComments = output();
  readonly onHistory = output();
  readonly onCancel = output();

  private readonly notice = inject(NoticeService);
  private readonly viewer = inject(PhotoswipeService);

  protected readonly choices = CHOICES;
  /**
   * A status without a name reads "A conferir", whatever its code. A pending line reads "Em
   * transporte" as long as no delivery waits for the check; once one does, the server's name for
   * the status is shown.
   */
  protected readonly statusText = computed(() => {
    const { code, name } = this.item().record().lastStatus.status;
    if (!name) return 'A conferir';
    return code === ChecklistStatusEnum.PENDING && !this.hasNotVerifiedDelivery() ? 'Em transporte' : name;
  });

  protected openGalleryStore(): void {
    const { item, lastStatus } = this.item().record();
    // The record lacks what was taken on this visit.
    const taken = this.item().newStatus()?.photos ?? [];
    // Photos of the current answer take precedence and are wrapped as `{ path }` to match the
    // shape of `lastStatus`. If there are none, also after the user has removed them all, the
    // gallery falls back to those of the last status.
    const photos = statusPhotos(
      taken.length ? { photos: taken.map((path) => ({ path })) } : lastStatus,
      item.name,
    );
    // An empty gallery is never opened; the user gets a notice instead.
    if (photos.length) void this.viewer.openGallery(photos);
    else this.notice.showFeedback('Sem fotos', 'Não foram enviadas fotos aqui.');
  }
}
