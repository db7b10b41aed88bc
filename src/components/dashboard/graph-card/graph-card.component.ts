import { Component, input, output } from '@angular/core';
import { MoreCircleIcon } from '@/icons/icons/more-circle.icon';

/** The frame of a card that draws one percentage. With `showMore` the whole of it is pressed. */
@Component({
  selector: 'pm-graph-card',
  imports: [MoreCircleIcon],
  template: `
    <h3>
      @if (showMore()) {
        <button type="button" class="pm-stretched" (click)="onOpen.emit()">{{ heading() }}</button>
        <icon-more-circle aria-hidden="true" />
      } @else {
        {{ heading() }}
      }
    </h3>
    <ng-content />
  `,
  styleUrl: './graph-card.component.scss',
  host: { class: 'pm-card' },
})
export class GraphCardComponent {
  readonly heading = input.required<string>();
  readonly showMore = input(false);
  readonly onOpen = output();
}
