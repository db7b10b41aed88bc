import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';

/** The word for one, and for any other number. */
const WORDS = {
  attachment: ['common.attachment', 'common.attachments'],
  item: ['common.item', 'common.items'],
  manual: ['common.manual', 'common.manuals'],
  participant: ['chat.participant', 'chat.participants'],
  photo: ['common.photo', 'common.photos'],
  result: ['common.result', 'common.results'],
  segmentation: ['segmentation.segmentation', 'segmentation.segmentations'],
  store: ['common.store', 'common.stores'],
  task: ['common.task', 'common.tasks'],
} as const;

/**
 * How many there are of something: "1 loja", "12 lojas". A count may also be the server's text, or a dash for none.
 * Impure like `translate`, it follows a change of language.
 */
@Pipe({ name: 'counted', pure: false })
export class CountedPipe implements PipeTransform {
  private readonly texts = inject(TranslateService);

  transform(count: number | string, thing: keyof typeof WORDS): string {
    const word: string = this.texts.instant(WORDS[thing][Number(count) === 1 ? 0 : 1]);
    return `${count} ${word.toLowerCase()}`;
  }
}
