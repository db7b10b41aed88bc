/*
 * Draws one group of stores as a card: its title, how many stores it has, and a bar of the tasks
 * done. It keeps no state and leaves clicks to whoever places it.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FractionBarComponent } from '@/components/fraction-bar/fraction-bar.component';
import { CountedPipe } from '@/pipes/counted.pipe';
import type { GroupCard } from './engagement-card';

/** The engagement of a group of stores. */
@Component({
  selector: 'pm-dash-group-card',
  imports: [CountedPipe, FractionBarComponent, TitleCasePipe, TranslatePipe],
  template: `
    @let shown = group();
    <span class="pm-row">
      <b class="grows">{{ shown.title }}</b>
      <span class="pm-muted">{{ shown.storesCount | counted: 'store' | titlecase }}</span>
    </span>
    <pm-fraction-bar [label]="'dashboard.tasks' | translate" [figures]="shown" />
  `,
  host: { class: 'pm-stack' },
})
export class DashGroupCardComponent {
  /**
   * The whole card also serves as the bar's figures, since it carries fraction, total and
   * percentage itself.
   */
  readonly group = input.required<GroupCard>();
}
