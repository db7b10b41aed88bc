import { Component, input } from '@angular/core';
import { CardComponent } from '../card/card.component';

/** A picture with the host's text beside it. Content marked `left` ends the row. */
@Component({
  selector: 'pm-task-card',
  imports: [CardComponent],
  template: `
    <pm-card>
      <img [src]="task()?.image || 'assets/imgs/bg-no-image.svg'" alt="" width="83" height="60" />
      <div class="info"><ng-content /></div>
      <div class="end"><ng-content select="[left]" /></div>
    </pm-card>
  `,
  styleUrl: './task-card.component.scss',
})
export class TaskCardComponent {
  readonly task = input<{ readonly image?: string | null } | null>();
}
