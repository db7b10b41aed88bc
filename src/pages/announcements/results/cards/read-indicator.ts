/*
 * Hands the figures whole to a fraction bar and fills it once their inner signal turns true.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FractionBarComponent } from '@/components/fraction-bar/fraction-bar.component';
import type { ReadingFigures } from './card-data';

/** How many of some stores have read the announcement. */
@Component({
  selector: 'read-indicator',
  imports: [FractionBarComponent, TranslatePipe],
  template: `
    <pm-fraction-bar
      [label]="'common.read_plural' | translate"
      [figures]="figures()"
      [isFilled]="figures().activateAnimations()"
    />
  `,
})
export class ReadIndicator {
  /**
   * The template calls activateAnimations separately, so the bar can fill without a new figures
   * object.
   */
  readonly figures = input.required<ReadingFigures>();
}
