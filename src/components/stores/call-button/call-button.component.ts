/*
 * Shows a call button where the platform allows it and hands the store's phones to
 * `PhoneCallService`, which does the rest. The platform decides whether the button exists at all,
 * the phones only whether it can be pressed.
 */
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@/util/platform/platform.service';
import { type Phone, PhoneCallService } from '@/util/stores/phone-call.service';

/** Offers a store's phones and dials the chosen one. Only the installed app has it, unless it is `onAnyPhone`. */
@Component({
  selector: 'pm-call-button',
  imports: [IonIcon, TranslatePipe],
  template: `
    @if (canCall()) {
      <button
        type="button"
        class="pm-icon-button"
        [attr.aria-label]="('common.call_to' | translate) + ' ' + storeName()"
        [disabled]="!phones()?.length"
        (click)="confirmCall()"
      >
        <ion-icon name="call-outline" aria-hidden="true" />
      </button>
    }
  `,
  styles: ':host { display: contents }',
})
export class CallButtonComponent {
  readonly storeName = input.required<string>();
  /**
   * Null, undefined and an empty list all disable the button but leave it in place.
   */
  readonly phones = input.required<readonly Phone[] | null | undefined>();
  readonly onAnyPhone = input(false, { transform: booleanAttribute });

  private readonly calls = inject(PhoneCallService);
  private readonly platform = inject(PlatformService);

  /**
   * With `onAnyPhone` it is enough that the platform is not the web; otherwise `isApp` must hold.
   */
  protected readonly canCall = computed(() =>
    this.onAnyPhone() ? !this.platform.isWeb : this.platform.isApp,
  );

  protected confirmCall(): void {
    // The empty list only satisfies the type, as the button is disabled without phones.
    void this.calls.confirmCall(this.phones() ?? []);
  }
}
