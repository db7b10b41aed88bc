/*
 * Shows two chips, the start and the deadline, joined by a line that screen readers hear as
 * "until". Both chips share one pattern, which follows `locale`. Its default is read from the
 * session when the component is created, so a later change of language doesn't reach a card
 * already on display.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FlagIcon } from '@/icons/icons/flag.icon';
import { TimeIcon } from '@/icons/icons/time.icon';
import type { Manual } from '@/interfaces/manuals/manual';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { SessionService } from '@/providers/session/session.service';
import { ManualUtils } from '@/util/manuals/manual-utils';

/** When a manual starts, and by when it has to be done. */
@Component({
  selector: 'pm-manual-period',
  imports: [DateFormatPipe, FlagIcon, TimeIcon, TranslatePipe],
  template: `
    <span class="pm-chip" data-tone="dark"
      ><icon-time aria-hidden="true" /> {{ manual().dtStart | dateFormat: pattern() }}</span
    >
    <span class="line" role="img" [attr.aria-label]="'store.until' | translate"></span>
    <span class="pm-chip" data-tone="dark"
      ><icon-flag aria-hidden="true" /> {{ deadline() | dateFormat: pattern() }}</span
    >
  `,
  styleUrl: './manual-period.component.scss',
})
export class ManualPeriodComponent {
  /** The user's language unless given. */
  readonly locale = input<string>(inject(SessionService).language());
  readonly manual = input.required<Manual>();

  /**
   * The rule for which date counts as the deadline lies in `ManualUtils`, not here.
   */
  protected readonly deadline = computed(() => ManualUtils.deadlineOf(this.manual()));
  /**
   * The 5th of March at 14:07 reads "05/03 2:07 PM" for 'en' and "05/03 - 14:07" for any other
   * locale.
   */
  protected readonly pattern = computed(() => (this.locale() === 'en' ? 'DD/MM h:mm A' : 'DD/MM - HH:mm'));
}
