/*
 * Draws a segment as a head row and, while it is open, its children below it. Clicks on the head
 * and on a child come to the same handler, which opens or closes a node that has children and
 * passes any other on to the parent component. The open state lives in the node itself, not here.
 */
import { Component, computed, input, output } from '@angular/core';
import type { SegmentFilterNode } from '@/interfaces/segments/segment-filter-node';
import type { Tone } from '@/theme/tone';
import { SegmentationItemComponent } from '../segmentation-item/segmentation-item.component';

/** A segment that opens into its children, tinted by how far its manuals have come. */
@Component({
  selector: 'pm-segmentation-group',
  imports: [SegmentationItemComponent],
  template: `
    <pm-segmentation-item
      class="head"
      [segmentation]="segmentation()"
      (onClick)="clickSegmentation($event)"
    />
    @if (segmentation().open()) {
      @for (child of segmentation().children; track child.id) {
        <pm-segmentation-item
          class="third-level"
          [segmentation]="child"
          (onClick)="clickSegmentation($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      border-color: color-mix(in srgb, var(--tone) 45%, transparent);
    }

    .head {
      background: var(--tone-soft);
    }
  `,
  host: { class: 'pm-card pm-rows', '[attr.data-tone]': 'tone()' },
})
export class SegmentationGroupComponent {
  readonly segmentation = input.required<SegmentFilterNode>();
  /** A segment without children was chosen. */
  readonly filterSegmentation = output<SegmentFilterNode>();

  protected readonly tone = computed((): Tone => {
    const { donePercentage } = this.segmentation();
    // The full case is tested first: 100 gives 'info', 40 gives 'warning' and 0 gives 'neutral'.
    // The host carries the result as data-tone.
    if (donePercentage >= 100) return 'info';
    return donePercentage > 0 ? 'warning' : 'neutral';
  });

  protected clickSegmentation(node: SegmentFilterNode): void {
    // The node's own signal is changed, so the rows below and the mark of the item follow without
    // an event.
    if (node.children.length) node.open.update((open) => !open);
    else this.filterSegmentation.emit(node);
  }
}
