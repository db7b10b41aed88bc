/*
 * Draws one chip for each badge that `deliveryBadges` returns, in the order of its list, and
 * nothing when that list is empty. The keys serve both as translation keys and for `track`, so
 * they must differ within one form.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type BadgedStore, type BadgesForm, deliveryBadges } from './delivery-badges';

/** The chips that tell how the delivery to a store stands. */
@Component({
  selector: 'pm-delivery-badges',
  imports: [TranslatePipe],
  template: `
    @for (badge of badges(); track badge.key) {
      <span class="pm-chip" [attr.data-tone]="badge.tone">{{ badge.key | translate }}</span>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      gap: var(--pm-space-1);
    }
  `,
})
export class DeliveryBadgesComponent {
  readonly store = input.required<BadgedStore>();
  readonly form = input.required<BadgesForm>();

  protected readonly badges = computed(() => deliveryBadges(this.store(), this.form()));
}
