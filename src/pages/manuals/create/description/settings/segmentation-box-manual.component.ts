/*
 * Draws one row with an icon, a label, a count or hint, and a button that only emits, leaving the
 * owner to open whatever belongs to it. The texts are keys derived from the two inputs, and being
 * blocked outweighs the tags.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { CountedPipe } from '@/pipes/counted.pipe';

/** Tells with how many segments a manual is tagged, or that the user may only look at them. */
@Component({
  selector: 'pm-segmentation-box-manual',
  imports: [CountedPipe, PMIcon, TranslatePipe],
  template: `
    <pm-icon [src]="blocked() ? 'Iconly/Light/24/mini-lock' : 'Iconly/Light/16/Category'" />
    <span class="grows">
      <strong>{{ texts().label | translate }} |</strong>
      @if (data().length && !blocked()) {
        {{ data().length | counted: 'segmentation' }}
      } @else {
        {{ texts().description | translate }}
      }
    </span>
    <button type="button" class="pm-button link small" (click)="onClick.emit()">
      {{ texts().link | translate }}
    </button>
  `,
  styles: `
    :host {
      --icon-color: var(--pm-ink-soft);
      --icon-width: 18px;

      padding: var(--pm-space-2) var(--pm-space-2) var(--pm-space-2) var(--pm-space-4);
      border-radius: var(--pm-radius);
      background: var(--pm-neutral-soft);
      font-size: var(--pm-text-sm);
    }
  `,
  host: { class: 'pm-row' },
})
export class SegmentationBoxManualComponent {
  /**
   * Only the length is used, hence the unknown element type.
   */
  readonly data = input<readonly unknown[]>([]);
  readonly blocked = input(false);
  /**
   * Emitted when blocked as well, where the button offers viewing instead of editing.
   */
  readonly onClick = output();

  /**
   * The description shows only without a count: with three tags and not blocked, the row has the
   * number and an edit link; with none, the hint and a link to select. When blocked, the hint
   * replaces the count even if tags exist.
   */
  protected readonly texts = computed(() => {
    if (this.blocked()) {
      const description = 'segmentation.contact_an_administrator';
      return { label: 'segmentation.user_cant_edit', description, link: 'store.view' };
    }
    const label = 'segmentation.total_segmentation_create';
    const description = 'segmentation.no_targeting_selected';
    return { label, description, link: this.data().length ? 'store.edit' : 'common.to_select' };
  });
}
