import { booleanAttribute, Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * Inside a page's content: its one main action, floating at the lower right. What it holds is its name; an element
 * marked `drawing` stands in place of the `icon`.
 */
@Component({
  selector: 'button[pm-fab]',
  imports: [IonIcon],
  template: `
    <ng-content select="[drawing]"><ion-icon aria-hidden="true" [name]="icon()" /></ng-content>
    <span [class.pm-unseen]="iconOnly()"><ng-content /></span>
  `,
  styleUrl: './fab.component.scss',
  host: { type: 'button', slot: 'fixed', class: 'pm-button', '[class.icon-only]': 'iconOnly()' },
})
export class FabComponent {
  readonly icon = input('add');
  readonly iconOnly = input(false, { transform: booleanAttribute });
}
