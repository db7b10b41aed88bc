import { Component, input } from '@angular/core';
import { CardComponent } from '@/components/card/card.component';
import { PartyIcon } from '@/icons/icons/party.icon';

/** Stands in place of a list in which it is good to find nothing. */
@Component({
  selector: 'pm-no-tasks-card',
  imports: [CardComponent, PartyIcon],
  template: '<pm-card><icon-party aria-hidden="true" />{{ message() }}</pm-card>',
  styles: `
    :host {
      display: block;
    }

    pm-card {
      align-items: center;
      gap: var(--pm-space-3);
    }
  `,
})
export class NoTasksCardComponent {
  readonly message = input<string>();
}
