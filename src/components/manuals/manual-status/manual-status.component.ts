import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { Status } from '@/interfaces/status';

/** A manual's status for head office. An active one has the application's word, whatever the server calls it. */
@Component({
  selector: 'pm-manual-status',
  imports: [StatusChipComponent, TranslatePipe],
  template: `
    <pm-status-chip [status]="status()">
      {{ status().code === 'AT' ? ('common.active_sing' | translate) : status().name }}
    </pm-status-chip>
  `,
  styles: ':host { display: contents }',
})
export class ManualStatusComponent {
  readonly status = input.required<Status>();
}
