import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { GraduallyPipe } from '@/pipes/gradually.pipe';

/** People as a row of overlapping photos, `--avatar-size` wide, closed by the number of those not drawn. */
@Component({
  selector: 'pm-user-round-photo-list',
  imports: [AvatarComponent, GraduallyPipe, TranslatePipe],
  template: `
    @for (user of list() | gradually; track $index) {
      <pm-avatar [src]="user.image" />
    } @empty {
      <span class="pm-muted">{{ 'common.none_selected' | translate }}</span>
    }
    @if (counter(); as counter) {
      <span class="counter" [attr.data-tone]="counter.tone">+{{ counter.count }}</span>
    }
  `,
  styleUrl: './user-round-photo-list.component.scss',
  host: { '[style.--step.px]': 'left()' },
})
export class UserRoundPhotoListComponent {
  readonly data = input<readonly { readonly image?: string | null }[]>([]);
  /** The most photos to show. */
  readonly limited = input<number>();
  /** Pixels from one photo's left edge to the next one's. */
  readonly left = input(38);
  /** How many people the entries stand for, where they are only a part. */
  readonly totalValue = input<number>();

  protected readonly list = computed(() => this.data().slice(0, this.limited() || undefined));
  protected readonly counter = computed(() => {
    const { length } = this.data();
    const limited = this.limited();
    if (!limited || length < limited) return null;
    if (length > limited) return { count: length - limited, tone: 'neutral' };
    const remainder = (this.totalValue() ?? 0) - length;
    return remainder > 0 ? { count: remainder, tone: 'primary' } : null;
  });
}
