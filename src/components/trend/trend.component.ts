import { Component, computed, input } from '@angular/core';

/** Whether a figure has grown, fallen or stayed. Its size stands beside it. */
@Component({
  selector: 'pm-trend',
  template: '<img [src]="sign().image" [alt]="sign().text" />',
  styles: 'img { display: block }',
  host: { style: 'display: inline-block; flex: none' },
})
export class TrendComponent {
  /** By how much. */
  readonly change = input.required<number>();

  protected readonly sign = computed(() => {
    const change = this.change();
    if (change > 0) return { image: 'assets/imgs/arrow-up-green.svg', text: '+' };
    if (change < 0) return { image: 'assets/imgs/arrow-down-red.svg', text: '−' };
    return { image: 'assets/imgs/bkfal.svg', text: '=' };
  });
}
