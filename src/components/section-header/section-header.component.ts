import { Component, input, output } from '@angular/core';
import { RightIcon } from '@/icons/icons/right.icon';

/** The title of a section of a page, after an element marked `icon`. What else it holds stands at its end. */
@Component({
  selector: 'pm-section-header',
  imports: [RightIcon],
  template: `
    <ng-content select="[icon]" />
    <h2>
      @if (navegable()) {
        <button type="button" class="pm-stretched" (click)="onClick.emit()">{{ title() }}</button>
      } @else {
        {{ title() }}
      }
    </h2>
    <ng-content />
    @if (navegable()) {
      <icon-right aria-hidden="true" />
    }
  `,
  styleUrl: './section-header.component.scss',
})
export class SectionHeaderComponent {
  readonly title = input.required<string>();
  /** The title leads to the whole of what the section shows. */
  readonly navegable = input(true);
  readonly onClick = output();
}
