import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { figure } from '@/components/chart/chart-spec';

/**
 * A number of the server's, or a text of one, as the user's language writes it: "87,5", with at least so many decimals.
 * Empty where there is none.
 */
@Pipe({ name: 'figure' })
export class FigurePipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  transform(value: number | string | null | undefined, unit = '', decimals = 0): string {
    if (value == null || value === '') return '';
    return figure(Number(value), { unit }, this.translate.getCurrentLang() ?? 'pt-br', decimals);
  }
}
