import { Component, input } from '@angular/core';

/**
 * How many wait: unread comments, messages. Nothing shows for none. It is red unless it has a `data-tone`, and
 * inside a `pm-icon-button` stands on the icon's corner.
 */
@Component({
  selector: 'pm-count',
  template: '{{ (of() ?? 0) > most() ? most() + "+" : of() }}',
  styleUrl: './count.component.scss',
  host: { '[hidden]': '!of()' },
})
export class CountComponent {
  readonly of = input.required<number | null | undefined>();
  /** Above it the count reads "99+". */
  readonly most = input(99);
}
