import { escapeMarkup } from '@/util/markup/clean-markup';

/** The description of a bar: a name, which is cut where the room ends, and what stays in sight behind it. */
export function barLabel(name: string, behind = ''): string {
  return [name, behind]
    .filter(Boolean)
    .map((text) => `<span>${escapeMarkup(text)}</span>`)
    .join(' ');
}
