import { Pipe, type PipeTransform } from '@angular/core';
import { cleanMarkup } from '@/util/markup/clean-markup';
import { LINE_END } from '@/util/markup/plain-text';
import { escapeTypedSigns } from '@/util/markup/typed-signs';

/**
 * A long description as short plain text. The element of the given id keeps the short and the full text in
 * two attributes, between which the pages switch.
 */
@Pipe({ name: 'lessText' })
export class LessTextPipe implements PipeTransform {
  transform(
    content: string | null | undefined,
    elementId: string,
    limit: number | string = 144,
  ): string | null {
    if (!content) return null;
    const isMarkup = /<[^>]+>/.test(content);
    const text = isMarkup ? withoutTags(content) : content.replace(/\r\n|\n|\r/g, ' ');
    const longest = parseInt(String(limit), 10);
    if (!(text.length > longest)) return text;

    const short = `${text.slice(0, longest - 4)}...`;
    const element = document.getElementById(elementId);
    element?.setAttribute('data-newContent', short);
    element?.setAttribute('data-originalContent', isMarkup ? cleanMarkup(content) : text);
    return short;
  }
}

function withoutTags(markup: string): string {
  return escapeTypedSigns(markup)
    .split(LINE_END)
    .map((line) =>
      line
        .replace(/<[^>]+>/g, '')
        .replaceAll('&nbsp;', ' ')
        .replaceAll('&lt;', '<'),
    )
    .reduce((text, line) => (/\S$/.test(text) && /^\S/.test(line) ? `${text} ${line}` : text + line));
}
