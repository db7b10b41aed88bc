import { inject, Injectable } from '@angular/core';
import { openOutside } from '@/util/device/browser';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { phoneAddress } from './contact-address';

/** As it is read, or with its area code apart. */
export type Phone = string | { readonly ddd: string | null; readonly phone: string };

/** Hands a store's number to the phone's dialler. */
@Injectable({ providedIn: 'root' })
export class PhoneCallService {
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);

  /** Offers the numbers, and dials the chosen one. */
  async confirmCall(phones: readonly Phone[]): Promise<void> {
    const options = phones.map(written).map((number) => ({
      text: { plain: number },
      icon: 'call-outline',
      handler: () => this.call(number),
    }));
    await this.sheets.choose(options, { title: 'common.call_to' });
  }

  /** Without the brackets and blanks, which not every dialler takes. */
  call(number: string): Promise<void> {
    const dialled = number.replace(/[^\d+]/g, '');
    return this.notice.whileLoading(async () => openOutside(phoneAddress(dialled)));
  }
}

function written(phone: Phone): string {
  if (typeof phone === 'string') return phone;
  return phone.ddd ? `(${phone.ddd}) ${phone.phone}` : phone.phone;
}
