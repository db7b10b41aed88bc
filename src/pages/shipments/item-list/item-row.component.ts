import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { CurrencyMaskDirective } from '@/directives/currency-mask.directive';
import { SessionService } from '@/providers/session/session.service';
import { amountOf } from '@/interfaces/shipments/numeric';
import { EMPTY_IMAGE } from '@/util/shipments/empty-image';
import type { ItemRow } from './item-row';
import { RowSaves } from './row-saves';

/** The fields of one item, which is saved whenever one of them is left. */
@Component({
  selector: 'tr[pm-item-row]',
  imports: [CurrencyMaskDirective, PhotoTileComponent, TranslatePipe],
  templateUrl: './item-row.component.html',
  styleUrl: './item-row.component.scss',
  host: { '(focusin)': 'enter($event)', '(focusout)': 'leave($event)' },
})
export class ItemRowComponent {
  readonly row = input.required<ItemRow>();
  /** From 1. */
  readonly place = input.required<number>();
  readonly hasToggle = input.required<boolean>();
  readonly openPhotos = output();

  private readonly session = inject(SessionService);
  private readonly saves = inject(RowSaves);

  protected readonly photo = computed(() => this.row().item().photo || EMPTY_IMAGE);
  protected readonly amount = computed(() => amountOf(this.row().item().value));
  /** Whoever may create an item may also fill it in, although its name has stored it already. */
  protected readonly isLocked = computed(
    () => !this.session.hasPermission(this.row().isNew ? 'item_create' : 'item_edit'),
  );

  protected enter(event: FocusEvent): void {
    if (isOfField(event)) this.saves.selectItem(this.row());
  }

  protected leave(event: FocusEvent): void {
    if (isOfField(event)) this.saves.leaveItem(this.row());
  }
}

/** The photo and the toggle take the focus too. */
function isOfField({ target }: FocusEvent): boolean {
  return target instanceof Element && target.closest('.pm-field') !== null;
}
