/*
 * Shows two times side by side in a definition list, the late one in the danger tone and the one
 * on time in the success tone. Both pass through `orDash`, which puts a dash where there is no
 * time to show.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TimeIcon } from '@/icons/icons/time.icon';

/** How long it took on average: what was done late, and what on time. */
@Component({
  selector: 'pm-late-vs-on-time-card',
  imports: [TimeIcon, TranslatePipe],
  template: `
    <h3 class="pm-row"><icon-time aria-hidden="true" />{{ title() }}</h3>
    <dl>
      @for (time of times(); track time.label) {
        <div>
          <dt class="pm-label">{{ time.label | translate }}</dt>
          <dd class="pm-caps" [attr.data-tone]="time.tone">{{ time.text }}</dd>
        </div>
      }
    </dl>
  `,
  styleUrl: './late-vs-on-time-card.component.scss',
  host: { class: 'pm-card' },
})
export class LateVsOnTimeCardComponent {
  readonly title = input.required<string>();
  /** As the server has written it. */
  readonly late = input<number | string>();
  readonly onTime = input<number | string>();

  protected readonly times = computed(() => [
    { label: 'common.delay', tone: 'danger', text: orDash(this.late()) },
    { label: 'common.on_time', tone: 'success', text: orDash(this.onTime()) },
  ]);
}

/**
 * Gives a dash for undefined, 0 and text that counts as zero, such as "0" or "0.0". Text that is
 * no number, such as "2h", becomes NaN, which is not 0, and is returned unchanged.
 */
function orDash(time: number | string | undefined): number | string {
  return !time || Number(time) === 0 ? '-' : time;
}
