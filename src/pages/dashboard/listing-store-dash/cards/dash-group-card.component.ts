import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FractionBarComponent } from '@/components/fraction-bar/fraction-bar.component';
import type { GroupCard } from './engagement-card';

/** The engagement of a group of stores. */
@Component({
  selector: 'pm-dash-group-card',
  imports: [FractionBarComponent, TitleCasePipe, TranslatePipe],
  template: `
    @let shown = group();
    <span class="pm-row">
      <b class="grows">{{ shown.title }}</b>
      <span class="pm-muted">
        {{ shown.storesCount }}
        {{ (shown.storesCount === 1 ? 'common.store' : 'common.stores') | translate | titlecase }}
      </span>
    </span>
    <pm-fraction-bar [label]="'dashboard.tasks' | translate" [figures]="shown" />
  `,
  host: { class: 'pm-stack' },
})
export class DashGroupCardComponent {
  readonly group = input.required<GroupCard>();
}
