import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@/util/platform/platform.service';
import { PhoneCallService } from '@/util/stores/phone-call.service';

/** As it is read, or with its area code apart. */
type Phone = string | { readonly ddd: string | null; readonly phone: string };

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
  readonly phones = input.required<readonly Phone[] | undefined>();
  readonly onAnyPhone = input(false, { transform: booleanAttribute });

  private readonly platform = inject(PlatformService);
  private readonly calls = inject(PhoneCallService);

  protected readonly canCall = computed(() =>
    this.onAnyPhone() ? !this.platform.isWeb : this.platform.isApp,
  );

  protected confirmCall(): Promise<void> {
    const phones = (this.phones() ?? []).map(written);
    return this.calls.confirmCall(phones.map((shown) => ({ shown, number: shown.replace(/[^\d+]/g, '') })));
  }
}

function written(phone: Phone): string {
  if (typeof phone === 'string') return phone;
  return phone.ddd ? `(${phone.ddd}) ${phone.phone}` : phone.phone;
}
