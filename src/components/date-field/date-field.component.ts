import { booleanAttribute, Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * Looks like a field and shows a day or a time under the name that it holds. Whoever places it opens the calendar or
 * the clock on its `click`.
 */
@Component({
  selector: 'button[pm-date-field]',
  imports: [IonIcon],
  template: `
    <span class="name" [class.pm-unseen]="hidesName()"><ng-content /></span>
    <span class="pm-box">
      <ion-icon aria-hidden="true" [name]="shows() === 'time' ? 'time-outline' : 'calendar-clear-outline'" />
      <span class="pm-ellipsis" [class.empty]="!text()">{{ text() || placeholder() }}</span>
    </span>
  `,
  styleUrl: './date-field.component.scss',
  host: { type: 'button', class: 'pm-field', '[value]': "text() ?? ''" },
})
export class DateFieldComponent {
  /** The day or time as it is to be read. */
  readonly text = input<string | null>();
  readonly placeholder = input('');
  readonly shows = input<'day' | 'time'>('day');
  /** The name stands above it already. */
  readonly hidesName = input(false, { transform: booleanAttribute });
}
