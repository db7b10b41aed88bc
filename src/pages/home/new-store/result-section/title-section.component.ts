import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The heading of one module's results, with the way to its list. Its `data-tone` colours the sign. */
@Component({
  selector: 'pm-title-section',
  imports: [PMIcon, TranslatePipe],
  template: `
    <span class="pm-disc"><pm-icon [src]="icon()" /></span>
    <h2 class="grows">{{ title() }}</h2>
    <button type="button" class="pm-button link small" (click)="onClick.emit()">
      {{ 'common.see_all' | translate }}
    </button>
  `,
  styles: ':host { gap: var(--pm-space-3) } h2 { font-size: 1.125rem }',
  host: { class: 'pm-row' },
})
export class TitleSectionComponent {
  readonly icon = input.required<string>();
  readonly title = input.required<string>();
  readonly onClick = output();
}
