import { escapeTypedSigns } from './typed-signs';

const ENTITIES: Readonly<Record<string, string>> = {
  nbsp: ' ',
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  '#39': "'",
};

/** The last word before it stays apart from the first one after it. */
export const LINE_END = /<br\s*\/?>|<\/(?:p|div|li|h[1-6]|blockquote|t[dh])>|<[ou]l\b[^>]*>/gi;

/** What the editor wrote, as one line of text. It is no markup any more, and must not be shown as such. */
export function plainText(markup: string): string {
  return escapeTypedSigns(markup)
    .replace(LINE_END, ' ')
    .replace(/<[^>]*>?/g, '')
    .replace(/&(nbsp|amp|lt|gt|quot|#39);/g, (_, name: string) => ENTITIES[name])
    .replace(/\s+/g, ' ')
    .trim();
}
