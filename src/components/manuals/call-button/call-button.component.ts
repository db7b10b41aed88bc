import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { openOutside } from '@/util/device/browser';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';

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

  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  protected readonly isApp = inject(PlatformService).isApp;

  protected readonly phones = computed(() => this.store().phones?.data ?? []);

  protected async confirmCall(): Promise<void> {
    const options = this.phones().map(({ ddd, phone }) => ({
      text: { plain: ddd ? `(${ddd}) ${phone}` : phone },
      icon: 'call-outline',
      handler: () => this.call(`${ddd ?? ''}${phone}`),
    }));
    await this.sheets.choose(options, { title: 'common.call_to' });
  }

  private call(number: string): Promise<void> {
    return this.notice.whileLoading(async () => openOutside(`tel:${number}`));
  }
}
