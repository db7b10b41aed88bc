import { inject, Injectable } from '@angular/core';
import { openOutside } from '@/util/device/browser';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { phoneAddress } from './contact-address';

/** A number, or one that is written otherwise than it is dialled. */
type Phone = string | { readonly shown: string; readonly number: string };

/** Hands a store's number to the phone's dialler. */
@Injectable({ providedIn: 'root' })
export class PhoneCallService {
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);

  /** Offers the numbers, and dials the chosen one. */
  async confirmCall(phones: readonly Phone[]): Promise<void> {
    const options = phones.map((phone) => {
      const { shown, number } = typeof phone === 'string' ? { shown: phone, number: phone } : phone;
      return { text: { plain: shown }, icon: 'call-outline', handler: () => this.call(number) };
    });
    await this.sheets.choose(options, { title: 'common.call_to' });
  }

  call(number: string): Promise<void> {
    return this.notice.whileLoading(async () => openOutside(phoneAddress(number)));
  }
}
