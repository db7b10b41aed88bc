/*
 * Draws the path of segments it is given as indented rows, each one step deeper than the row
 * before, or a single notice when the path is empty. Where the last segment has no children and
 * the path may still grow, one more row at the next depth says that nothing is registered there.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { Segment } from '@/util/segments/segment';

/** Where a segment stands in the tree: the way to it, and an empty place below it where one is free. */
@Component({
  selector: 'pm-segmentation-level',
  imports: [PMIcon, TranslatePipe],
  template: `
    @for (segment of data(); track segment.id) {
      <div class="pm-row" [style.--depth]="$index">
        @if (!$first) {
          <pm-icon src="Iconly/Light/LINE" />
        }
        <strong class="box pm-caps" data-tone="primary">{{ segment.name() }}</strong>
      </div>
    } @empty {
      <span class="box pm-row" data-tone="neutral">
        <pm-icon src="Iconly/Light/cancel-circle" /> {{ 'segmentation.no_segments_registered' | translate }}
      </span>
    }
    @if (hasEmptyLevel()) {
      <div class="pm-row" [style.--depth]="data().length">
        <pm-icon src="Iconly/Light/LINE" />
        <span class="box" data-tone="neutral">{{ 'segmentation.none_registered' | translate }}</span>
      </div>
    }
  `,
  styles: `
    div {
      margin-inline-start: max(0px, var(--depth) * var(--pm-space-7) - var(--pm-space-6));
    }

    .box {
      flex: 1;
      min-height: 44px;
      padding: var(--pm-space-3) var(--pm-space-4);
      border-radius: var(--pm-radius);
      background: var(--tone-soft);
      color: var(--tone-text);
      font-size: var(--pm-text-sm);
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'pm-stack tight' },
})
export class SegmentationLevelComponent {
  /** From the top level down. */
  readonly data = input<readonly Segment[]>([]);

  /**
   * The extra row needs a path of one or two segments, so with it three rows at most are drawn.
   * For an empty path `at(-1)` is undefined, the chain stops there and the comparison gives false,
   * so the notice for an empty path stands alone.
   */
  protected readonly hasEmptyLevel = computed(
    () => this.data().length < 3 && this.data().at(-1)?.children().length === 0,
  );
}
