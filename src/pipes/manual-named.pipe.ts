/*
 * Lower-cases the name before raising each word's first letter, so capitals inside a word are
 * lost.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { HelpersService } from '@/util/helpers/helpers.service';

/** A manual's name as a hashtag: "summer SALE 2024" becomes "#SummerSale2024". */
@Pipe({ name: 'manualNamed' })
export class ManualNamedPipe implements PipeTransform {
  private readonly helpers = inject(HelpersService);

  transform(name: string | null | undefined): string {
    const words = this.helpers.allTrim(name?.toLowerCase() ?? '').split(' ');
    const tag = words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join('');
    // An empty name stays empty instead of becoming a lone "#".
    return tag && `#${tag}`;
  }
}
