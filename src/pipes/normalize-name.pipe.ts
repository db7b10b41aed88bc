import { inject, Pipe, type PipeTransform } from '@angular/core';
import { HelpersService } from '@/util/helpers/helpers.service';

const PARTICLES = new Set(['de', 'da', 'do', 'das', 'dos', 'e', 'em', 'na', 'no', 'nas', 'nos']);

/** Capitalises the words of a person's or a store's name: "LOJA DO CENTRO" becomes "Loja do Centro". */
@Pipe({ name: 'normalizeName' })
export class NormalizeNamePipe implements PipeTransform {
  private readonly helpers = inject(HelpersService);

  transform(name: string | null | undefined): string | null {
    if (!name) return null;
    const words = this.helpers.allTrim(name.toLowerCase()).split(' ');
    return words
      .map((word) => (PARTICLES.has(word) ? word : word.charAt(0).toUpperCase() + word.slice(1)))
      .join(' ');
  }
}
