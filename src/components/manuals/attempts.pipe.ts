import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { ManualUtils } from '@/util/manuals/manual-utils';

/** A store's sendings against the limit, "1 de 3 tentativas"; nothing where there is no limit. */
@Pipe({ name: 'attempts' })
export class AttemptsPipe implements PipeTransform {
  private readonly texts = inject(TranslateService);

  /** `between` is the key of the word between the two numbers. */
  transform(
    store: Pick<ManualStoreRow, 'send_limit' | 'reproval_qty' | 'status'>,
    between = 'common.of',
  ): string {
    const limit = ManualUtils.sendLimitOf(store);
    if (limit === null) return '';
    const attempts = this.texts.instant(limit === 1 ? 'common.trial' : 'common.trials');
    return `${ManualUtils.sendingsOf(store)} ${this.texts.instant(between)} ${limit} ${attempts}`;
  }
}
