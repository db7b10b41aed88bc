import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FlagIcon } from '@/icons/icons/flag.icon';
import { TimeIcon } from '@/icons/icons/time.icon';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { SessionService } from '@/providers/session/session.service';

/** When a manual starts and when it ends. */
@Component({
  selector: 'pm-manual-period',
  imports: [DateFormatPipe, FlagIcon, TimeIcon, TranslatePipe],
  template: `
    <span class="pm-chip" data-tone="dark"
      ><icon-time aria-hidden="true" /> {{ dtStart() | dateFormat: pattern() }}</span
    >
    <span class="line" role="img" [attr.aria-label]="'store.until' | translate"></span>
    <span class="pm-chip" data-tone="dark"
      ><icon-flag aria-hidden="true" /> {{ dtEnd() | dateFormat: pattern() }}</span
    >
  `,
  styleUrl: './manual-period.component.scss',
})
export class ManualPeriodComponent {
  /** The user's language unless given. */
  readonly locale = input<string>(inject(SessionService).language());
  readonly dtStart = input.required<string>();
  readonly dtEnd = input.required<string>();

  protected readonly pattern = computed(() => (this.locale() === 'en' ? 'DD/MM h:mm A' : 'DD/MM - HH:mm'));
}
