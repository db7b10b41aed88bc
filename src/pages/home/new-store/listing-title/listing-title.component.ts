import { Component, input } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The heading of a slide, between what is marked `icon-module` and what is marked `middle` and `icon`. */
@Component({
  selector: 'pm-listing-title',
  imports: [PMIcon],
  template: `
    <ng-content select="[icon-module]" />
    <div class="grows">
      <h2>{{ title() }}</h2>
      @if (description()) {
        <p class="pm-muted">
          @if (iconDesc()) {
            <pm-icon [src]="iconDesc()" />
          }
          {{ description() }}
        </p>
      }
    </div>
    <ng-content select="[middle]" />
    <ng-content select="[icon]" />
  `,
  styleUrl: './listing-title.component.scss',
  host: { class: 'pm-row' },
})
export class ListingTitleComponent {
  readonly title = input.required<string>();
  readonly iconDesc = input('');
  readonly description = input('');
}
