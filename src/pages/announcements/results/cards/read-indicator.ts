import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { ReadingFigures } from './card-data';

/** How many of some stores have read the announcement, in figures and as a bar. */
@Component({
  selector: 'read-indicator',
  imports: [ProgressBarComponent, TranslatePipe],
  template: `
    @let shown = figures();
    @let label = 'common.read_plural' | translate;
    <div class="pm-row">
      <span class="pm-label">{{ label }} {{ shown.fraction }}/{{ shown.total }}</span
      >&ngsp;
      <b class="end">{{ percent() }}%</b>
    </div>
    <pm-progress-bar
      tone="success"
      [label]="label"
      [value]="shown.activateAnimations() ? shown.percentage : 0"
      [enters]="true"
    />
  `,
  styles: ':host { display: grid; gap: var(--pm-space-1); min-width: 140px; font-size: var(--pm-text-sm) }',
})
export class ReadIndicator {
  readonly figures = input.required<ReadingFigures>();

  protected readonly percent = computed(() => Math.round(this.figures().percentage));
}
