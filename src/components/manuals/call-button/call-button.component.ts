/*
 * Draws a phone button for a store in the app and nothing elsewhere. A press turns the store's
 * phones into choices and leaves both the asking and the dialling to `PhoneCallService`.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { PlatformService } from '@/util/platform/platform.service';
import { PhoneCallService } from '@/util/stores/phone-call.service';

/** Offers a store's phones and dials the chosen one. Only the installed app has it. */
@Component({
  selector: 'pm-call-button',
  imports: [IonIcon, TranslatePipe],
  template: `
    @if (isApp) {
      <button
        type="button"
        class="pm-icon-button"
        [attr.aria-label]="('common.call_to' | translate) + ' ' + store().storeName"
        [disabled]="!phones().length"
        (click)="confirmCall()"
      >
        <ion-icon name="call-outline" aria-hidden="true" />
      </button>
    }
  `,
  styles: ':host { display: contents }',
})
export class CallButtonComponent {
  readonly store = input.required<Pick<ManualStoreRow, 'storeName' | 'phones'>>();

  private readonly calls = inject(PhoneCallService);
  protected readonly isApp = inject(PlatformService).isApp;

  /**
   * Missing `phones` or missing `data` becomes an empty list, which disables the button.
   */
  protected readonly phones = computed(() => this.store().phones?.data ?? []);

  /**
   * An area code is set in brackets for the eye and joined bare for the dialling: `ddd` 11 with
   * `phone` 5550000 gives "(11) 5550000" and "115550000". Without one the phone goes through as it
   * is.
   */
  protected confirmCall(): Promise<void> {
    return this.calls.confirmCall(
      this.phones().map(({ ddd, phone }) =>
        ddd ? { shown: `(${ddd}) ${phone}`, number: `${ddd}${phone}` } : phone,
      ),
    );
  }
}
