/*
 * Presents one line of the resend list and reports when it is to be removed. Card and page hold
 * the same `ResentItem`, so a change to its signals reaches both, and removal alone needs an
 * output.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemPhotoComponent } from '@/components/shipments/item-photo/item-photo.component';
import { OnlyNumbersDirective } from '@/directives/only-numbers.directive';
import { itemFaults } from '@/util/shipments/item-faults';
import type { ResentItem } from '../resent-item';

/** What went wrong with one item line, and how many units are to make up for it. */
@Component({
  selector: 'article[pm-resend-card]',
  imports: [IonIcon, ItemPhotoComponent, OnlyNumbersDirective, TranslatePipe],
  templateUrl: './resend-card.html',
  styleUrl: './resend-card.scss',
  host: { class: 'pm-card', '[attr.aria-label]': 'item().record.item.name' },
})
export class ResendCard {
  readonly item = input.required<ResentItem>();
  readonly onRemove = output();

  /**
   * Follows the `item` input only, as `record` is a plain property and not a signal.
   */
  protected readonly faults = computed(() => itemFaults(this.item().record));
}
