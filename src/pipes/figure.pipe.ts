import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { figure } from '@/components/chart/chart-spec';

/**
 * A number of the server's, or a text of one ("87.5%"), as the user's language writes it: "87,5", with at least so many
 * decimals. Any other text stays as it is, and where there is none it is empty.
 */
@Pipe({ name: 'figure' })
export class FigurePipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  transform(value: number | string | null | undefined, unit = '', decimals = 0): string {
    if (value == null || value === '') return '';
    const isPercentage = typeof value === 'string' && value.endsWith('%');
    const number = Number(isPercentage ? value.slice(0, -1) : value);
    if (typeof value === 'string' && Number.isNaN(number)) return value;
    const axis = { unit: isPercentage ? '%' : unit };
    return figure(number, axis, this.translate.getCurrentLang() ?? 'pt-br', decimals);
  }
}
