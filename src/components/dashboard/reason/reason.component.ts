/*
 * Draws one reason as a numbered bar with its photos below, wholly from its inputs. A tap on a
 * photo is passed up as a number, so the parent decides where it leads.
 */
import { Component, computed, input, output } from '@angular/core';
import type { DashReasonItem } from '@/interfaces/dashboard/dash-reason-item';
import { type BarGraphData, BarGraphComponent } from '../bar-graph/bar-graph.component';
import { barLabel } from '../bar-graph/bar-label';
import { MiniGalleryComponent } from '../mini-gallery/mini-gallery.component';

/** A reason with its rank, its share and photos of the tasks that carry it. */
@Component({
  selector: 'pm-dash-reason',
  imports: [BarGraphComponent, MiniGalleryComponent],
  template: `
    <div class="pm-row">
      <span class="pm-disc">{{ index() }}°</span>
      <pm-bar-graph class="grows" [data]="graphData()" />
    </div>
    <pm-mini-gallery [photos]="reason().photos" (clickPhoto)="clickPhotoReason.emit($event)" />
  `,
  styleUrl: './reason.component.scss',
})
export class ReasonComponent {
  /**
   * Shown as it comes, so the parent has to count from 1.
   */
  readonly index = input.required<number>();
  readonly reason = input.required<DashReasonItem>();
  /** The place of the photo in the row. */
  readonly clickPhotoReason = output<number>();

  /**
   * For a fraction of 3 and a total of 12 the title is joined with "(3/12)". The percentage is
   * taken as given, not worked out from those two.
   */
  protected readonly graphData = computed<BarGraphData>(() => {
    const { title, fraction, total, percentage } = this.reason();
    return {
      description: barLabel(title, `(${fraction}/${total})`),
      percentage,
      progress: true,
      colorDefault: true,
      activateAnimations: true,
    };
  });
}
