/*
 * Sets up the Summary behind the manuals card: how to load it, how to shape a row and which text
 * to show on failure. It calls inject, so it has to run in an injection context, such as a field
 * initialiser of a component.
 */
import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { wholePercent } from '@/util/numbers/whole-percent';
import { Summary } from './summary';
import { manualTimeLeft } from './time-left';

/** The active manuals, which both homes ask for alike. */
export function manualsSummary(isAllowed?: () => boolean) {
  const manuals = inject(ManualsService);
  const translate = inject(TranslateService);
  return new Summary({
    isAllowed,
    // The count is the server's total, not the number of rows received.
    load: async () => {
      const { data, meta, total } = await manuals.getManuals('AT', 1, null, '/home');
      return { data, remaining: meta.total, progress: wholePercent(total?.ratioDoneTotal) };
    },
    // Later spreads win: the time left and the rounded ratio replace fields of the same name in
    // the manual.
    toRow: (manual: Manual) => ({
      ...manual,
      ...manualTimeLeft(manual, translate),
      ratioDone: wholePercent(manual.ratioDone),
    }),
    failureText: 'common.manual_load_error',
  });
}
