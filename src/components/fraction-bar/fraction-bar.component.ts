import { booleanAttribute, Component, computed, input } from '@angular/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';

/** How many of a number are done, in figures and as a bar below them. */
@Component({
  selector: 'pm-fraction-bar',
  imports: [ProgressBarComponent],
  template: `
    @let shown = figures();
    <div class="pm-row">
      <span class="pm-label">{{ label() }} {{ shown.fraction }}/{{ shown.total }}</span
      >&ngsp;
      <b class="end">{{ percent() }}%</b>
    </div>
    <pm-progress-bar
      tone="success"
      [label]="label()"
      [value]="isFilled() ? shown.percentage : 0"
      [enters]="true"
    />
  `,
  styles: ':host { display: grid; gap: var(--pm-space-1); min-width: 140px; font-size: var(--pm-text-sm) }',
})
export class FractionBarComponent {
  /** `percentage` is from 0 to 100. */
  readonly figures = input.required<Readonly<Record<'fraction' | 'total' | 'percentage', number>>>();
  /** What is done. */
  readonly label = input.required<string>();
  readonly isFilled = input(true, { transform: booleanAttribute });

  protected readonly percent = computed(() => Math.round(this.figures().percentage));
}
