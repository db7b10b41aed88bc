/*
 * Derives from one `ListedItem` how its card looks and which actions it offers, by the item's
 * status code, `isDelivered` and `canAnswer`. Ticking writes to the item itself, which the list
 * page reads; history, comments and cancelling are only announced through outputs and left to the
 * parent. The status code is plain data, so a status changed inside the record does not by itself
 * renew the computeds: that takes a new `ListedItem`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemFactsComponent } from '@/components/shipments/item-facts/item-facts.component';
import { ItemPhotoComponent } from '@/components/shipments/item-photo/item-photo.component';
import { ItemStatusComponent } from '@/components/shipments/item-status/item-status.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { CountedPipe } from '@/pipes/counted.pipe';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { itemFaults } from '@/util/shipments/item-faults';
import { statusPhotos } from '@/util/shipments/item-photos';
import { itemTone } from '@/util/shipments/item-tone';
import { shortened } from '@/util/texts/shortened';
import type { ListedItem } from '../listed-item';

const { ANALYSE, CANCELED, PENDING, PROBLEM, RECEIVED } = ChecklistStatusEnum;

/** One item line: what it is, how it stands, and what can be done about it. */
@Component({
  selector: 'article[pm-item-card]',
  imports: [
    CountedPipe,
    DateFormatPipe,
    IonIcon,
    ItemFactsComponent,
    ItemPhotoComponent,
    ItemStatusComponent,
    TranslatePipe,
  ],
  templateUrl: './item-card.html',
  styleUrl: './item-card.scss',
  host: {
    class: 'pm-card',
    '[class.chosen]': 'item().checked()',
    '[attr.data-tone]': 'tone()',
    '[attr.aria-label]': 'item().record.item.name',
  },
})
export class ItemCard {
  readonly item = input.required<ListedItem>();
  /** The last delivery has reached the store. */
  readonly isDelivered = input.required<boolean>();
  /** The user may resend and cancel. */
  readonly canAnswer = input.required<boolean>();
  readonly onHistory = output();
  readonly onComments = output();
  readonly onCancel = output();

  private readonly notice = inject(NoticeService);
  private readonly viewer = inject(PhotoswipeService);

  /**
   * The host's `aria-label` takes the uncut name, so what is shortened here is still available to
   * screen readers.
   */
  protected readonly name = computed(() => shortened(this.item().record.item.name, { above: 30, to: 26 }));
  protected readonly tone = computed(() => itemTone(this.item().code));
  protected readonly faults = computed(() => itemFaults(this.item().record));
  /**
   * A pending item counts as under way only until the last delivery has arrived.
   */
  protected readonly isOnCarriage = computed(() => this.isIn(PENDING) && !this.isDelivered());
  /**
   * An item under analysis can be resent just like an open problem; a pending one can be cancelled
   * but not resent.
   */
  protected readonly canResend = computed(() => this.canAnswer() && this.isIn(PROBLEM, ANALYSE));
  protected readonly canCancel = computed(() => this.canAnswer() && !this.isIn(CANCELED, RECEIVED));

  protected toggleItem(): void {
    // The page's `itemsChecked` and the host class `chosen` follow this signal, so a tick needs no
    // output.
    this.item().checked.update((checked) => !checked);
  }

  protected openGalleryStore(): void {
    const photos = statusPhotos(this.item().record.lastStatus);
    // The viewer is not opened without a photo; a notice says instead that the store gave none.
    if (photos.length) void this.viewer.openImage(photos);
    else this.notice.showFeedback('Sem fotos', 'A loja não informou nenhuma foto para este item.', 'error');
  }

  private isIn(...codes: string[]): boolean {
    return codes.includes(this.item().code);
  }
}
