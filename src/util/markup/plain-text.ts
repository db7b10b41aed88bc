import { escapeTypedSigns } from './typed-signs';

const ENTITIES: Readonly<Record<string, string>> = {
  nbsp: ' ',
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  '#39': "'",
};

/** What the editor wrote, as one line of text. It is no markup any more, and must not be shown as such. */
export function plainText(markup: string): string {
  return escapeTypedSigns(markup)
    .replace(/<br\s*\/?>|<\/(p|li|div|h\d)>/gi, ' ')
    .replace(/<[^>]*>?/g, '')
    .replace(/&(nbsp|amp|lt|gt|quot|#39);/g, (_, name: string) => ENTITIES[name])
    .replace(/\s+/g, ' ')
    .trim();
}
