/*
 * Turns a deadline into an icon with a short text. The inputs feed one computed value, which asks
 * timeLimit for both parts, and the template draws whatever that returns.
 */
import { Component, computed, input } from '@angular/core';
import type { Dayjs } from 'dayjs/esm';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { timeLimit } from './time-limit';

/** A task's deadline, as it stands when the line is drawn. */
@Component({
  selector: 'pm-time-limit',
  imports: [PMIcon],
  template: `
    @if (line(); as shown) {
      <pm-icon [src]="shown.icon" />
      {{ shown.text }}
    }
  `,
  styles: `
    :host {
      --icon-color: currentColor;
      --icon-width: 16px;

      display: flex;
      align-items: center;
      gap: var(--pm-space-1);
      color: var(--pm-text-muted);
      font-size: var(--pm-text-xs);
      white-space: nowrap;
    }
  `,
})
export class TimeLimitComponent {
  /**
   * Null stands for a task without a deadline; the line is then null too, and the template draws
   * nothing.
   */
  readonly data = input.required<Dayjs | null>();
  /** Anything but "LATE" is still open. */
  readonly type = input('');

  /**
   * The clock is no signal, so the text is worked out again when an input changes, not as time
   * passes.
   */
  protected readonly line = computed(() => {
    const deadline = this.data();
    return deadline && timeLimit(deadline, this.type() === 'LATE', Date.now());
  });
}
