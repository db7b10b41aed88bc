/*
 * Turns one segment node into the data of a ring and the mark at the end of the row, and reports a
 * click with the node. It changes nothing in the node: whoever listens decides whether to open it
 * or go on.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import {
  DonutGraphComponent,
  type DonutGraphData,
} from '@/components/dashboard/donut-graph/donut-graph.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { SegmentFilterNode } from '@/interfaces/segments/segment-filter-node';

/** One segment with the progress of its manuals. The whole row is one button. */
@Component({
  selector: 'pm-segmentation-item',
  imports: [CountComponent, DonutGraphComponent, PMIcon, TranslatePipe],
  templateUrl: './segmentation-item.component.html',
  styleUrl: './segmentation-item.component.scss',
})
export class SegmentationItemComponent {
  readonly segmentation = input.required<SegmentFilterNode>();
  readonly onClick = output<SegmentFilterNode>();

  protected readonly ring = computed((): DonutGraphData => {
    const percentage = this.segmentation().donePercentage;
    // Any progress above 0 is yellow, also 100; at 0 no colour is named.
    return { percentage, activateAnimations: true, color: percentage > 0 ? 'yellow' : '' };
  });
  protected readonly expandMark = computed(() => {
    const { children, open } = this.segmentation();
    // Children are checked first, so a segment without any gets the arrow whatever its open state
    // says.
    if (!children.length) return 'Iconly/Light/16/arrow-right-blue';
    return open() ? 'Iconly/Light/16/minus-blue' : 'Iconly/Light/16/plus-blue';
  });

  protected clickSegmentation(node: SegmentFilterNode): void {
    this.onClick.emit(node);
  }
}
